/*
 * Lays the slices out around the wheel and translates a slice number into the angle at which the
 * wheel must stop. In each frame it hands the wheel's angle to the sound, whose ticks shake the
 * pointer. InitializeRouletteCells has to run before StopRoulette, since the width of a slice
 * comes from the number of cells.
 */
namespace Brindlecourt;

/// <summary>The wheel with its slices, and the buttons around it.</summary>
public sealed class DailyBonusView : WindowView
{
    private const float PointerAngle = 90f;

    // Of a slice's width, to each side of its middle.
    private const float StopTolerance = 0.4f;

    [FromTemplate] private DailyBonusRoulette _roulette = null!;
    [FromTemplate] private DailyBonusRouletteSound _sound = null!;
    [FromTemplate] private Animator _pointer = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private SceneObject _cellRoot = null!;
    [FromTemplate] private DailyBonusItemCell _cellSource = null!;

    private readonly List<DailyBonusItemCell> _cells = [];

    public Action? OnPlay { get; set; }

    public Action? OnClosed { get; set; }

    public bool IsMuteRouletteSe { get; set; }

    public bool IsRouletteStarted => _roulette.IsStarted;

    public bool IsRouletteStopping => _roulette.IsStopping;

    private float CellAngle => 360f / _cells.Count;

    protected override void OnCreate()
    {
        _playButton.AddSafeClickEvent(() => OnPlay?.Invoke());
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
        _sound.Ticked += () => _pointer.Play(AnimationKey.SHAKE);
    }

    protected override void OnUpdate() => _sound.UpdateAngle(_roulette.RouletteAngle, IsMuteRouletteSe);

    public DailyBonusItemCell CellAtIndex(int index) => _cells[index];

    public void InitializeRouletteCells(IReadOnlyList<DailyBonusItemMasterInfo> items)
    {
        // All cells must exist before the loop, because CellAngle divides by their count. They are
        // added to the list, so call this once for a window.
        _cells.AddRange(items.Select(_ => _cellSource.Object.Copy(_cellRoot).Get<DailyBonusItemCell>()!));
        for (var i = 0; i < items.Count; i++)
        {
            _cells[i].UpdateCell(i, items[i]);
            _cells[i].Rotate(CellAngle, (CellAngle * i) + PointerAngle);
        }

        _sound.InitializeAngles(PointerAngle, items.Count);
    }

    public void StartRoulette() => _roulette.StartRoulette();

    public void StopRoulette(int targetCellIndex, Action onFinished)
    {
        _playButton.IsInteractable = false;
        _closeButton.Object.SetActive(false);
        // Slice i lies i widths past the pointer, so the wheel has to turn by as much the other
        // way. For slice 2 of 8 that is -90, which the wheel takes as 270; the tolerance is 45 ×
        // 0.4 = 18, short of the edge at 22.5. The sound cache is cleared after onFinished has
        // run.
        _roulette.StopRoulette(-CellAngle * targetCellIndex, CellAngle * StopTolerance, onFinished + _sound.ClearSoundCache);
    }
}
