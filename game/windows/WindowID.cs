/*
 * Holds the string keys by which code and window definitions find each other. WindowExtensions
 * passes them to the window manager to look up a definition, or to open, find or close a window.
 * The compiler can't notice a value without a definition; a pop-up queued with one doesn't open.
 */
namespace Game;

/// <summary>The IDs with which windows are defined, opened, found and closed.</summary>
public static class WindowID
{
    public const string NotImplemented = "NotImplemented";
    /// <summary>
    /// Opened on its diamonds tab when the player can't pay a price in diamonds and no special
    /// offer is shown.
    /// </summary>
    public const string IAPShop = "IAPShop";
    public const string CityStatus = "CityStatus";
    /// <summary>
    /// ShowShop compares this with the top window's ID to decide whether to close a shop before
    /// opening one.
    /// </summary>
    public const string Shop = "Shop";
    public const string OfflineEarnings = "OfflineEarnings";
    public const string Balloon = "Balloon";
    public const string PlayerProfile = "PlayerProfile";
    public const string ChangeName = "ChangeName";
    public const string TutorialMain = "TutorialMain";
    public const string FreeUpgrade = "FreeUpgrade";
    public const string ClaimCurrency = "ClaimCurrency";
    public const string LuckyWheel = "LuckyWheel";
    public const string Confirmation = "Confirmation";
    public const string RateApp = "RateApp";
    public const string EventOver = "EventOver";
    public const string SpeedUp = "SpeedUp";
    public const string Quests = "Quests";
    /// <summary>
    /// The value differs from the constant's name, so a definition must use "PromoCodeOffer".
    /// </summary>
    public const string PromoCode = "PromoCodeOffer";
    public const string DownloadEventFullGameVersion = "DownloadEventFullGameVersion";
    public const string InjectedCrossPromo = "InjectedCrossPromo";
    public const string Buildings = "Buildings";
    public const string TextTutorial = "TextTutorial";
    public const string MysteryBox = "MysteryBox";
    public const string Leaderboards = "Leaderboards";
    public const string SpecialOffer = "SpecialOffer";
    public const string MultiplyReward = "MultiplyReward";
    public const string NewUnitDiscovered = "NewUnitDiscovered";
    public const string InfoMessage = "InfoMessage";
    public const string ClaimCrossPromo = "ClaimCrossPromo";
    public const string BoxWindow = "Box";
    public const string ShopUpgradePurchaseWindow = "ShopUpgradePurchase";
    public const string LevelUp = "LevelUp";
    public const string Upgrades = "Upgrades";
}
