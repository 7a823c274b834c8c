namespace Brindlecourt;

/// <summary>Forgets the letters drawn so far, so that those of many scenes never fill up the memory.</summary>
public sealed class DynamicFontCleaner : SingletonBehaviour<DynamicFontCleaner>
{
    public void CleanFonts() => Font.Clear();
}
