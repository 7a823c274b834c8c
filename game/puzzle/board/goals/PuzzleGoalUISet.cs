namespace Brindlecourt;

/// <summary>The goals of a stage side by side. How they are arranged depends on how many there are.</summary>
public abstract class PuzzleGoalUISet<T> : Behaviour
    where T : PuzzleGoalUI
{
    /// <summary>The arrangements for one goal, for two, and so on.</summary>
    [FromTemplate] private SceneObject[] _uiParentList = [];

    private readonly List<T> _uiList = [];

    /// <summary>In the order of the goals.</summary>
    protected IReadOnlyList<T> UIList => _uiList;

    public void Init(PuzzleGoalSetting? goalSetting)
    {
        _uiList.Clear();
        var goals = goalSetting?.InfoList ?? [];
        for (var i = 0; i < _uiParentList.Length; i++)
        {
            _uiParentList[i].SetActive(i == goals.Count - 1);
        }

        if (goals.Count > 0)
        {
            _uiParentList[goals.Count - 1].GetAllBelow(_uiList, includesInactive: true);
            for (var i = 0; i < goals.Count; i++)
            {
                _uiList[i].Init(goals[i]);
            }
        }
    }
}
