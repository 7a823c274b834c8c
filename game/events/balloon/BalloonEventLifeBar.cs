/*
 * Draws the lives it is given and passes on clicks; it keeps no count, so the owner must call
 * UpdateCount at each change.
 */
namespace Brindlecourt;

/// <summary>The biscuits that are left, or the wait for new ones.</summary>
public sealed class BalloonEventLifeBar : Behaviour
{
    [FromTemplate] private Button _recoverButton = null!;
    [FromTemplate] private SceneObject _recoverButtonIcon = null!;
    [FromTemplate] private Label _life = null!;
    [FromTemplate] private Label _lifeRecoverLabel = null!;
    [FromTemplate] private Image _lifeGauge = null!;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => _recoverButton.AddSafeClickEvent(() => OnClicked?.Invoke());

    /// <summary>
    /// With a maximum of 5, 5 lives show the full text and no gauge, 3 show a gauge of 0.6 and no
    /// text, and 0 show the waiting time and enable the button.
    /// </summary>
    public void UpdateCount(int currentLife, int maxLife, int remainSecToNext)
    {
        var isEmpty = currentLife < 1;
        _life.Text = $"{currentLife}";

        // It takes the place of the text.
        _lifeGauge.Amount = currentLife < maxLife ? (float)currentLife / maxLife : 0f;
        _lifeRecoverLabel.Text = currentLife == maxLife ? StringMasterData.Get("UI_BALLOON_EVENT_LIFE_FULL")
            : isEmpty ? StringMasterData.FormatRemainTime(remainSecToNext)
            : "";
        _recoverButtonIcon.SetActive(isEmpty);
        _recoverButton.IsEnabled = isEmpty;
    }
}
