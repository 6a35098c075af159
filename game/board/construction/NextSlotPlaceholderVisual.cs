using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>The next place of the board: a barrier until the player's level allows it, then a building site that he pays, and collects.</summary>
public sealed class NextSlotPlaceholderVisual : AAutoGameModeBehaviour, ISpecialSlot
{
    /// <summary>With so little left nobody has to watch a video.</summary>
    public const float FreeSkipSeconds = 30;

    const float FadeSeconds = 2;

    static readonly RemoteFlag AutoFinishOnSkip = new("slot_construction_auto_finish_on_skip", false);

    CurrencyAmount _currentPrice;
    float _currentDuration;

    public required ANextSlotPlaceholderActivationStrategy ActivationStrategy { get; init; }
    public required CanvasGroup CanvasGroup { get; init; }

    // One of them is shown.
    public required SceneObject StateLocked { get; init; }
    public required SceneObject StateAvailable { get; init; }
    public required SceneObject StateConstructionInProgress { get; init; }
    public required SceneObject StateCompleted { get; init; }

    /// <summary>The player level that allows the next place.</summary>
    public required Label UnlockLevel { get; init; }
    public required Button ButtonStartConstruction { get; init; }
    public required VideoButton ButtonSpeedUp { get; init; }
    public required Button ButtonFinishConstruction { get; init; }
    public required Label DurationLabel { get; init; }
    public required CurrencyDisplay PriceDisplay { get; init; }
    public required StatePresetBehaviour AffordableState { get; init; }
    public required StatePresetBehaviour UnaffordableState { get; init; }

    /// <summary>What a video takes off, or in its place a text when that is all there is.</summary>
    public required Label RemoveTimeLabel { get; init; }
    public required Localize RemoveTimeLabelLocalize { get; init; }
    public required SceneObject VideoIcon { get; init; }

    public SlotConstructionState CurrentState { get; private set; }
    public bool IsAffordable { get; private set; }
    public bool IsSkippableForFree { get; private set; }
    public int Priority => -100;

    /// <summary>How many places the player has built. -1 while no mode is played.</summary>
    public int CurrentSlotLevel => GameMode == null ? -1 : GameMode.SlotManager.Slots.Count - GameMode.Economy.StartingMergeSlots;

    /// <summary>The seconds that a video takes off.</summary>
    public static float TimeSkipPerAd => NextSlotPlaceholder.Config.SkipSecPerAd;
    GameModeTimerController Timer => GameMode!.SlotManager.SlotConstructionTimer;

    /// <summary>Saved with the timer: what was paid for one place brings no other.</summary>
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

    /// <param name="unlockLevel">The player level that allows this place.</param>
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

    /// <summary>The player can pay or collect it now, and need not watch a video for that.</summary>
    public bool IsDue => CurrentState switch
    {
        SlotConstructionState.NewSlotAvailable => IsAffordable,
        SlotConstructionState.SlotConstructionInProgress => IsSkippableForFree,
        SlotConstructionState.SlotConstructionCompleted => true,
        _ => false,
    };

    /// <summary>The control with which it goes on.</summary>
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
            Timer.RemoveExpiredTimer(); // the game was killed when that place stood already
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

    /// <summary>Writes only what changes: it is told several times a second.</summary>
    void ShowRemainingTime(double seconds)
    {
        ButtonSpeedUp.IsBypassed = IsSkippableForFree = seconds <= FreeSkipSeconds;
        VideoIcon.Active = !IsSkippableForFree;
        bool isAllThereIs = seconds <= TimeSkipPerAd + 1;
        if (isAllThereIs == RemoveTimeLabelLocalize.Enabled) return;
        RemoveTimeLabelLocalize.Enabled = isAllThereIs;
        if (!isAllThereIs) RemoveTimeLabel.Text = "-" + DateTimeHelper.TimeToStringRelevantValues(TimeSkipPerAd);
    }

    void StartConstruction()
    {
        if (GameMode == null || !IsAffordable) return;
        if (_currentPrice.Value > 0) Currency.Instance!.SpendCurrency(_currentPrice);
        Sound.Play(GameMode.GameModeSkin.SoundModel.StartConstruction);
        Timer.StartTimer(_currentDuration, NumberOfNextSlot);
    }

    /// <summary>A video may end while it still hides the board.</summary>
    void SpeedUp()
    {
        GameMode.Current!.SlotManager.SlotConstructionTimer.RemoveTime(TimeSkipPerAd);
        if (ButtonSpeedUp.IsBypassed && AutoFinishOnSkip) FinishConstruction();
    }

    /// <summary>The place comes first: between the two a timer for it does no harm.</summary>
    void FinishConstruction()
    {
        if (GameMode == null) return;
        GameMode.SlotManager.AddSlotController(save: true);
        Timer.RemoveExpiredTimer();
        RefreshState();
    }
}
