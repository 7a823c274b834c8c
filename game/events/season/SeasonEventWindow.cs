namespace Brindlecourt;

/// <summary>The almanac: a page for each level, with its two presents.</summary>
public sealed class SeasonEventWindow : BaseWindow<SeasonEventPresenter, SeasonEventView>
{
    public const string TemplatePath = "Prefab/SeasonEvent/SeasonEventWindow";

    public void Show(SeasonEventMasterInfo season) => Presenter.Show(season);
}
