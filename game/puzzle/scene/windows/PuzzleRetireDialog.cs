/*
 * Asks for confirmation before a stage is left, showing the goals that remain and what leaving
 * costs. Init fills in the texts and pictures and keeps the score, which OnOkPushed needs to ask
 * whether the butler has something to say first. Both buttons do nothing once the dialog is
 * closed.
 */
namespace Brindlecourt;

/// <summary>Asks whether to leave a stage in which the player has moved, which costs a life.</summary>
public sealed class PuzzleRetireDialog : DialogBox
{
    [FromTemplate] private PuzzleRemainingGoalUISet _remainingGoalUISet = null!;
    [FromTemplate] private Image _lifePenaltyIcon = null!;
    [FromTemplate] private PuzzleDifficultyLevelImage _dialogImage = null!;

    private PuzzleScore _puzzleScore = null!;

    public void Init(PuzzleGoalPresenter goalPresenter, PuzzleStage stage, PuzzlePlayMode.Mode mode)
    {
        _puzzleScore = stage.Score;
        _remainingGoalUISet.Init(goalPresenter);
        _dialogImage.UpdateSprite(stage.Setting.DifficultyType);
        Title = StringMasterData.Get("UI_RETIRE_DIALOG_TITLE");
        OkText = StringMasterData.Get("UI_RETIRE_DIALOG_OK");
        CancelText = StringMasterData.Get("UI_RETIRE_DIALOG_CANCEL");

        // The first match wins: in the balloon event its own life is shown even when giving up is
        // free. Text key and icon are chosen together so that they cannot disagree.
        var sprites = CommonSpriteProvider.Instance;
        (var bodyKey, _lifePenaltyIcon.Sprite) =
            mode == PuzzlePlayMode.Mode.BalloonEvent ? ("UI_RETIRE_DIALOG_MESSAGE_BALLOON_EVENT", sprites.GetBalloonEventLife())
            : UserDataAccessorManager.StaminaDataAccessor.IsGivingUpFree ? ("UI_RETIRE_DIALOG_MESSAGE_FREE", sprites.GetRewardSprite("INFINITE_HEART"))
            : ("UI_RETIRE_DIALOG_MESSAGE", sprites.GetRewardSprite("HEART"));
        Body = StringMasterData.Get(bodyKey);
    }

    /// <summary>
    /// While the butler speaks up the base is not called, so the dialog stays open and OK has to be
    /// pressed again.
    /// </summary>
    public override void OnOkPushed()
    {
        // The first time, the butler may have something to say about it.
        if (!IsClosed && !PuzzleUITamblin.Instance.ShowPopUpIfNeeded(_puzzleScore))
        {
            PuzzleUITamblin.Instance.HidePopUp();
            base.OnOkPushed();
        }
    }

    public override void OnCancelPushed()
    {
        if (!IsClosed)
        {
            // Cancelling hides the butler himself, whereas OK hides only his pop-up.
            PuzzleUITamblin.Instance.Hide();
            base.OnCancelPushed();
        }
    }
}
