/*
 * Fills a currency display for a reward: currencies go through SetCurrency, while boxes and turbo
 * write text and sprite directly through the local function Show.
 */
using System.Globalization;

namespace Game;

public static class CurrencyDisplayRewardExtensions
{
    /// <summary>Shows a reward in a currency display, also golden boxes and turbo, which are no currencies.</summary>
    public static void DisplayReward(this CurrencyDisplay display, RewardType rewardType, double amount)
    {
        if (display.CurrencyImage != null) display.CurrencyImage.Object.Active = true;
        var mode = GameMode.Current!;
        // A type without a case, such as RewardType.Unit, leaves text and sprite as they were,
        // although the image is already active.
        switch (rewardType)
        {
            // The amount is taken as units of the mode's primary currency; no minutes are
            // converted here.
            case RewardType.TimeSkip: display.SetCurrency(new CurrencyAmount(mode.PrimaryCurrency, amount)); break;
            case RewardType.Diamonds: display.SetCurrency(new CurrencyAmount(CurrencyID.Diamonds, amount)); break;
            case RewardType.TownTools: display.SetCurrency(new CurrencyAmount(CurrencyID.TownTools, amount)); break;
            case RewardType.Cars:
                mode.GameModeSkin.GetBoxSkinByQuality(BoxQuality.Golden).TryGetUISprite(out var box);
                // The cast drops the fraction, so 2.9 gives "x2".
                Show(string.Create(CultureInfo.InvariantCulture, $"x{(int)amount}"), box);
                break;
            case RewardType.SpeedUp:
                mode.GameModeSkin.Elements.TryGet(GlobalData.Get<GameModeSkinIDs>()!.SpeedUpIcon, out var turbo);
                Show(string.Create(CultureInfo.InvariantCulture, $"+{(int)amount}s"), turbo);
                break;
        }

        void Show(string text, Sprite? sprite)
        {
            if (display.TextField != null) display.TextField.Text = text;
            // When the skin lookup yields null, the display keeps its previous sprite.
            if (display.CurrencyImage != null && sprite != null) display.CurrencyImage.Sprite = sprite;
        }
    }
}
