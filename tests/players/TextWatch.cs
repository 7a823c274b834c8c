using System.Text.RegularExpressions;

namespace Brindlecourt.Players;

/// <summary>Fails when the screen shows the key of a text, a gap that nobody has filled, or a text too long for its place.</summary>
internal sealed partial class TextWatch
{
    private readonly HashSet<string> _soundTexts = [];

    public void Look()
    {
        foreach (var label in Sight.Labels())
        {
            // What the player types may look like anything.
            if (_soundTexts.Contains(label.Text) || label.Object.GetAbove<TextField>() is not null)
            {
                continue;
            }

            if (KeyOrGap().Match(label.Text) is { Success: true } match)
            {
                throw new PlayerFailure($"'{match.Value}' stands on the screen, in {label.Object.Path}: \"{label.Text}\"");
            }

            // A line is higher than its letters.
            if (label.Overflow.X > 2f || label.Overflow.Y > label.Size * 0.6f)
            {
                throw new PlayerFailure($"\"{label.Text}\" stands out of {label.Object.Path} by {label.Overflow}.");
            }

            _soundTexts.Add(label.Text);
        }
    }

    [GeneratedRegex(@"[A-Z][A-Za-z0-9]+(_[A-Za-z0-9]+)+|\{\d[^}]*\}|\[user_name\]")]
    private static partial Regex KeyOrGap();
}
