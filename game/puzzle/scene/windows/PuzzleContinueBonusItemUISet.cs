namespace Brindlecourt;

/// <summary>Some bonus items side by side; gone when there are none.</summary>
public sealed class PuzzleContinueBonusItemUISet : Behaviour
{
    /// <summary>As many as there can be.</summary>
    [FromTemplate] private PuzzleContinueBonusItemUI[] _uiList = [];

    public void Init(IReadOnlyList<PuzzleContinueBenefitsInfo> infoList)
    {
        Object.SetActive(infoList.Count > 0);
        for (var i = 0; i < _uiList.Length; i++)
        {
            _uiList[i].Object.SetActive(i < infoList.Count);
            if (i < infoList.Count)
            {
                _uiList[i].Init(CommonSpriteProvider.Instance.GetBenefitsSprite(infoList[i].BenefitsType), infoList[i].Text);
            }
        }
    }
}
