namespace Brindlecourt;

/// <summary>A present as its row shows it.</summary>
public sealed class PresentCellData(ApiSchema.Definition.PresentData data)
{
    public int Id => data.id;

    public string PresentType => data.type ?? "";

    public int PresentCount => data.number;

    public string Description => data.description ?? "";

    public int EndsAt => data.ends_at;

    public string Title => RewardUtility.GetRewardName(PresentType, PresentCount);

    public bool IsReceived => UserDataAccessorManager.PresentDataAccessor.ReceiveHistoryData.IsReceived(Id);

    /// <summary>What is still to be claimed comes first, and of that what ends soonest.</summary>
    public int CompareTo(PresentCellData other) => (IsReceived, EndsAt, Id).CompareTo((other.IsReceived, other.EndsAt, other.Id));
}
