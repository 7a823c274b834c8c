namespace Brindlecourt;

/// <summary>A picture of what is ordered, which may grow from section to section.</summary>
public sealed class QuotaEventButtonGoalIcon : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private IconSettings[] _iconSettings = [];

    public void UpdateIcon(QuotaEventMasterInfo eventMaster, int index) =>
        _icon.Sprite = SpritesOf(eventMaster).Take(index + 1).LastOrDefault();

    public bool HasMultipleIcon(QuotaEventMasterInfo eventMaster) => SpritesOf(eventMaster).Length > 1;

    private Sprite[] SpritesOf(QuotaEventMasterInfo eventMaster) =>
        _iconSettings.FirstOrDefault(settings => settings.GoalType == eventMaster.GoalType)?.Sprites ?? [];

    /// <summary>The pictures of one goal type, in the order of the sections.</summary>
    public sealed class IconSettings
    {
        [FromTemplate] private QuotaEventGoalType _goalType;
        [FromTemplate] private Sprite[] _sprites = [];

        public QuotaEventGoalType GoalType => _goalType;

        public Sprite[] Sprites => _sprites;
    }
}
