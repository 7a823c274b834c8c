using System.Globalization;

namespace Brindlecourt;

/// <summary>A set of ids in the order in which they came, saved as one text with commas between them.</summary>
public sealed class UserHashData : UserDataObject<string>
{
    private readonly List<int> _idHash = [];

    public UserHashData(string saveKey)
        : base(saveKey, "")
    {
        foreach (var piece in Value.Split(','))
        {
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out var id) && !Contains(id))
            {
                _idHash.Add(id);
            }
        }
    }

    public bool Contains(int id) => _idHash.Contains(id);

    public void Add(int id)
    {
        if (!Contains(id))
        {
            _idHash.Add(id);
            Save();
        }
    }

    public void Clear()
    {
        _idHash.Clear();
        Save();
    }

    private void Save() => Update(string.Join(',', _idHash));
}
