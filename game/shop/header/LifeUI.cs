using R3;

namespace Brindlecourt;

/// <summary>The hearts in the header: how many there are and when the next one comes, or how long they cost nothing.</summary>
public sealed class LifeUI : Behaviour
{
    [FromTemplate] private CountUpText _life = null!;
    [FromTemplate] private Button _lifeAddButton = null!;
    [FromTemplate] private SceneObject _lifeAddIcon = null!;
    [FromTemplate] private Label _lifeRemainRecoverSec = null!;
    [FromTemplate] private Label _infiniteLifeRemainTime = null!;
    [FromTemplate] private SceneObject _infiniteLife = null!;

    public Action? AddButtonClicked { get; set; }

    /// <summary>Follows the player's lives until the answer is disposed.</summary>
    public IDisposable Follow(StaminaDataAccessor stamina) => Disposable.Combine(
        stamina.PuzzleLifeObservable.Subscribe(life => UpdateLife(life, animate: false)),
        stamina.PuzzleLifeRemainRecoverSecObservable.Subscribe(UpdateLifeRemainRecoverSec),
        stamina.IsInfiniteHeartModeObservable.Subscribe(SetInfiniteLife),
        stamina.RemainInfiniteHeartModeSecObservable.Subscribe(UpdateRemainInfiniteLifeSec));

    public void UpdateLife(int life, bool animate = true)
    {
        _life.UpdateValue(life, animate);
        _lifeAddIcon.SetActive(life == 0);
    }

    /// <param name="remainSec">Until the next heart; less than 1 when there is nothing to wait for.</param>
    public void UpdateLifeRemainRecoverSec(int remainSec) => _lifeRemainRecoverSec.Text = remainSec < 1
        ? StringMasterData.Get("UI_RECOVERED_FULL")
        : $"{remainSec / 60:00}:{remainSec % 60:00}";

    public void UpdateRemainInfiniteLifeSec(int infiniteModeSec) =>
        _infiniteLifeRemainTime.Text = StringMasterData.FormatRemainTime(infiniteModeSec);

    public void SetInfiniteLife(bool isInfiniteLife)
    {
        _infiniteLifeRemainTime.Object.SetActive(isInfiniteLife);
        _infiniteLife.SetActive(isInfiniteLife);
        _lifeRemainRecoverSec.Object.SetActive(!isInfiniteLife);
        _life.Object.SetActive(!isInfiniteLife);
    }

    protected override void OnCreate()
    {
        SetInfiniteLife(false);
        _life.UpdateText("");
        _lifeAddButton.AddSafeClickEvent(() => AddButtonClicked?.Invoke());
    }
}
