/*
 * Fills in the season's title and description; SeasonEvent opens it ahead of the point
 * introduction and marks the tutorial finished once it has closed.
 */
namespace Brindlecourt;

/// <summary>Presents a season.</summary>
public sealed class SeasonEventIntroductionWindow : OkWindow
{
    public const string TemplatePath = "Prefab/SeasonEvent/SeasonEventIntroductionWindow";

    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _body = null!;

    public void Show(SeasonEventMasterInfo season)
    {
        _title.Text = StringMasterData.Get(season.TitleKey);
        _body.Text = StringMasterData.Get(season.DescriptionKey);
    }
}
