using static Brindlecourt.Tests.TestShop;

namespace Brindlecourt.Tests;

public sealed class RewardTests : IDisposable
{
    private readonly TestMenu _menu = new();

    public void Dispose() => _menu.Dispose();

    [Theory]
    [InlineData("STAR", "stars")]
    [InlineData("COIN", "free")]
    [InlineData("PAID_COIN", "paid")]
    [InlineData("HEART", "hearts")]
    [InlineData("INFINITE_HEART", "endless hearts")]
    [InlineData("SUPPORT_ITEM_MEDIUM_BOMB", "SupportItem1")]
    [InlineData("SUPPORT_ITEM_ONE_COLOR_ERASER", "SupportItem2")]
    [InlineData("SUPPORT_ITEM_LARGE_BOMB", "SupportItem3")]
    [InlineData("INFINITE_SUPPORT_ITEM_MEDIUM_BOMB", "endless SupportItem1")]
    [InlineData("INFINITE_SUPPORT_ITEM_ONE_COLOR_ERASER", "endless SupportItem2")]
    [InlineData("INFINITE_SUPPORT_ITEM_LARGE_BOMB", "endless SupportItem3")]
    [InlineData("SUB_ITEM_ERASE_ONE_PIECE", "EraseOnePiece")]
    [InlineData("SUB_ITEM_ERASE_CROSS_PIECES", "EraseCrossPieces")]
    [InlineData("SUB_ITEM_SWAP_PIECE", "SwapPieces")]
    [InlineData("coin", null)]
    public void A_reward_adds_to_one_possession_and_to_no_other(string itemKey, string? possession)
    {
        UserDataAccessorManager.StaminaDataAccessor.ConsumePuzzleLife(3);
        var expected = Possessions();
        if (possession is not null)
        {
            expected[possession] += 2;
        }

        RewardUtility.AddRewards([itemKey, "STAR"], [2]);
        Assert.Equal(expected, Possessions());
    }

    [Fact]
    public void Every_item_has_a_picture_a_name_and_its_place_on_the_page()
    {
        var page = File.ReadAllText(ProjectFiles.PathOf("content/tables/README.md"));
        Assert.All(RewardItem.All, item =>
        {
            Assert.NotNull(CommonSpriteProvider.Instance.GetRewardSprite(item.Key));
            Assert.True(MasterDataAccessor.StringMasterData.HasKey(RewardUtility.GetRewardNameKey(item.Key)));
            Assert.Matches($@"\b{item.Key}\b", page);
        });
    }

    [Theory]
    [InlineData("INFINITE_HEART", 5400, "1h30min")]
    [InlineData("INFINITE_HEART", 7200, "2h")]
    [InlineData("INFINITE_SUPPORT_ITEM_LARGE_BOMB", 59, "0min")]
    [InlineData("COIN", 1000000, "x1,000,000")]
    [InlineData("PAID_COIN", 1000000, "x1000000")]
    [InlineData("OLD_PROFILE_ICON_KEY", 3, "")]
    public void A_count_is_written_as_its_kind_needs(string itemKey, int count, string expected) =>
        Assert.Equal(expected, RewardUtility.GetRewardCountText(itemKey, count, "x"));

    // The counts are 1, 2, 3 and so on.
    [Theory]
    [InlineData("COIN PAID_COIN COIN", "6 /  / ")]
    [InlineData("STAR PAID_COIN HEART STAR", "2 / 5 3 / ")]
    [InlineData("A B C D", " / 1 2 3 4 / ")]
    [InlineData("A B C D E", " / 3 2 1 / 5 4")]
    [InlineData("A B C D E F", " / 3 2 1 / 6 5 4")]
    public void Coins_stand_on_top_and_five_other_things_take_two_rows(string keys, string expected)
    {
        var dialog = RewardContentConfirmDialog.Create(keys.Split(' '), [.. Enumerable.Range(1, 6)]);
        var rows = _menu.Part("Items", dialog.Object).Children.ToArray()
            .Select(static row => string.Join(' ', Shown("Count", row).Select(static count => count.Get<Label>()!.Text)));

        Assert.Equal(expected, string.Join(" / ", rows));
        Assert.Equal((0, 0), Coins);
    }

    [Fact]
    public void The_dialog_grants_when_it_is_made_and_a_double_tap_does_not_close_it()
    {
        var dialog = RewardDialog.Create(["COIN", "PAID_COIN", "COIN"], [10, 5, 20]);
        Assert.Equal((30, 5), Coins);

        World.Find<TestPresenter>()!.PushCanvas(dialog);
        _menu.Game.World.Step();
        _menu.Game.Tap(0f, -600f);
        Assert.Same(dialog, _menu.Top);
        _menu.Game.Tap(0f, -600f);
        Assert.Equal((null, (30, 5)), (_menu.Top, Coins));
    }

    private static Dictionary<string, int> Possessions()
    {
        var (items, stamina) = (UserDataAccessorManager.ItemPossessionNumDataAccessor, UserDataAccessorManager.StaminaDataAccessor);
        var possessions = Enum.GetValues<PuzzleSubItemType>().ToDictionary(static type => $"{type}", items.GetSubItemNum);
        foreach (var type in Enum.GetValues<PuzzleSupportItemTypes>())
        {
            possessions[$"{type}"] = items.GetSupportItemNum(type);
            possessions[$"endless {type}"] = items.CalcRemainInfiniteSupportItem(type);
        }

        (possessions["free"], possessions["paid"]) = Coins;
        possessions["stars"] = Wallet.GetValue(CurrencyType.StoryCostStar);
        possessions["hearts"] = stamina.CalcCurrentPuzzleLife();
        possessions["endless hearts"] = stamina.RemainInfiniteHeartModeSec;
        return possessions;
    }
}
