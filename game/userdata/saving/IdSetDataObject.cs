using System.Globalization;

namespace Brindlecourt;

/// <summary>A set of numbers in the order in which they came, saved as one text with commas between them.</summary>
public class IdSetDataObject : UserDataObject<string>
{
    private readonly List<int> _idHash = [];

    public IdSetDataObject(string saveKey)
        : base(saveKey, "") => Read(Value);

    public bool Contains(int id) => _idHash.Contains(id);

    public void AddId(int id) => AddIds([id]);

    public void AddIds(IEnumerable<int> ids)
    {
        foreach (var id in ids)
        {
            _idHash.AddToNotDuplicate(id);
        }

        UpdateValueFromHash();
    }

    public void RemoveUnnecessaryIds(IEnumerable<int> necessaryIds)
    {
        var necessary = necessaryIds.ToHashSet();
        _idHash.RemoveAll(id => !necessary.Contains(id));
        UpdateValueFromHash();
    }

    /// <summary>Takes the place of all ids, with a text that another set has saved.</summary>
    public void Replace(string savedIds)
    {
        _idHash.Clear();
        Read(savedIds);
        UpdateValueFromHash();
    }

    private void Read(string savedIds)
    {
        foreach (var part in savedIds.Split(','))
        {
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var id))
            {
                _idHash.AddToNotDuplicate(id);
            }
        }
    }

    private void UpdateValueFromHash() => Update(string.Join(',', _idHash));
}
