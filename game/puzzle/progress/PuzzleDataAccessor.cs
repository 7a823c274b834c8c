/*
 * Gathers the saved progress of the puzzle behind one object: stage number, extra stage, tries,
 * music, play mode, the penalty for an unfinished stage and the tutorial flags. Most values live
 * in small user data objects that save themselves, and the methods here mainly forward to them.
 * Clearing a stage goes through IncreaseCurrentStageNo, or ClearExtraStage beyond the last one,
 * and both end in ResetData. The HashSets are separate: they remember tutorials only while the
 * program runs.
 */
using System.Globalization;

namespace Brindlecourt;

/// <summary>How far the player has come in the puzzle, and what its scenes must know about the stage at hand.</summary>
public sealed class PuzzleDataAccessor
{
    private readonly PuzzleCurrentStageNo _currentStageNo = new();
    private readonly PuzzleExtraStageNo _extraStageNo = new();
    private readonly UserDataObject<int> _triedNum = new(UserDataKey.PUZZLE_TRIED_NUM, 0);
    private readonly PuzzleCurrentBGMNo _currentBGMNo = new();

    // Set while a stage runs, to the life base time that its life would lead to: a process that was killed still pays.
    private readonly UserDataObject<int> _puzzlePlayingFlag = new(UserDataKey.PUZZLE_LIFE_PENALTY_DATA, 0);
    private readonly PuzzlePlayMode _playMode = new();
    private readonly EnumFlagDataObject<PuzzleBasicOperationType> _basicOperationTutorialFlagList =
        new(UserDataKey.PUZZLE_BASIC_OPERATION_TUTORIAL_FLAG);
    private readonly EnumFlagDataObject<PuzzlePieceType> _pieceTutorialFlagList = new(UserDataKey.PUZZLE_PIECE_TUTORIAL_FLAG);
    private readonly EnumFlagDataObject<PuzzleEtcGimmickType> _etcGimmickTutorialFlagList =
        new(UserDataKey.PUZZLE_ETC_GIMMICK_TUTORIAL_FLAG);

    /// <summary>
    /// These four sets are not saved. Those for support items, sub items and other gimmicks fill up
    /// when they are asked, the one for pieces when its tutorial is enabled.
    /// </summary>
    private readonly HashSet<PuzzleSupportItemTypes> _isOccurredSupportItemTutorialList = [];
    private readonly HashSet<PuzzleSubItemType> _isOccurredSubItemTutorialList = [];
    private readonly HashSet<PuzzlePieceType> _isOccurredPieceTypeTutorialList = [];
    private readonly HashSet<PuzzleEtcGimmickType> _isOccurredEtcGimmickTutorialList = [];

    public int CurrentStageNo => _currentStageNo.Value;

    public string CurrentStageNoText => IsExtraStage ? "？" : CurrentStageNo.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Reading it may draw a random stage and save it, if none is held yet.
    /// </summary>
    public int ExtraStageNo => _extraStageNo.Value;

    public int TriedNum => _triedNum.Value;

    /// <summary>The player gave up on the last life. The home scene asks for it, and offers lives.</summary>
    public bool IsPuzzleLifeShortageToContinue { get; set; }

    /// <summary>
    /// Zero stands for no running stage, so the time given to UpdatePenaltyFlag must not be 0.
    /// </summary>
    public bool IsPlayingPuzzle => PenaltyLifeBaseTime != 0;

    public int PenaltyLifeBaseTime => _puzzlePlayingFlag.Value;

    /// <summary>In Unix seconds of the server.</summary>
    public int PuzzlePlayStartTime { get; set; }

    public PuzzlePlayMode.Mode CurrentPuzzleMode => _playMode.PlayMode;

    /// <summary>
    /// The stage number is clamped to one past the last. With 200 stages it ends at 201, and 201
    /// &gt; 200 makes this true.
    /// </summary>
    private bool IsExtraStage => CurrentStageNo > PuzzleStageSettingCache.MaxStage;

    public bool IsCleared(int stageNo) => stageNo < CurrentStageNo;

    /// <summary>
    /// Steps past the end are cut off: with 200 stages, going 5 on from 199 gives 201, the extra
    /// stages.
    /// </summary>
    public void IncreaseCurrentStageNo(int num)
    {
        _currentStageNo.Increase(num);
        ResetData();
    }

    /// <summary>
    /// The stage number stays, as there is nothing beyond it; the reset draws the next extra stage.
    /// </summary>
    public void ClearExtraStage() => ResetData();

    /// <summary>For a new stage.</summary>
    public void ResetData()
    {
        // Only forgets the music; the next GetBGMNo draws a new number and saves it for the tries
        // that follow.
        _currentBGMNo.Reset();
        // Draws a new number at once, also for a player who has not reached the extra stages.
        _extraStageNo.Reset();
        _triedNum.Update(0);
    }

