using System.Globalization;

namespace Brindlecourt.Engine;

/// <summary>What the list of all sounds says about one clip. Several clips with one address are variants of a sound.</summary>
/// <param name="File">Where the packed samples lie, from the folder of the list.</param>
/// <param name="Length">In samples of one channel.</param>
public sealed record SoundEntry(string Address, string File, int Length, bool IsLoop)
{
    /// <summary>The name of the list in the folder of the sounds.</summary>
    public const string ListName = "sounds.tsv";

    public static SoundEntry Parse(string line) => line.Split('\t') is [var address, var file, var length, var loop]
        ? new SoundEntry(address, file, int.Parse(length, CultureInfo.InvariantCulture), loop == "loop")
        : throw new InvalidDataException($"'{line}' is no line of a list of sounds.");

    public override string ToString() =>
        string.Join('\t', Address, File, Length.ToString(CultureInfo.InvariantCulture), IsLoop ? "loop" : "once");
}
