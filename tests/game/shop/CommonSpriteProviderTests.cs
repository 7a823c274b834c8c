namespace Brindlecourt.Tests;

public sealed class CommonSpriteProviderTests : IDisposable
{
    private readonly TestGame _game = new();

    private static CommonSpriteProvider Icons => CommonSpriteProvider.Instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Everything_that_can_be_shown_has_an_icon()
    {
        Assert.All(Enum.GetValues<PuzzleGoalType>(), type => Assert.NotNull(Icons.GetGoalIconSprite(new PuzzleGoalInfo(type))));
        Assert.All(Enum.GetValues<MatchingPuzzlePieceType>(), type => Assert.NotNull(Icons.GetBasicPieceSprite(type)));
        Assert.All(Enum.GetValues<PuzzleSupportItemTypes>(), type => Assert.NotNull(Icons.GetSupportItemSprite(type)));
        Assert.All(Enum.GetValues<PuzzleSubItemType>(), type => Assert.NotNull(Icons.GetSubItemSprite(type)));
        Assert.All(Enum.GetValues<PuzzleContinueBenefitsType>(), type => Assert.NotNull(Icons.GetBenefitsSprite(type)));
        Assert.All(Enum.GetValues<RankingEventGoalType>(), type => Assert.NotNull(Icons.GetRankingEventGoalIcon(type)));
        Assert.All(Enum.GetValues<ContinuousClearBonusType>(), type =>
            Assert.Equal(type == ContinuousClearBonusType.None, Icons.GetContinuousClearBonusIcon(type) is null));
    }

    [Fact]
    public void Sizes_of_bombs_are_the_same_in_every_list()
    {
        var large = Icons.GetBombSprite(PuzzleBombType.Large);
        Assert.Equal("special/bomb_large", large!.Name);
        Assert.Equal(large, Icons.GetBenefitsSprite(PuzzleContinueBenefitsType.LargeBomb));
        Assert.Equal(large, Icons.GetContinuousClearBonusIcon(ContinuousClearBonusType.LargeBomb));
    }

    [Theory]
    [InlineData("COIN", "ui/icon_coin")]
    [InlineData("PROFILE_ICON_BELL", "profile/profile_icon_bell")]
    [InlineData("PROFILE_ICON_UNKNOWN", "profile/profile_icon_knocker")]
    [InlineData("BISCUIT", null)]
    [InlineData(null, null)]
    public void Rewards_show_what_they_are(string? itemKey, string? picture) =>
        Assert.Equal(picture, Icons.GetRewardSprite(itemKey)?.Name);
}
