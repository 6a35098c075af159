using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>
/// The construction site of the next slot. It is closed until the player's level is high enough. Then the player pays for the slot, and
/// collects it when it is finished.
/// </summary>
public sealed class NextSlotPlaceholderVisual : AAutoGameModeBehaviour, ISpecialSlot
{
    /// <summary>If at most this many seconds are left, the player can finish the construction without a video.</summary>
    public const float FreeSkipSeconds = 30;

    const float FadeSeconds = 2;

    static readonly RemoteFlag AutoFinishOnSkip = new("slot_construction_auto_finish_on_skip", false);

    CurrencyAmount _currentPrice;
    float _currentDuration;

    public required ANextSlotPlaceholderActivationStrategy ActivationStrategy { get; init; }
    public required CanvasGroup CanvasGroup { get; init; }

    // These four objects show the state of the construction site. At most one of them is active.
    public required SceneObject StateLocked { get; init; }
    public required SceneObject StateAvailable { get; init; }
    public required SceneObject StateConstructionInProgress { get; init; }
    public required SceneObject StateCompleted { get; init; }

    /// <summary>Shows the player level that unlocks the next slot.</summary>
    public required Label UnlockLevel { get; init; }
    public required Button ButtonStartConstruction { get; init; }
    public required VideoButton ButtonSpeedUp { get; init; }
    public required Button ButtonFinishConstruction { get; init; }
    public required Label DurationLabel { get; init; }
    public required CurrencyDisplay PriceDisplay { get; init; }
    public required StatePresetBehaviour AffordableState { get; init; }
    public required StatePresetBehaviour UnaffordableState { get; init; }

    /// <summary>Shows how much time a video saves, or a fixed text if the video finishes the construction.</summary>
    public required Label RemoveTimeLabel { get; init; }
    public required Localize RemoveTimeLabelLocalize { get; init; }
    public required SceneObject VideoIcon { get; init; }

    public SlotConstructionState CurrentState { get; private set; }
    public bool IsAffordable { get; private set; }
    public bool IsSkippableForFree { get; private set; }
    public int Priority => -100;

    /// <summary>
    /// How many slots the player has built, in addition to those at the start. -1 while the board is hidden or no game mode is loaded.
    /// </summary>
    public int CurrentSlotLevel => GameMode == null ? -1 : GameMode.SlotManager.Slots.Count - GameMode.Economy.StartingMergeSlots;

    /// <summary>The seconds by which a video shortens the construction of a slot.</summary>
    public static float TimeSkipPerAd => NextSlotPlaceholder.Config.SkipSecPerAd;
    GameModeTimerController Timer => GameMode!.SlotManager.SlotConstructionTimer;

    /// <summary>
    /// The number of the next slot. It is saved with the construction timer, so that a payment for one slot cannot finish another one.
    /// </summary>
    string NumberOfNextSlot => (GameMode!.SlotManager.Slots.Count + 1).ToString(CultureInfo.InvariantCulture);

    protected override void OnCreated()
    {
        base.OnCreated();
        SetVisible(false);
        ButtonStartConstruction.Clicked += StartConstruction;
        ButtonSpeedUp.SignalVideoWatched.AddListener(SpeedUp);
        ButtonFinishConstruction.Clicked += FinishConstruction;
    }

