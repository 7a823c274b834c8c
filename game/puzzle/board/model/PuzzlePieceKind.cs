namespace Brindlecourt;

/// <summary>
/// What a kind of piece is and can do. Each has one entry, in <c>PuzzlePieceKind.All.cs</c>, and its class says how it reacts.
/// </summary>
public sealed partial class PuzzlePieceKind(PuzzlePieceType type)
{
    public PuzzlePieceType Type => type;

    public required PuzzlePieceColor Color { get; init; }

    public required PuzzlePieceMotion Motion { get; init; }

    /// <summary>0 for a piece. What covers one has the number of its layer, from the lowest up.</summary>
    public required int Layer { get; init; }

    /// <summary>Whether a piece under it still matches.</summary>
    public required bool CanMatchUnder { get; init; }

    /// <summary>Lifts what covers a piece over it, each layer over the one below it.</summary>
    public required int AdditionalOrder { get; init; }

    /// <summary>Whether anything that breeds can come to lie over it.</summary>
    public required bool CanBreedOver { get; init; }

    /// <summary>Whether it stays when its cell is cleared without hurting it.</summary>
    public required bool IsNotBroken { get; init; }

    /// <summary>Whether an explosion makes it swing, if it can be swapped at all.</summary>
    public required bool CanSwing { get; init; }

    /// <summary>Whether paper planes fly at it.</summary>
    public required bool IsSniperTarget { get; init; }

    /// <summary>The hits that a new one takes; none where hits are not counted.</summary>
    public required int? MostEndurance { get; init; }

    /// <summary>Whether its description uses the endurance value, for hits or for something else.</summary>
    public required bool HasValue { get; init; }

    /// <summary>The goal that counts it.</summary>
    public required PuzzleGoalType? Goal { get; init; }

    /// <summary>Whether it flies to the goal display when it counts.</summary>
    public required bool ShouldFlyGoal { get; init; }

    /// <summary>The last stage on which it is explained; none for a kind without a lesson.</summary>
    public required int? LessonStageNoLimit { get; init; }

    /// <summary>The effect of a hit that leaves no further one, one, and so on. Empty for a kind that shows its hits itself.</summary>
    public required PuzzleParticleType[] DamageParticles { get; init; }
}

/// <summary>What the colour of a piece is for.</summary>
public enum PuzzlePieceColor
{
    Colorless,

    /// <summary>Its description carries a colour.</summary>
    Colored,

    /// <summary>It forms lines with others of its colour.</summary>
    Matches,
}

/// <summary>How a piece can leave its cell.</summary>
public enum PuzzlePieceMotion
{
    /// <summary>Never: nothing removes it either.</summary>
    StaysForGood,
    Stays,
    Falls,

    /// <summary>It falls, and the player can swap it.</summary>
    Swaps,
}
