namespace Brindlecourt;

/// <summary>The head start that the player has reached, as a row of up to four icons.</summary>
public sealed class ActiveContinuousClearBonusContainer : Behaviour
{
    [FromTemplate] private ContinuousClearBonusIcon[] _bonusIcons = [];

    public void UpdateIcons(ContinuousClearEventMasterInfo eventMaster, int clearCount) => ContinuousClearBonusIcon.Fill(
        _bonusIcons, MasterDataAccessor.ContinuousClearBonus.GetActiveBonuses(eventMaster.BonusGroupId, clearCount));
}
