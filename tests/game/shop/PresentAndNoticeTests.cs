using static Brindlecourt.Tests.TestShop;

namespace Brindlecourt.Tests;

public sealed class PresentAndNoticeTests : IDisposable
{
    private readonly TestShop _shop = new();

    private static PresentDataAccessor Presents => UserDataAccessorManager.PresentDataAccessor;

    private static NoticeDataAccessor Notices => UserDataAccessorManager.NoticeDataAccessor;

    public void Dispose() => _shop.Dispose();

    [Theory]
    [InlineData("ReceiveButton", 1)]
    [InlineData("ReceiveAllButton", 111)]
    public void Presents_for_this_player_are_paid_with_their_mark_in_one_write(string button, int coins)
    {
        Offer(Present(1, 100, "2027-03-01"), Present(2, 1, "2027-02-01"), Present(3, 10, "2027-02-15", "'os_type': 2,"),
            Present(4, 1000, more: "'os_type': 1,"), Present(5, 1000, more: "'app_version': '99.0.0',"), Present(6, 1000, more: "'meta_data': 'AB_TEST',"));
        var before = Coins.Free;
        OpenPresents();
        Assert.Equal(["1", "10", "100"], Texts("ItemName").Select(static name => name.Split()[^1]));

        _shop.CutOffAfterNextSave();
        _shop.Press(button);
        _shop.Restart();
        Assert.Equal(coins, Coins.Free - before);

        OpenPresents();
        _shop.Press("ReceiveAllButton");
        Assert.Equal(111, Coins.Free - before);
        while (_shop.Top is not null)
        {
            _shop.Game.PressBack();
        }

        Assert.False(Presents.HasPresents.CurrentValue);
    }

    [Theory]
    [InlineData("empty", null, false)]
    [InlineData("dead", "API_ERROR_NETWORK", true)]
    [InlineData("maintenance", "UI_DIALOG_UNDER_MAINTENANCE", true)]
    public void Only_a_list_that_arrived_makes_the_box_forget_claims(string server, string? textKey, bool isRemembered)
    {
        Presents.ReceiveHistoryData.AddId(7);
        Offer();
        if (server == "dead")
        {
            _shop.Server.Disconnect("presents");
        }
        else if (server == "maintenance")
        {
            _shop.Server.Operate("""{ "maintenance": {} }""");
        }

        var box = OpenPresents();
        Assert.Equal(textKey is null ? 1 : 0, Shown("NoContent", box.Object).Count);
        if (textKey is not null)
        {
            _shop.Game.World.RunUntil(() => _shop.Top != box);
            _shop.Game.World.Run(0.5);
            _shop.AssertDialog(textKey);
        }

        _shop.Press(textKey is null ? "CloseButton" : "OkButton");
        Assert.False(box.IsAlive);
        Assert.Equal(isRemembered, Presents.ReceiveHistoryData.IsReceived(7));
    }

    [Fact]
    public void Only_notices_that_came_into_sight_are_seen_and_a_link_names_the_player()
    {
        Announce([.. Enumerable.Range(1, 20).Select(static id => Notice(id, "'link_url': '/pages/terms.html?for={user_id}',"))]);
        OpenNotices();
        _shop.Press("DetailButton");
        Assert.EndsWith($"?for={TestMenu.Profile.UserId}", Assert.Single(_shop.Server.OpenedPages));
        Assert.False(Notices.IsOpened(20));

        _shop.Press("CloseButton");
        _shop.Restart();
        Assert.Equal((true, false), (Notices.IsOpened(20), Notices.IsOpened(1)));
    }

    [Theory]
    [InlineData("/pages/welcome.png", true, 1)]
    [InlineData("/pages/terms.html", false, 2)]     // no picture: not kept, so asked for again
    [InlineData("file:///etc/welcome.png", false, 0)]
    public void A_picture_is_fetched_once_and_what_is_none_is_not_kept(string address, bool isShown, int requests)
    {
        Announce(Notice(1, $"'image_url': '{address}',"));
        for (var i = 0; i < 2; i++)
        {
            var window = OpenNotices();
            Assert.Equal(isShown, Shown("Picture", window.Object)[0].Get<Image>()!.Sprite is not null);
            _shop.Press("CloseButton");
        }

        Assert.Equal(requests, _shop.Server.Requests.Count(request => request.Contains(Path.GetFileName(address), StringComparison.Ordinal)));
    }

    private static string Present(int id, int coins, string endsAt = "2027-03-01", string more = "") =>
        $"{{ {more} 'id': {id}, 'type': 'COIN', 'number': {coins}, 'starts_at': '2027-01-01', 'ends_at': '{endsAt}', 'description': {{ 'ja': '', 'en': 'Yours' }} }}";

    private static string Notice(int id, string more) =>
        $"{{ {more} 'id': {id}, 'delivered_at': '2027-01-01', 'title': {{ 'ja': '', 'en': 'News' }}, 'body': {{ 'ja': '', 'en': '' }} }}";

    private void Offer(params string[] presents) => _shop.Server.Operate($"{{ 'presents': [{string.Join(',', presents)}] }}".Replace('\'', '"'));

    private void Announce(params string[] notices) => _shop.Server.Operate($"{{ 'notices': [{string.Join(',', notices)}] }}".Replace('\'', '"'));

    private IEnumerable<string> Texts(string name) =>
        Shown(name, _shop.Top!.Object).OrderByDescending(static part => part.Position.Y).Select(static part => part.Get<Label>()!.Text);

    private PresentWindow OpenPresents() => _shop.Open<PresentWindow>(PresentWindow.TemplatePath, static window => window.Show());

    private NoticeWindow OpenNotices() => _shop.Open<NoticeWindow>(NoticeWindow.TemplatePath, static window => window.Show());
}
