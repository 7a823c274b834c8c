namespace Brindlecourt.Players;

/// <summary>What the player must own by now, going by the screens alone. The game's own numbers are only ever compared with it.</summary>
internal sealed class Ledger
{
    /// <summary>A dialog is read a moment after its endless time has begun.</summary>
    private const int ToleratedSeconds = 5;

    /// <summary>Of each item. No screen shows them: a lock covers the number until more may have come.</summary>
    private const int FirstItems = 2;

    /// <summary>Coins, stars, items and portraits. Coins and stars begin with what the header first shows.</summary>
    public Dictionary<string, int> Amounts { get; init; } = Goods.Items.ToDictionary(static item => item, static _ => FirstItems);

    /// <summary>In Unix seconds.</summary>
    public Dictionary<string, int> EndlessUntil { get; init; } = [];

    public int this[string key] => Amounts.GetValueOrDefault(key);

    public void Add(string key, int amount)
    {
        if (RewardUtility.HasTimeLimit(key))
        {
            var until = ServerTime.UnixTimeNow + RemainingSeconds(key) + amount;
            var kept = ServerTime.UnixTimeNow + OwnedBySave(key);

            // Taken over, so that the moments do not add up.
            EndlessUntil[key] = Math.Abs(until - kept) <= ToleratedSeconds ? kept : until;
        }
        else if (RewardUtility.IsProfileIcon(key))
        {
            Amounts[key] = 1;
        }
        else if ((Amounts[key] = this[key] + amount) < 0)
        {
            throw new PlayerFailure($"The game let the player spend {-amount} {key}, which is {-this[key]} too many.");
        }
    }

    public int RemainingSeconds(string key) => Math.Max(0, EndlessUntil.GetValueOrDefault(key) - ServerTime.UnixTimeNow);

    /// <summary>A screen shows how much of it the player has.</summary>
    public void Compare(string key, int shown, string where)
    {
        if (!Amounts.TryAdd(key, shown) && shown != this[key])
        {
            throw new PlayerFailure($"{key}: the screens have promised {this[key]}, but {where} has {shown}.");
        }
    }

    /// <summary>For a moment in which nothing is on its way.</summary>
    public void CompareWithSave()
    {
        foreach (var key in Amounts.Keys)
        {
            Compare(key, OwnedBySave(key), "the save");
        }

        foreach (var key in Goods.SupportItems.Values.Select(Goods.EndlessOf).Append(Goods.EndlessHearts))
        {
            if (RemainingSeconds(key) != OwnedBySave(key))
            {
                throw new PlayerFailure($"{key}: the screens have promised {RemainingSeconds(key)} s more, but the save has {OwnedBySave(key)} s.");
            }
        }
    }

    private static int OwnedBySave(string key)
    {
        var items = UserDataAccessorManager.ItemPossessionNumDataAccessor;
        foreach (var (type, item) in Goods.SupportItems)
        {
            if (key == item || key == Goods.EndlessOf(item))
            {
                return key == item ? items.GetSupportItemNum(type) : items.CalcRemainInfiniteSupportItem(type);
            }
        }

        return key switch
        {
            Goods.Coin => UserDataAccessorManager.CurrencyDataAccessor.GetValue(CurrencyType.ChargesCoin),
            Goods.Star => UserDataAccessorManager.CurrencyDataAccessor.GetValue(CurrencyType.StoryCostStar),
            Goods.EndlessHearts => UserDataAccessorManager.StaminaDataAccessor.RemainInfiniteHeartModeSec,
            _ when RewardUtility.IsProfileIcon(key) => UserDataAccessorManager.ProfileDataAccessor.HasProfileIcon(key) ? 1 : 0,
            _ => items.GetSubItemNum(Goods.Tools.Single(tool => tool.Value == key).Key),
        };
    }
}
