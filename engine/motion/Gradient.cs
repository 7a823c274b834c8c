namespace Brindlecourt.Engine;

/// <summary>Colours that turn into each other. Written like the keys of an animation: "0 #FFFFFF, 0.5 #FFC823, 1 #F4353A".</summary>
public sealed class Gradient
{
    private readonly Course<Color> _course;

    private Gradient(Course<Color> course) => _course = course;

    public static Gradient Parse(string keys) => new(Course<Color>.Parse(keys));

    public Color Evaluate(float place) => _course.At(place);
}
