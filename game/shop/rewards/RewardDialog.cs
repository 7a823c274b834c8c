namespace Brindlecourt;

/// <summary>Hands rewards to the player. They are saved when the dialog is made, before the caller pushes it.</summary>
public class RewardDialog : RewardDialogBase
{
    private const string TemplatePath = "Prefab/Common/RewardDialog";

    [FromTemplate] private AssetReference _seReward = null!;

    public static RewardDialog Create(string itemKey, int itemCount) => Create([itemKey], [itemCount]);

    public static RewardDialog Create(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts)
    {
        var dialog = Templates.Make<RewardDialog>(TemplatePath);
        dialog.Show(itemKeys, itemCounts);
        return dialog;
    }

    public static RewardDialog Create(IapMasterInfo iapMaster)
    {
        var dialog = Templates.Make<RewardDialog>(TemplatePath);
        dialog.Show(iapMaster);
        return dialog;
    }

    /// <summary>Gives nothing: for rewards that had to be saved before there was time to show them.</summary>
    public static RewardDialog CreateForGranted(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts)
    {
        var dialog = Templates.Make<RewardDialog>(TemplatePath);
        dialog.Present(itemKeys, itemCounts);
        return dialog;
    }

    public void Show(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts)
    {
        RewardUtility.AddRewards(itemKeys, itemCounts);
        Present(itemKeys, itemCounts);
    }

    public void Show(IapMasterInfo iapMaster)
    {
        RewardUtility.AddRewards(iapMaster);
        Present(["COIN", .. iapMaster.ItemIds], [iapMaster.TotalCoin, .. iapMaster.ItemCounts]);
    }

    private void Present(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts)
    {
        ItemContainer.CreateItems(itemKeys, itemCounts);
        SEManager.Instance.Play(_seReward);
    }
}
