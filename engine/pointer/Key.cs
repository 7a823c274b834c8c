namespace Brindlecourt.Engine;

/// <summary>The keys that mean something besides their letter.</summary>
public enum Key
{
    Back,
    Enter,
    EraseBefore,
    EraseAfter,
    Left,
    Right,
    Home,
    End,
    Paste,
    SelectAll,
    Tab,
}
