namespace Brindlecourt;

/// <summary>The picture of a league, and its name where there is room for it.</summary>
public sealed class RankingLeagueIcon : Behaviour
{
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private SpriteAtlas _atlas = null!;
    [FromTemplate] private Label? _leagueName;

    public void UpdateLeague(RankingEventLeagueMasterInfo league)
    {
        _image.Sprite = _atlas.GetSprite(league.GetLeagueIconName());
        _image.IsEnabled = _image.Sprite is not null;
        _leagueName?.Text = StringMasterData.Get(league.NameKey);
    }
}
