namespace Brindlecourt;

/// <summary>The steps of a tower. Each shows its own head start and all below it.</summary>
public sealed class ContinuousClearBonusIconContainerLayout : Behaviour
{
    [FromTemplate] private ContinuousClearBonusIconContainer[] _containers = [];

    public int ContainerSize => _containers.Length;

    public void UpdateContainer(IReadOnlyList<ContinuousClearBonusMasterInfo> bonuses, int currentClearCount)
    {
        var reached = bonuses.Select(static bonus => bonus.ClearCount).Where(count => count <= currentClearCount).DefaultIfEmpty().Max();
        foreach (var (index, bonus) in bonuses.Index())
        {
            _containers[index].UpdateBonus(bonuses.Take(index + 1), bonus.ClearCount, (bonus.ClearCount - reached) switch
            {
                < 0 => ContinuousClearBonusIconContainer.Status.Cleared,
                0 => ContinuousClearBonusIconContainer.Status.Challenging,
                > 0 => ContinuousClearBonusIconContainer.Status.NotChallenged,
            });
        }
    }
}
