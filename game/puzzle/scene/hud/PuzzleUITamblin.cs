namespace Brindlecourt;

/// <summary>The butler, who comes forward when there is something to say.</summary>
public sealed class PuzzleUITamblin : SingletonBehaviour<PuzzleUITamblin>
{
    [FromTemplate] private SceneObject _figure = null!;

    public override void Init()
    {
        base.Init();
        _figure.SetActive(false);
    }

    public void ShowWhenContinue() => _figure.SetActive(true);

    public void Hide() => _figure.SetActive(false);
}
