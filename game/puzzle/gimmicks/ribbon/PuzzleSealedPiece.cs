namespace Brindlecourt;

/// <summary>A ribbon with a wax seal around a piece, which still matches but cannot be swapped. Each match of it tears the ribbon.</summary>
public sealed class PuzzleSealedPiece : PuzzleBlockPiece, IPuzzleGoalPiece
{
    /// <summary>A pile of letters is tied up small, or it would stick out.</summary>
    public override void SetUnderPiece(PuzzlePiece? underPiece)
    {
        base.SetUnderPiece(underPiece);
        if (GetLetters() is { } letters)
        {
            letters.Object.LocalScale = new Vector2(letters.EnduranceValue == 1 ? 0.9f : 0.7f);
        }
    }

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback)
    {
        if (_enduranceValue < 1 && GetLetters() is { } letters)
        {
            letters.Object.LocalScale = Vector2.One;
        }

        base.PlayDamageAnimation(shouldPlayParticle, callback);
    }

    private PuzzleEnduranceDamageablePiece? GetLetters() =>
        UnderPiece is PuzzleEnduranceDamageablePiece { PieceType: PuzzlePieceType.DurabilitySniperPiece } letters ? letters : null;
}
