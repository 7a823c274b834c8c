namespace Brindlecourt;

/// <summary>Shows what the player has been given. Where it comes in a box, it jumps out and flies home.</summary>
public class RewardDialog : RewardDialogBase
{
    private const string TemplatePath = "Prefab/Common/RewardDialog";

    [FromTemplate] private AssetReference _seReward = null!;
    [FromTemplate] private RewardFlight? _flight;

    /// <summary>It brings a shade of its own.</summary>
    public override bool CoversScene => true;

    public static RewardDialog For(Receipt receipt)
    {
        var dialog = Templates.Make<RewardDialog>(TemplatePath);
        dialog.Show(receipt);
        return dialog;
    }

    /// <summary>Also gives it: in a write of its own, and without a reason.</summary>
    public static RewardDialog Create(string itemKey, int itemCount) => Create([itemKey], [itemCount]);

    /// <inheritdoc cref="Create(string, int)"/>
    public static RewardDialog Create(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts) =>
        For(RewardUtility.AddRewards(itemKeys, itemCounts));

    /// <inheritdoc cref="Create(string, int)"/>
    public static RewardDialog Create(IapMasterInfo iapMaster) => For(RewardUtility.AddRewards(iapMaster));

    public void Show(Receipt receipt)
    {
        ItemContainer.CreateItems(receipt.ItemKeys, receipt.ItemCounts);
        _flight?.HoldBack(receipt.Coins);
        SEManager.Instance.Play(_seReward);
    }

    public override void PlayOpenAnimation(Action onFinished)
    {
        base.PlayOpenAnimation(onFinished);
        _flight?.JumpOut();
    }

    public override void PlayCloseAnimation(Action onFinished)
    {
        base.PlayCloseAnimation(onFinished);
        _flight?.FlyHome();
    }
}
