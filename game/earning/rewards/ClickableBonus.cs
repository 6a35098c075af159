namespace Game;

/// <summary>
/// An object that drifts past in the landscape. A click on it pays the earnings of a few minutes. It returns after it has left the screen.
/// </summary>
public sealed class ClickableBonus : Component
{
    /// <summary>The name of the animator parameter that is true after the player has clicked the object to collect its bonus.</summary>
    public const string IsConsumed = "IsConsumed";

    /// <summary>
    /// Parameters of the animator. <c>ExplType</c> selects the animation after a click. <c>WalkOffset</c> is the starting point, from 0 to
    /// 1, of the animation before the click, and <c>WalkSpeedMultiplier</c> is its speed.
    /// </summary>
    public const string ExplType = "ExplType", WalkOffset = "WalkOffset", WalkSpeedMultiplier = "WalkSpeedMultiplier";

    bool _isAvailable = true;

    public required Button Button { get; init; }
    public required Animator Animator { get; init; }

    /// <summary>Makes the bonus clickable. After the first click, further clicks reach the objects behind the bonus.</summary>
    public required CanvasGroup CanvasGroup { get; init; }
    public required ProceduralStripSection Section { get; init; }
    public required CoinEmitter Display { get; init; }

    /// <summary>
    /// The highest number for <see cref="ExplType"/>. After a click, one of the animations from 0 to this number is played.
    /// </summary>
    public int MaxExplType { get; init; } = 2;

    /// <summary>
    /// The average speed of the animation that this object plays until the player clicks it. The actual speed is random, up to 10 % slower
    /// or faster.
    /// </summary>
    public required AReferencedFloat WalkSpeed { get; init; }

    /// <summary>How many minutes of earnings the bonus pays. The number is drawn from this range.</summary>
    public MinMaxPair TimeSkipReward { get; init; } = new(1.5f, 5);

    /// <summary>How fast the bonus drifts on after it was clicked, compared with before.</summary>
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
