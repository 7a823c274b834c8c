using System.Collections;

namespace Brindlecourt;

/// <summary>A row of item buttons, with a bubble that tells why one of them does nothing.</summary>
public class PuzzleItemUIView : Behaviour
{
    [FromTemplate] private Label _nonUsableItemPopupText = null!;
    [FromTemplate] private Animator _nonUsableItemPopupAnimator = null!;
    [FromTemplate] private float _popUpDuration = 1f;

    private Routine? _popUp;

    /// <param name="positionX">Of the button, in the world.</param>
    public void ShowItemPopup(string message, float positionX)
    {
        var bubble = _nonUsableItemPopupAnimator.Object;
        _nonUsableItemPopupText.Text = message;
        bubble.SetActive(true);
        bubble.Position = bubble.Position with { X = positionX };
        _popUp?.Stop();
        _popUp = StartRoutine(PlayPopup(bubble));
    }

    protected void ShowNonUsableItemPopup(int targetStageNo, float positionX) => ShowItemPopup(
        StringMasterData.Format("UI_NON_USABLE_SUPPORT_ITEM", targetStageNo), positionX);

    protected void ShowInfiniteItemPopup(float positionX) =>
        ShowItemPopup(StringMasterData.Get("UI_INFINITE_SUPPORT_ITEM_POPUP"), positionX);

    protected override void OnCreate() => _nonUsableItemPopupAnimator.Object.SetActive(false);

    private IEnumerator PlayPopup(SceneObject bubble)
    {
        _nonUsableItemPopupAnimator.Play(AnimationKey.SHOW);
        yield return Wait.Seconds(_popUpDuration);
        yield return _nonUsableItemPopupAnimator.Play(AnimationKey.HIDE, null);
        bubble.SetActive(false);
    }
}
