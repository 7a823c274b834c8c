namespace Brindlecourt;

/// <summary>Something on the board that plays a reaction when it is hit.</summary>
public interface IAffectedPuzzleObject
{
    /// <summary>Asked when another hit comes during the reaction. True when that was cut short and the new hit may follow.</summary>
    bool CancelAffectIfNeeded();
}
