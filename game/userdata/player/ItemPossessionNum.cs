namespace Brindlecourt;

/// <summary>How many of an item the player has.</summary>
public sealed class ItemPossessionNum(string saveKey, int defaultValue) : UserDataObject<int>(saveKey, defaultValue)
{
    public int CurrentNum => Math.Max(Value, 0);

    public void Add(int num) => Update(int.CreateSaturating((long)CurrentNum + num));

    public void Consume(int num) => Update(int.CreateSaturating(Math.Max((long)Value - num, 0)));
}
