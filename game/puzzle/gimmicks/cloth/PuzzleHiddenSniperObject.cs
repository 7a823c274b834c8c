namespace Brindlecourt;

/// <summary>A paper plane lost under the hidden floors. When nothing covers it any more, it becomes a small one for each of its cells.</summary>
public sealed class PuzzleHiddenSniperObject : PuzzleHiddenObject
{
    public bool IsVanishing { get; private set; }

    /// <summary>Its "Vanish" animation calls this, when it stands upright.</summary>
    public void Shot()
    {
        var (columns, rows) = _sizeNo switch
        {
            0 => (1, 2),
            1 => (2, 4),
            _ => (3, 5),
        };
        var stage = PuzzleStage.Of(Object)!;
        var middle = new Vector2(columns - 1, rows - 1) / 2f;
        for (var i = 0; i < columns * rows; i++)
        {
            var offset = (new Vector2(i % columns, i / columns) - middle) * PuzzleSizeConfig.SLOT;
            PuzzlePieceFlyer.ShotSniperPieceBullet(stage, Object.Position + offset, 1);
        }
    }

    protected override void Delete()
    {
        base.Delete();
        IsVanishing = true;
        PlayVanishAnimation(PuzzleParticleType.VanishHiddenSniperObjectParticle, () => IsVanishing = false);
    }
}
