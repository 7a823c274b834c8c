namespace Brindlecourt;

/// <summary>The button of the Five-Feather Prize at home.</summary>
public sealed class ExtraRankingButton : RankingButtonBase;
