namespace Brindlecourt;

/// <summary>Tells how season points are earned. Its template repeats the numbers of the table of clear points.</summary>
public sealed class SeasonEventPointIntroductionWindow : OkWindow
{
    public const string TemplatePath = "Prefab/SeasonEvent/SeasonEventPointIntroductionWindow";
}
