namespace Brindlecourt;

/// <summary>Rewards that the butler hands over himself, with a few words.</summary>
public sealed class RewardWithTamblinDialog : RewardDialog
{
    [FromTemplate] private FigurePlayer _tamblin = null!;
    [FromTemplate] private Label _header = null!;
    [FromTemplate] private Label _content = null!;

    public static RewardWithTamblinDialog For(Receipt receipt, string tamblinAnimation)
    {
        var dialog = Templates.Make<RewardWithTamblinDialog>("Prefab/Common/RewardWithTamblinDialog");
        dialog.Show(receipt);
        dialog.PlayAnimation(tamblinAnimation);
        return dialog;
    }

    /// <summary>The name comes from a table, which may be newer than the figure: then he just stands there.</summary>
    public void PlayAnimation(string startingAnimation)
    {
        _tamblin.Object.SetActive(true);
        if (_tamblin.Find(startingAnimation) is { } animation)
        {
            _tamblin.Play(track: 0, animation, loops: true);
        }
    }

    public void UpdateText(string header, string content) => (_header.Text, _content.Text) = (header, content);
}
