namespace Brindlecourt.Engine;

/// <summary>How a picture takes the <see cref="SpriteMask"/>s whose range it stands in.</summary>
public enum Masking
{
    None,
    VisibleInside,
    VisibleOutside,
}
