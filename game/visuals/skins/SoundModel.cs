namespace Game;

/// <summary>The sounds of a game mode. Those that are null are not played.</summary>
public sealed class SoundModel : DataAsset
{
    public SoundClip? ButtonClick { get; init; }

    /// <summary>Played when a message tells the player that something is not possible, for example for lack of money.</summary>
    public SoundClip? InsufficientFunds { get; init; }
    public SoundClip? HighlightSlot { get; init; }
    public SoundClip? SwapEffect { get; init; }
    public SoundClip? MergeEffect { get; init; }
    public SoundClip? MergeEffectInWindow { get; init; }

    /// <summary>The sounds for a part that is attached to a new unit. One of them is chosen at random.</summary>
    public IReadOnlyList<SoundClip> AttachCarPart { get; init; } = [];
    public SoundClip? SprayPaint { get; init; }
    public SoundClip? SuccessCelebration { get; init; }
    public SoundClip? LuckyWheelBump { get; init; }
    public SoundClip? LevelUpStar { get; init; }
    public SoundClip? XPStarFly { get; init; }
    public SoundClip? NewSlotArrivalAnim { get; init; }
    public SoundClip? StartConstruction { get; init; }
    public SoundClip? PickaxeHit { get; init; }
    public SoundClip? TurboEffect { get; init; }
    public SoundClip? MechanicMumble1 { get; init; }
    public SoundClip? MechanicMumble2 { get; init; }
    public SoundClip? MechanicMumble3 { get; init; }
    public SoundClip? MechanicFreakOut { get; init; }
    public SoundClip? MechanicChangePose { get; init; }
    public SoundClip? BoxArrival { get; init; }
    public SoundClip? OpenBoxWindup { get; init; }
    public SoundClip? OpenBox { get; init; }
    public SoundClip? CoinSplash { get; init; }
    public SoundClip? CashRegister { get; init; }
    public SoundClip? PutCarOnTrack { get; init; }
    public SoundClip? TankShoot { get; init; }
    public SoundClip? Explosion { get; init; }
    public SoundClip? PrepareFoodLoop { get; init; }
    public SoundClip? TossFood { get; init; }
    public SoundClip? FoodConveyorBeltImpact { get; init; }
    public SoundClip? GrabFood { get; init; }
    public SoundClip? BallKick { get; init; }
    public SoundClip? BallHitGoal { get; init; }
    public SoundClip? BallHitBar { get; init; }
}
