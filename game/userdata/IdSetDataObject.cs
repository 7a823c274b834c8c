using System.Globalization;

namespace Brindlecourt;

/// <summary>A set of numbers, saved as one text with commas between them.</summary>
public abstract class IdSetDataObject : UserDataObject<string>
{
    private readonly HashSet<int> _idHash = [];

    protected IdSetDataObject(string saveKey)
        : base(saveKey, "")
    {
        foreach (var part in Value.Split(','))
        {
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var id))
            {
                _idHash.Add(id);
            }
        }
    }

    public bool Contains(int id) => _idHash.Contains(id);

    public void AddId(int id) => AddIds([id]);

    public void AddIds(IEnumerable<int> ids)
    {
        _idHash.UnionWith(ids);
        UpdateValueFromHash();
    }

    public void RemoveUnnecessaryIds(IEnumerable<int> necessaryIds)
    {
        _idHash.IntersectWith(necessaryIds);
        UpdateValueFromHash();
    }

    private void UpdateValueFromHash() => Update(string.Join(',', _idHash));
}
