namespace Brindlecourt;

/// <summary>The pictures that the table of products names.</summary>
public static class ProductPicture
{
    /// <summary>Newer tables may name one that this version lacks; a purse stands in for it.</summary>
    public static Sprite Of(IapMasterInfo iapMaster) =>
        Pictures.Get(Pictures.Has($"shop/{iapMaster.Icon}") ? $"shop/{iapMaster.Icon}" : "shop/coin_1");
}
