namespace Brindlecourt;

/// <summary>The stars that cleared stages pay and story steps cost.</summary>
public sealed class StoryCostStar(string saveKey, int defaultValue) : Currency(saveKey, defaultValue);
