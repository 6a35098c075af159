/*
 * Builds two sound models that differ in a single clip. Toys and Tin each hold a lambda that
 * creates their own clip for a unit put on the track and passes it to Create, which fills in all
 * other sounds. A change in Create therefore reaches both models, while a change to a track clip
 * reaches one. Where an initializer gives no volume or pitch variation, the defaults of SoundClip
 * apply.
 */
namespace Content;

/// <summary>The sound effects of the game modes.</summary>
public static class Sounds
{
    /// <summary>
    /// Has the same volume and pitch variation as the clip of Tin, so the two models differ here
    /// only in the sound file. If one is retuned, check the other too, because nothing in the code
    /// keeps these numbers in step.
    /// </summary>
    public static readonly Asset<SoundModel> Toys = new(() => Create(new("put-car-on-track") { Volume = 0.7f, PitchVariation = 0.04f }));

    /// <summary>
    /// The same sounds as <see cref="Toys"/>, except when a unit is put on the track, which is a conveyor belt instead of a road.
    /// </summary>
    public static readonly Asset<SoundModel> Tin = new(() => Create(new("food-conveyor-belt-impact") { Volume = 0.7f, PitchVariation = 0.04f }));

    /// <summary>
    /// Makes a new model on each call and puts the parameter, unchanged, into PutCarOnTrack. A
    /// sound that has to differ between the two models needs a further parameter like this one.
    /// AttachCarPart takes a list instead of one clip; its three entries have equal volume and
    /// variation, so a further variant should get the same values to blend in.
    /// </summary>
    static SoundModel Create(SoundClip putOnTrack) => new()
    {
        ButtonClick = new("button-click") { Volume = 0.6f, PitchVariation = 0.02f },
        InsufficientFunds = new("insufficient-funds") { Volume = 0.75f },
        HighlightSlot = new("highlight-slot") { Volume = 0.35f, PitchVariation = 0.03f },
        SwapEffect = new("swap-effect") { Volume = 0.6f, PitchVariation = 0.03f },
        MergeEffect = new("merge-effect") { PitchVariation = 0.02f },
        MergeEffectInWindow = new("merge-effect-in-window"),
        AttachCarPart =
        [
            new("attach-car-part-1") { Volume = 0.65f, PitchVariation = 0.03f },
            new("attach-car-part-2") { Volume = 0.65f, PitchVariation = 0.03f },
            new("attach-car-part-3") { Volume = 0.65f, PitchVariation = 0.03f },
        ],
        SprayPaint = new("spray-paint") { Volume = 0.5f, PitchVariation = 0.03f },
        SuccessCelebration = new("success-celebration"),
        LuckyWheelBump = new("lucky-wheel-bump") { Volume = 0.5f, PitchVariation = 0.02f },
        LevelUpStar = new("level-up-star"),
        XPStarFly = new("xp-star-fly") { Volume = 0.25f },
        NewSlotArrivalAnim = new("new-slot-arrival-anim") { Volume = 0.85f },
        StartConstruction = new("start-construction") { Volume = 0.7f, PitchVariation = 0.03f },
        PickaxeHit = new("pickaxe-hit") { Volume = 0.4f },
        TurboEffect = new("turbo-effect") { Volume = 0.9f },
        BoxArrival = new("box-arrival") { Volume = 0.7f, PitchVariation = 0.04f },
        OpenBoxWindup = new("open-box-windup") { Volume = 0.6f, PitchVariation = 0.03f },
        OpenBox = new("open-box") { Volume = 0.85f, PitchVariation = 0.02f },
        CoinSplash = new("coin-splash") { Volume = 0.3f },
        CashRegister = new("cash-register") { Volume = 0.85f },
        PutCarOnTrack = putOnTrack,
        PrepareFoodLoop = new("prepare-food-loop") { Volume = 0.5f },
        TossFood = new("toss-food") { Volume = 0.7f, PitchVariation = 0.03f },
        GrabFood = new("grab-food") { Volume = 0.6f, PitchVariation = 0.05f },
        Explosion = new("explosion") { Volume = 0.85f, PitchVariation = 0.05f },
        TankShoot = new("tank-shoot") { Volume = 0.5f },
        BallKick = new("ball-kick") { Volume = 0.65f, PitchVariation = 0.05f },
        BallHitGoal = new("ball-hit-goal") { Volume = 0.75f, PitchVariation = 0.02f },
        BallHitBar = new("ball-hit-bar") { Volume = 0.75f, PitchVariation = 0.03f },
        MechanicMumble1 = new("mechanic-mumble-1") { Volume = 0.7f, PitchVariation = 0.04f },
        MechanicMumble2 = new("mechanic-mumble-2") { Volume = 0.7f, PitchVariation = 0.04f },
        MechanicMumble3 = new("mechanic-mumble-3") { Volume = 0.7f, PitchVariation = 0.04f },
        MechanicFreakOut = new("mechanic-freak-out") { Volume = 0.8f, PitchVariation = 0.03f },
        MechanicChangePose = new("mechanic-change-pose") { Volume = 0.45f, PitchVariation = 0.05f },
    };
}
