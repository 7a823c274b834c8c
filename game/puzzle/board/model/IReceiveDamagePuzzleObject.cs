namespace Brindlecourt;

/// <summary>A piece that can be hit in its cell. The next step of the hit waits until its reaction has called back.</summary>
public interface IReceiveDamagePuzzleObject : IAffectedPuzzleObject
{
    bool ShouldReceiveDamage { get; }

    /// <summary>Whether the hit takes it off the board afterwards.</summary>
    bool ShouldDeleteWhenDamage { get; }

    void OnReceiveExplosionDamage(PuzzleSlot slot, int damage, Action? callback);

    void OnReceiveAllPieceEraserDamage(PuzzleSlot slot, int damage, Action? callback);

    /// <summary>Unlocks the cell at the end, and deletes the piece if it chooses to go.</summary>
    void OnReceiveSniperPieceDamage(PuzzleSlot slot, Action? unlockAction, Action? deletePieceAction);

    /// <summary>For every other hit, such as those of the items.</summary>
    void OnReceiveEtcDamage(PuzzleSlot slot, int damage, bool shouldPlayParticle, Action? callback);
}
