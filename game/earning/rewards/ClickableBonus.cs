namespace Game;

/// <summary>Drifts by with a section of the scenery. Whoever catches it gets the earnings of a few minutes; it comes again with its section.</summary>
public sealed class ClickableBonus : Component
{
    /// <summary>On its animator, from the tap until it comes again.</summary>
    public const string IsConsumed = "IsConsumed";

    /// <summary>On its animator: in which way it ends, and how it moves until then.</summary>
    public const string ExplType = "ExplType", WalkOffset = "WalkOffset", WalkSpeedMultiplier = "WalkSpeedMultiplier";

    bool _isAvailable = true;

    public required Button Button { get; init; }
    public required Animator Animator { get; init; }

    /// <summary>Lets taps through while there is nothing to catch.</summary>
    public required CanvasGroup CanvasGroup { get; init; }
    public required ProceduralStripSection Section { get; init; }
    public required CoinEmitter Display { get; init; }

    /// <summary>The ways to end are counted from 0 up to this one.</summary>
    public int MaxExplType { get; init; } = 2;

    /// <summary>Of its own movements. Each bonus differs a little from it.</summary>
    public required AReferencedFloat WalkSpeed { get; init; }

    /// <summary>In minutes.</summary>
    public MinMaxPair TimeSkipReward { get; init; } = new(1.5f, 5);

    /// <summary>Of its section, beside the usual one: nothing drives what has been caught.</summary>
    public float SpeedWhenConsumed { get; init; } = 1;

    protected override void OnCreated()
    {
        Button.Clicked += OnClick;
        Section.SignalOnResetState.AddListener(ResetState);
        ResetState();
    }

    protected override void OnEnabled() => Subscribe(GameMode.Current?.EarningArea.OrNull()?.OnEarningsPerSecondChanged, UpdateRunSpeed);

    void ResetState()
    {
        SetAvailable(true);
        Animator.Set(WalkOffset, Chance.Range(0f, 1f));
        UpdateRunSpeed();
    }

    void UpdateRunSpeed() => Animator.Set(WalkSpeedMultiplier, Chance.Range(0.9f, 1.1f) * WalkSpeed.Value);

    void SetAvailable(bool isAvailable)
    {
        _isAvailable = CanvasGroup.BlocksPointer = isAvailable;
        Animator.Set(IsConsumed, !isAvailable);
        Section.SpeedMultiplier = isAvailable ? 1 : SpeedWhenConsumed;
    }

    void OnClick()
    {
        if (!_isAvailable) return;
        Animator.Set(ExplType, Chance.Range(0, MaxExplType + 1));
        SetAvailable(false);
        var reward = GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip(TimeSkipReward.RandomValue).Currency;
        Display.DisplayEarnings(reward);
        Currency.Instance!.AddCurrency(reward, Object.Position, save: true);
    }
}
