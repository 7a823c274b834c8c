using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Something that knows how large it would like to be.</summary>
public interface ISizedByContent
{
    /// <summary>In the object's own coordinates. Cheap while nothing changes.</summary>
    /// <param name="width">What there is at most, for a text that wraps.</param>
    Vector2 GetContentSize(float width = float.PositiveInfinity);
}
