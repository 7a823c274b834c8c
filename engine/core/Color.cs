/*
 * Holds a colour as four floats and turns it to and from hex text; only the text form clamps the
 * parts, while the arithmetic lets them leave 0 to 1.
 */
using System.Globalization;

namespace Brindlecourt.Engine;

/// <summary>A colour with straight alpha, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1f, 1f, 1f);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// With t outside 0 to 1 it runs on past either end.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) => new(
        from.R + ((to.R - from.R) * t),
        from.G + ((to.G - from.G) * t),
        from.B + ((to.B - from.B) * t),
        from.A + ((to.A - from.A) * t));

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Parse(string text) => TryParse(text, out var color)
        ? color
        : throw new FormatException($"'{text}' is no colour. Write it as #RRGGBB or #RRGGBBAA.");

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        // The hex style takes no sign, space or 0x prefix.
        if (text is not ['#', .. var digits] || digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
        {
            return false;
        }

        if (digits.Length == 6)
        {
            // Puts full alpha below the colour: "#FF8000" is read as 0xFF8000 and becomes
            // 0xFF8000FF.
            value = (value << 8) | 0xFF;
        }

        color = new Color((value >> 24) / 255f, ((value >> 16) & 0xFF) / 255f, ((value >> 8) & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    public override string ToString() =>
        $"#{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}{ToByte(A):X2}";

    /// <summary>
    /// Rounds instead of cutting off, so that a parsed byte n, held as n / 255, comes back as n;
    /// 1.2 is clamped and gives 255.
    /// </summary>
    private static int ToByte(float part) => (int)MathF.Round(Math.Clamp(part, 0f, 1f) * 255f);
}