    protected override void OnGameModeLinked()
    {
        Subscribe(Timer.SignalOnTimerStateChange, OnTimerStateChanged);
        Subscribe(Timer.SignalOnTimeChange, ShowRemainingTime);
        Subscribe(GameMode!.Economy.SignalOnPlayerLevelChanged, OnPlayerLevelChanged);
        Subscribe(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
        RefreshState();
    }

    /// <param name="unlockLevel">The player level that unlocks the next slot.</param>
    public void Appear(int unlockLevel, bool animatePosition)
    {
        UnlockLevel.Text = unlockLevel.ToString(CultureInfo.InvariantCulture);
        SetActive(registered: true, animatePosition);
    }

    /// <inheritdoc cref="ANextSlotPlaceholderActivationStrategy.SetActive"/>
    public void SetActive(bool registered, bool animatePosition) => ActivationStrategy.SetActive(this, registered, animatePosition);

    public void SetVisible(bool visible) => CanvasGroup.SetVisible(visible);

    public Tween FadeVisible(bool visible)
    {
        Tweens.Kill(CanvasGroup);
        return CanvasGroup.TweenVisible(visible, FadeSeconds);
    }

    /// <summary>
    /// Whether the player can now take the next step towards a new slot without watching a video: pay for its construction, finish a
    /// construction that is almost complete, or collect the completed slot.
    /// </summary>
    public bool IsDue => CurrentState switch
    {
        SlotConstructionState.NewSlotAvailable => IsAffordable,
        SlotConstructionState.SlotConstructionInProgress => IsSkippableForFree,
        SlotConstructionState.SlotConstructionCompleted => true,
        _ => false,
    };

    /// <summary>Returns whether the player can press a button for the next step of the construction, and which one.</summary>
    public bool TryGetButtonTransform([NotNullWhen(true)] out SceneObject? button)
    {
        button = CurrentState switch
        {
            _ when !CanvasGroup.Interactable => null,
            SlotConstructionState.NewSlotAvailable => ButtonStartConstruction.Object,
            SlotConstructionState.SlotConstructionInProgress => ButtonSpeedUp.Button.Object,
            SlotConstructionState.SlotConstructionCompleted => ButtonFinishConstruction.Object,
            _ => null,
        };
        return button != null;
    }

    void OnTimerStateChanged(TimerState state) => RefreshState();

    void OnPlayerLevelChanged(int level, IReadOnlyDictionary<string, double> rewards) => RefreshState();

    void RefreshState()
    {
        if (Timer.TimerParam is { } number && number != NumberOfNextSlot)
        {
            Timer.RemoveExpiredTimer(); // the timer belongs to a slot that is already built: the game ended before the timer was removed
            return;
        }
        var level = NextSlotPlaceholder.Config.GetSlotConstructionLevel(CurrentSlotLevel);
        CurrentState = SlotConstructionState.DetermineCurrentState(GameMode!, level);
        StateLocked.Active = CurrentState == SlotConstructionState.HasAllCurrentlyAvailableSlots;
        StateAvailable.Active = CurrentState == SlotConstructionState.NewSlotAvailable;
        StateConstructionInProgress.Active = CurrentState == SlotConstructionState.SlotConstructionInProgress;
        StateCompleted.Active = CurrentState == SlotConstructionState.SlotConstructionCompleted;
        ShowLevel(new(GameMode!.Definition.PrimaryCurrency, level.Cost), level.ConstructionDurationSeconds);
        ShowRemainingTime(Timer.GetRemainingTimeInSeconds());
    }

    void ShowLevel(CurrencyAmount price, float duration)
    {
        (_currentPrice, _currentDuration) = (price, duration);
        DurationLabel.Text = duration > 0 ? DateTimeHelper.TimeToStringRelevantValues(duration) : "";
        if (price.Value > 0) PriceDisplay.SetCurrency(price);
        else PriceDisplay.SetPriceToFree();
        ShowAffordability(HasEnough());
    }

    bool HasEnough() => _currentPrice.Value <= 0 || Currency.Instance!.HasEnoughCurrency(_currentPrice);

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 position)
    {
        if (id == _currentPrice.ID && HasEnough() != IsAffordable) ShowAffordability(!IsAffordable);
    }

    void ShowAffordability(bool isAffordable)
    {
        IsAffordable = isAffordable;
        (isAffordable ? AffordableState : UnaffordableState).Apply();
    }

    /// <summary>
    /// Updates the button that starts a video to shorten the construction. The text is only written if it changes, because this method is
    /// called several times a second.
    /// </summary>
    void ShowRemainingTime(double seconds)
    {
        ButtonSpeedUp.IsBypassed = IsSkippableForFree = seconds <= FreeSkipSeconds;
        VideoIcon.Active = !IsSkippableForFree;
        bool isEnoughToFinish = seconds <= TimeSkipPerAd + 1;
        if (isEnoughToFinish == RemoveTimeLabelLocalize.Enabled) return;
        RemoveTimeLabelLocalize.Enabled = isEnoughToFinish;
        if (!isEnoughToFinish) RemoveTimeLabel.Text = "-" + DateTimeHelper.TimeToStringRelevantValues(TimeSkipPerAd);
    }

    void StartConstruction()
    {
        if (GameMode == null || !IsAffordable) return;
        if (_currentPrice.Value > 0) Currency.Instance!.SpendCurrency(_currentPrice);
        Sound.Play(GameMode.GameModeSkin.SoundModel.StartConstruction);
        Timer.StartTimer(_currentDuration, NumberOfNextSlot);
    }

    /// <summary>
    /// Shortens the construction of the next slot. Uses <c>GameMode.Current</c>, because the property <c>GameMode</c> is null while the
    /// board is hidden.
    /// </summary>
    void SpeedUp()
    {
        GameMode.Current!.SlotManager.SlotConstructionTimer.RemoveTime(TimeSkipPerAd);
        if (ButtonSpeedUp.IsBypassed && AutoFinishOnSkip) FinishConstruction();
    }

    /// <summary>
    /// Adds the new slot, and then removes the construction timer. If the game ends in between, the remaining timer does no harm.
    /// </summary>
    void FinishConstruction()
    {
        if (GameMode == null) return;
        GameMode.SlotManager.AddSlotController(save: true);
        Timer.RemoveExpiredTimer();
        RefreshState();
    }
}
