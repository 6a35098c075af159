using Engine;
using Game.Visuals.Skins;

namespace Content.Modes;

/// <summary>Wooden toys and small bells.</summary>
public static class Sounds
{
    public static readonly Asset<SoundModel> Toys = new(() => new()
    {
        ButtonClick = new("button-click") { Volume = 0.6f },
        InsufficientFunds = new("insufficient-funds") { Volume = 0.75f },
        HighlightSlot = new("highlight-slot") { Volume = 0.35f },
        SwapEffect = new("swap-effect") { Volume = 0.6f },
        MergeEffect = new("merge-effect"),
        MergeEffectInWindow = new("merge-effect-in-window"),
        AttachCarPart =
        [
            new("attach-car-part-1") { Volume = 0.65f },
            new("attach-car-part-2") { Volume = 0.65f },
            new("attach-car-part-3") { Volume = 0.65f },
        ],
        SprayPaint = new("spray-paint") { Volume = 0.5f },
        SuccessCelebration = new("success-celebration"),
        LuckyWheelBump = new("lucky-wheel-bump") { Volume = 0.5f },
        LevelUpStar = new("level-up-star"),
        XPStarFly = new("xp-star-fly") { Volume = 0.25f },
        TurboEffect = new("turbo-effect") { Volume = 0.9f },
        BoxArrival = new("box-arrival") { Volume = 0.7f },
        OpenBoxWindup = new("open-box-windup") { Volume = 0.6f },
        OpenBox = new("open-box") { Volume = 0.85f },
        CoinSplash = new("coin-splash") { Volume = 0.3f },
        CashRegister = new("cash-register") { Volume = 0.85f },
        PutCarOnTrack = new("put-car-on-track") { Volume = 0.7f },
        Explosion = new("explosion") { Volume = 0.85f },
    });
}
