namespace Brindlecourt;

/// <summary>Picks from lists and mixes them.</summary>
public static class ListExtension
{
    /// <summary>
    /// Appends what the list lacks. With <paramref name="isFirstPermit"/> the first element may be appended once more, as where
    /// a ring closes.
    /// </summary>
    public static void AddToNotDuplicate<T>(this List<T> list, T t, bool isFirstPermit = false)
    {
        if (!list.Contains(t) || (isFirstPermit && EqualityComparer<T>.Default.Equals(list[0], t)))
        {
            list.Add(t);
        }
    }

    public static List<T> Shuffle<T>(this List<T> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var other = Chance.Range(0, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }

        return list;
    }

    /// <summary>Of several equal elements, the first one leaves the list.</summary>
    public static T GetAndRemove<T>(this List<T> list, int targetNo)
    {
        var element = list[targetNo];
        list.Remove(element);
        return element;
    }

    public static T Pop<T>(this List<T> list) => list.GetAndRemove(list.Count - 1);

    public static T GetAtRandom<T>(this List<T> list) => list[Chance.Range(0, list.Count)];

    public static T GetAndRemoveAtRandom<T>(this List<T> list) => list.GetAndRemove(Chance.Range(0, list.Count));
}
