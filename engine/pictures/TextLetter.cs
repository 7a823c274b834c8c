namespace Brindlecourt.Engine;

/// <summary>A letter as the text asks for it, before it has a place.</summary>
/// <param name="Color">Takes the place of the text's own colour.</param>
internal readonly record struct TextLetter(int Letter, Font Font, float Size, Color? Color)
{
    public bool IsSpace => Letter is ' ' or '\t' or '\u3000';

    public bool IsLineEnd => Letter == '\n';
}
