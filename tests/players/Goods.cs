using System.Globalization;
using System.Text.RegularExpressions;

namespace Brindlecourt.Players;

/// <summary>Things and their amounts, by the keys of rewards, as a player reads them off pictures and numbers on the screen.</summary>
internal sealed partial class Goods() : SortedDictionary<string, int>(StringComparer.Ordinal)
{
    public const string Coin = "COIN";
    public const string Star = "STAR";
    public const string EndlessHearts = "INFINITE_HEART";

    public static readonly Dictionary<PuzzleSupportItemTypes, string> SupportItems = new()
    {
        [PuzzleSupportItemTypes.SupportItem1] = "SUPPORT_ITEM_MEDIUM_BOMB",
        [PuzzleSupportItemTypes.SupportItem2] = "SUPPORT_ITEM_ONE_COLOR_ERASER",
        [PuzzleSupportItemTypes.SupportItem3] = "SUPPORT_ITEM_LARGE_BOMB",
    };

    public static readonly Dictionary<PuzzleSubItemType, string> Tools = new()
    {
        [PuzzleSubItemType.EraseOnePiece] = "SUB_ITEM_ERASE_ONE_PIECE",
        [PuzzleSubItemType.EraseCrossPieces] = "SUB_ITEM_ERASE_CROSS_PIECES",
        [PuzzleSubItemType.SwapPieces] = "SUB_ITEM_SWAP_PIECE",
    };

    public static IEnumerable<string> Items => SupportItems.Values.Concat(Tools.Values);

    private static IEnumerable<string> AllKeys =>
    [
        Coin, Star, EndlessHearts, .. Items, .. SupportItems.Values.Select(EndlessOf),
        .. MasterDataAccessor.ProfileIconMasterData.InfoList.Select(static icon => icon.ItemKey),
    ];

    public static string EndlessOf(string supportItem) => $"INFINITE_{supportItem}";

    /// <summary>Every icon with its amount, on this object and below it.</summary>
    public static Goods ShownIn(SceneObject whole)
    {
        var (goods, parts) = (new Goods(), new List<Behaviour>());
        whole.GetAllBelow(parts);
        foreach (var part in parts.Where(static part => part is RewardItemIcon or ShopItemCount or DailyBonusItemIcon))
        {
            var key = KeyShownIn(part.Object);
            var text = Sight.Labels(part.Object).FirstOrDefault()?.Text;
            goods[key] = goods.GetValueOrDefault(key) + (text is null ? 1 : RewardUtility.HasTimeLimit(key) ? SecondsOf(text) : NumberOf(text));
        }

        return goods;
    }

    /// <summary>The one reward whose picture is to be seen on this object or below it.</summary>
    public static string KeyShownIn(SceneObject whole)
    {
        var images = new List<Image>();
        whole.GetAllBelow(images);
        var keys = AllKeys.Where(key => images.Exists(image =>
            image is { IsEnabled: true, Sprite: { } sprite } && sprite == CommonSpriteProvider.Instance.GetRewardSprite(key))).ToList();
        return keys is [var only] ? only
            : throw new PlayerFailure($"The picture in {whole.Path} stands for {keys.Count} rewards: {string.Join(", ", keys)}");
    }

    /// <summary>The number in the label of this name.</summary>
    public static int NumberIn(SceneObject whole, string name) => NumberOf(
        Sight.Labels(whole).Find(label => label.Object.Name == name)?.Text ?? throw new PlayerFailure($"{whole.Path} shows no '{name}'."));

    public static int NumberOf(string text) => Number().Matches(text) is [var only]
        ? int.Parse(only.Value, NumberStyles.AllowThousands, CultureInfo.InvariantCulture)
        : throw new PlayerFailure($"'{text}' is no amount.");

    /// <summary>"1h30min", or a clock such as "29:58" or "01:30:00".</summary>
    public static int SecondsOf(string text) => Clock().Match(text) is { Success: true } clock
        ? clock.Value.Split(':').Aggregate(0, static (seconds, part) => (seconds * 60) + NumberOf(part))
        : (Before("UI_TIME_HOUR", text) * 3600) + (Before("UI_TIME_MIN", text) * 60);

    public override string ToString() => string.Join(", ", this.Select(static pair => $"{pair.Value} {pair.Key}"));

    private static int Before(string unitKey, string text) =>
        Regex.Match(text, $@"\d+(?={Regex.Escape(StringMasterData.Get(unitKey))})") is { Success: true } match ? NumberOf(match.Value) : 0;

    [GeneratedRegex(@"\d[\d,]*")]
    private static partial Regex Number();

    [GeneratedRegex(@"\d+(:\d\d)+")]
    private static partial Regex Clock();
}
