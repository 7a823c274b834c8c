/*
 * Builds the map by copying a mark and a connector for each stage, then moves the balloon and the
 * view over it. Initialize has to run first, and once, since it appends to the list of marks that
 * the later calls index. Stages count from 0 and all heights come from HeightOf, so marks,
 * balloon, goal and scrolling stay aligned as long as their parents share the same lower edge.
 */
namespace Brindlecourt;

/// <summary>The map: a column of stage marks with the balloon beside them and the goal above.</summary>
public sealed class BalloonEventBackgroundView : Behaviour
{
    private const float MOVE_DURATION = 1.5f;

    [FromTemplate] private ScrollArea _scrollRect = null!;

    /// <summary>Lies at the lower edge of the map, like the parents of the connectors, the balloon and the goal.</summary>
    [FromTemplate] private SceneObject _stageRoot = null!;
    [FromTemplate] private SceneObject _connectionRoot = null!;
    [FromTemplate] private BalloonEventStageView _stageTemplate = null!;
    [FromTemplate] private SceneObject _connectionTemplate = null!;
    [FromTemplate] private SceneObject _stageStart = null!;
    [FromTemplate] private float _stageStride = 100f;
    [FromTemplate] private float _scrollTopPadding = 200f;
    [FromTemplate] private BalloonEventPlayer _playerIcon = null!;
    [FromTemplate] private float _playerIconOffset = 50f;
    [FromTemplate] private BalloonEventGoal _goalIcon = null!;
    [FromTemplate] private float _goalIconOffset = 50f;

    private readonly List<BalloonEventStageView> _stages = [];

    public Action<int>? OnClickReward { get; set; }

    public BalloonEventPlayer Player => _playerIcon;

    public BalloonEventGoal Goal => _goalIcon;

    public void Initialize(BalloonEventMasterInfo eventMaster, int stageIndex, IBalloonEventRewardReceiveChecker receiveChecker)
    {
        foreach (var stage in Enumerable.Range(0, eventMaster.StageCount))
        {
            var mark = Place(_stageTemplate.Object, _stageRoot, stage).Get<BalloonEventStageView>()!;
            var hasReward = MasterDataAccessor.BalloonEventRewardMasterData.FindReward(eventMaster.EventId, stage) != null;
            // OnClickReward is looked up at the click, so it may be set after Initialize. Each
            // mark keeps its own stage number.
            mark.OnClicked = () => OnClickReward?.Invoke(stage);
            mark.UpdateNumber(stage + 1);
            mark.UpdateRewardButton(hasReward && !receiveChecker.IsRewardReceived(stage), hasReward, stage == eventMaster.StageCount - 1);
            _stages.Add(mark);
            Place(_connectionTemplate, _connectionRoot, stage);
        }

        _playerIcon.Object.SetLocalPositionY(HeightOf(stageIndex) + _playerIconOffset);
        _goalIcon.Object.SetLocalPositionY(HeightOf(_stages.Count - 1) + _goalIconOffset);
        // The content's height is set before the offset, which is worked out from the scroll
        // range. With the start at 150, a stride of 100, 10 stages and a padding of 200 it is 150
        // + 1000 + 200 = 1350.
        _scrollRect.Content.Size = _scrollRect.Content.Size with { Y = HeightOf(_stages.Count) + _scrollTopPadding };
        _scrollRect.Offset = ScrollOffsetOf(stageIndex);
    }

    /// <summary>
    /// An index past the last mark has nowhere to move to, but onFinished is still called, at once,
    /// so that the caller's sequence goes on.
    /// </summary>
    public void PlayMovePlayerAnimation(int stageIndex, Action onFinished)
    {
        if (stageIndex < _stages.Count)
        {
            Move(stageIndex, _playerIconOffset, onFinished);
        }
        else
        {
            onFinished();
        }
    }

    /// <summary>
    /// Uses the goal's offset, so the balloon ends at the height of the goal and not beside the
    /// last mark.
    /// </summary>
    public void PlayMovePlayerToGoalAnimation(Action onFinished) => Move(_stages.Count - 1, _goalIconOffset, onFinished);

    /// <summary>
    /// A stage without a mark is passed over.
    /// </summary>
    public void HideReward(int stage) =>
        _stages.ElementAtOrDefault(stage)?.UpdateRewardButton(visible: false, hasRewardStage: true, isLastStage: false);

    private SceneObject Place(SceneObject original, SceneObject parent, int stage)
    {
        var copy = original.Copy(parent);
        copy.LocalPosition = _stageStart.LocalPosition with { Y = HeightOf(stage) };
        copy.SetActive(true);
        return copy;
    }

    /// <summary>
    /// Balloon and view take the same time, so they travel together; only the balloon's move
    /// reports the end.
    /// </summary>
    private void Move(int stage, float offset, Action onFinished)
    {
        _playerIcon.Object.MoveLocalYTo(HeightOf(stage) + offset, MOVE_DURATION).OnEnd(onFinished);
        _scrollRect.ScrollTo(ScrollOffsetOf(stage), MOVE_DURATION);
    }

    /// <summary>
    /// With the start at 150 and a stride of 100, stage 0 lies at 150 and stage 3 at 450.
    /// </summary>
    private float HeightOf(int stage) => _stageStart.LocalPosition.Y + (stage * _stageStride);

    /// <summary>
    /// The offset shrinks as the balloon climbs and stops at 0. With a range of 600 and a stride of
    /// 100, stage 2 gives 400, and stage 6 and above give 0.
    /// </summary>
    private Vector2 ScrollOffsetOf(int stage) => new(0f, Math.Max(0f, _scrollRect.Range.Y - (stage * _stageStride)));
}
