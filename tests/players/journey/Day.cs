namespace Brindlecourt.Players;

/// <summary>What one day has brought: a line of the diary.</summary>
internal sealed class Day
{
    public DateTimeOffset Morning { get; init; }

    /// <summary>Stages and extra stages; those of the balloon are counted apart.</summary>
    public int Cleared { get; set; }

    public int Lost { get; set; }

    public int BalloonGames { get; set; }

    public double MinutesPlayed { get; set; }

    public double MinutesWaited { get; set; }

    public int NextStage { get; set; }

    public string Room { get; set; } = "";

    public int Purse { get; set; }

    /// <summary>By where they came from; what was spent is negative.</summary>
    public Dictionary<string, int> Coins { get; init; } = [];

    /// <summary>Of those that cost no money.</summary>
    public int ItemsGiven { get; set; }

    /// <inheritdoc cref="ItemsGiven"/>
    public int EndlessHeartMinutesGiven { get; set; }

    /// <summary>What the player has met for the first time, but for scenes and lessons.</summary>
    public List<string> Firsts { get; init; } = [];

    public override string ToString() =>
        $"{Morning:ddd yyyy-MM-dd}: {Cleared} cleared, {Lost} lost, {BalloonGames} balloon games in {MinutesPlayed:F0} min, "
        + $"{MinutesWaited:F0} min without hearts; "
        + $"before stage {NextStage}, {Room}; given {ItemsGiven} items and {EndlessHeartMinutesGiven} min of endless hearts; "
        + $"coins {string.Join(", ", Coins.Select(static pair => $"{pair.Value:+0;-0} {pair.Key}"))} = {Purse}"
        + (Firsts.Count > 0 ? $". New: {string.Join(", ", Firsts)}." : ".");
}
