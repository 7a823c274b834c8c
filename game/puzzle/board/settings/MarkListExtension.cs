namespace Brindlecourt;

/// <summary>Lists of marked cells or kinds, as stage documents hold them.</summary>
internal static class MarkListExtension
{
    /// <summary>Marks something, or takes its mark away.</summary>
    public static void Toggle<T>(this List<T> marks, T mark)
    {
        if (!marks.Remove(mark))
        {
            marks.Add(mark);
        }
    }
}
