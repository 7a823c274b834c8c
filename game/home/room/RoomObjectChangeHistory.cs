/*
 * Keeps one pair of looks per piece of furniture, by object name, so that trying on can be undone
 * or stored as a whole. Add merges repeated changes, and the two public lists read the pairs
 * through one filter.
 */
namespace Brindlecourt;

/// <summary>The looks that furniture had before the player began to try others, and those it has now.</summary>
public sealed class RoomObjectChangeHistory
{
    private readonly OrderedDictionary<string, (int Original, int Changed)> _variationHistory = [];

    public IEnumerable<(string Name, int Variation)> AllOriginalVariations => Changes.Select(entry => (entry.Key, entry.Value.Original));

    public IEnumerable<(string Name, int Variation)> AllChangedVariations => Changes.Select(entry => (entry.Key, entry.Value.Changed));

    private IEnumerable<KeyValuePair<string, (int Original, int Changed)>> Changes =>
        _variationHistory.Where(entry => entry.Value.Original != entry.Value.Changed);

    /// <summary>
    /// The first original stays: 1 to 2 and then 2 to 3 gives (1, 3), and going back to 1 gives (1,
    /// 1), which Changes leaves out.
    /// </summary>
    public void Add(string objectName, int oldVariation, int newVariation) =>
        _variationHistory[objectName] = (_variationHistory.TryGetValue(objectName, out var known) ? known.Original : oldVariation, newVariation);
}
