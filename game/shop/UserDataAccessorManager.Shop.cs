/*
 * Adds the shop's accessors to the shared static class, each fetched through GetOrLoad by its type
 * whenever the property is read.
 */
namespace Brindlecourt;

/// <summary>What is kept of purchases, offers and bonuses.</summary>
public static partial class UserDataAccessorManager
{
    /// <summary>
    /// Its view histories take their limits from the master data when the object is built, so a
    /// later change of language does not reach an object that exists.
    /// </summary>
    public static VideoRewardDataAccessor VideoRewardDataAccessor => GetOrLoad<VideoRewardDataAccessor>();
    public static PurchaseDataAccessor PurchaseDataAccessor => GetOrLoad<PurchaseDataAccessor>();
    public static BankDataAccessor BankDataAccessor => GetOrLoad<BankDataAccessor>();
    public static SaleDataAccessor SaleDataAccessor => GetOrLoad<SaleDataAccessor>();
    public static SpecialSaleDataAccessor SpecialSaleDataAccessor => GetOrLoad<SpecialSaleDataAccessor>();
    /// <summary>
    /// The property drops the "User" of its type's name.
    /// </summary>
    public static UserLoginBonusDataAccessor LoginBonusDataAccessor => GetOrLoad<UserLoginBonusDataAccessor>();
    public static DailyBonusDataAccessor DailyBonusDataAccessor => GetOrLoad<DailyBonusDataAccessor>();
    public static ComeBackBonusDataAccessor ComeBackBonusDataAccessor => GetOrLoad<ComeBackBonusDataAccessor>();
    public static PresentDataAccessor PresentDataAccessor => GetOrLoad<PresentDataAccessor>();
    public static NoticeDataAccessor NoticeDataAccessor => GetOrLoad<NoticeDataAccessor>();
}