    public void IncreaseTriedNum() => _triedNum.Update(TriedNum + 1);

    /// <summary>
    /// Takes back one IncreaseTriedNum. The count has no floor at zero, so each call needs an
    /// increase before it.
    /// </summary>
    public void DecreaseTriedNum() => _triedNum.Update(TriedNum - 1);

    public int GetBGMNo(PuzzleDifficultyType difficultyType) => _currentBGMNo.GetBGMNo(difficultyType);

    /// <summary>
    /// Takes the difficulty from the setting but the number from CurrentStageNo, so the setting has
    /// to be that of the current stage. Extra stages share one name, whatever their difficulty.
    /// </summary>
    public string GetCurrentStageName(PuzzleStageSetting stageSetting)
    {
        if (IsExtraStage)
        {
            return StringMasterData.Get("UI_PUZZLE_EXTRA_STAGE_NAME");
        }

        var textKey = stageSetting.DifficultyType switch
        {
            PuzzleDifficultyType.Ultimate => "UI_PUZZLE_STAGE_ULTIMATE_NAME",
            PuzzleDifficultyType.Hard => "UI_PUZZLE_STAGE_HARD_NAME",
            _ => "UI_PUZZLE_STAGE_NORMAL_NAME",
        };
        return StringMasterData.Format(textKey, CurrentStageNo);
    }

    /// <summary>A stage begins. See <see cref="StaminaDataAccessor.CalcPuzzlePenaltyLifeBaseTime"/>.</summary>
    public void UpdatePenaltyFlag(int penaltyLifeBaseTime) => _puzzlePlayingFlag.Update(penaltyLifeBaseTime);

    /// <summary>The stage has ended in a proper way.</summary>
    public void ResetPlayingFlag() => _puzzlePlayingFlag.Update(0);

    public void StartNormalPuzzle() => _playMode.ChangePlayMode(PuzzlePlayMode.Mode.NormalPuzzle);

    public void StartBalloonEventPuzzle() => _playMode.ChangePlayMode(PuzzlePlayMode.Mode.BalloonEvent);

    public void ResetPlayMode() => StartNormalPuzzle();

    public bool IsEnabledBasicOperationTutorialFlag(PuzzleBasicOperationType basicOperationType) =>
        _basicOperationTutorialFlagList.IsEnabled(basicOperationType);

    public bool IsEnabledPieceTutorialFlag(PuzzlePieceType pieceType) => _pieceTutorialFlagList.IsEnabled(pieceType);

    public bool IsEnabledEtcGimmickTutorialFlag(PuzzleEtcGimmickType etcGimmickType) =>
        _etcGimmickTutorialFlagList.IsEnabled(etcGimmickType);

    public void EnabledBasicOperationTutorialFlag(PuzzleBasicOperationType basicOperationType) =>
        _basicOperationTutorialFlagList.Enable(basicOperationType);

    /// <summary>
    /// Marks the piece twice: the saved flag outlasts a restart, while the set lets
    /// IsOccurredTutorial tell that it was seen in this run.
    /// </summary>
    public void EnabledPieceTutorialFlag(PuzzlePieceType pieceType)
    {
        _pieceTutorialFlagList.Enable(pieceType);
        _isOccurredPieceTypeTutorialList.Add(pieceType);
    }

    public void EnabledEtcGimmickFlag(PuzzleEtcGimmickType etcGimmickType) => _etcGimmickTutorialFlagList.Enable(etcGimmickType);

    public void ResetAllTutorialFlag()
    {
        _basicOperationTutorialFlagList.Reset();
        _pieceTutorialFlagList.Reset();
        _etcGimmickTutorialFlagList.Reset();
        // Without this, IsOccurredTutorial would go on reporting pieces as seen until a restart.
        _isOccurredPieceTypeTutorialList.Clear();
    }

    /// <summary>Whether this was asked before since the program started.</summary>
    public bool IsOccurredTutorial(PuzzleSupportItemTypes supportItemTypes) =>
        !_isOccurredSupportItemTutorialList.Add(supportItemTypes);

    /// <inheritdoc cref="IsOccurredTutorial(PuzzleSupportItemTypes)"/>
    public bool IsOccurredTutorial(PuzzleSubItemType subItemType) => !_isOccurredSubItemTutorialList.Add(subItemType);

    /// <inheritdoc cref="IsOccurredTutorial(PuzzleSupportItemTypes)"/>
    public bool IsOccurredEtcGimmickTutorial(PuzzleEtcGimmickType puzzleEtcGimmickType) =>
        !_isOccurredEtcGimmickTutorialList.Add(puzzleEtcGimmickType);

    /// <summary>Whether the tutorial of this piece was seen since the program started.</summary>
    public bool IsOccurredTutorial(PuzzlePieceType pieceType) => _isOccurredPieceTypeTutorialList.Contains(pieceType);
}
