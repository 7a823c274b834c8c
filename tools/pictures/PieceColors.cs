namespace Brindlecourt.Pictures;

/// <summary>
/// The colours of the six pieces. What comes in all of them is drawn once, in red: the others are made by exchanging its
/// colours and the pictures that it takes in.
/// </summary>
public static class PieceColors
{
    // Name, light, middle, deep, shade, line.
    private static readonly string[] Red = ["red", "#FF7A58", "#F4353A", "#CE1A3C", "#96093A", "#720B2C"];

    private static readonly string[][] All =
    [
        Red,
        ["green", "#A9EE55", "#52CC3A", "#27A844", "#0F7A3C", "#0C5232"],
        ["yellow", "#FFE970", "#FFC823", "#FBA61A", "#D9690A", "#7E360A"],
        ["blue", "#6CCBFF", "#2E95F7", "#1F6CE0", "#1340A0", "#10337A"],
        ["purple", "#D9A8FF", "#9A48F2", "#6A22C6", "#4C179C", "#3B1278"],
        ["pink", "#FFB4DA", "#FF77B8", "#E92A86", "#B3196E", "#861654"],
    ];

    public static IEnumerable<string> Names => All.Select(color => color[0]);

    public static bool Wants(string drawing) => drawing.Contains("data-colors", StringComparison.Ordinal);

    public static string Recolor(string drawing, string name) => Red.Zip(All.First(color => color[0] == name)).Skip(1).Aggregate(
        drawing.Replace("/red.svg", $"/{name}.svg", StringComparison.Ordinal),
        (text, role) => text.Replace(role.First, role.Second, StringComparison.Ordinal));
}
