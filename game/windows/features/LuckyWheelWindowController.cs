using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>
/// A wheel of prizes that the player can spin for a video, a few times a day, or for diamonds. The prize is paid when the spin begins, but
/// is not announced until the wheel has stopped or the window closes.
/// </summary>
public sealed class LuckyWheelWindowController : FeatureWindowController
{
    const int Cost = 5, ConfettiPieces = 30;

    /// <summary>
    /// The angle in degrees between the first segment, which is at the bottom of the unturned wheel, and the pointer at the top.
    /// </summary>
    const float HalfTurn = 180;

    /// <summary>How far from the middle of a segment the wheel may stop, as a fraction of the distance to the segment's edge.</summary>
    const float MaxOffset = 0.35f;

    /// <summary>The seconds after the wheel has stopped in which no pop-up may cover the prize.</summary>
    const float SecondsBeforePopUps = 0.7f;

    readonly List<WeightedRewardInstance> _rewardPool = [];
    readonly List<LuckyWheelSegment> _segments = [];
    float _wheelAngle, _pointerAngle; // in degrees
    int? _secondsLeft;
    bool _spinning;
    Routine? _spin;

    /// <summary>The possible prizes. The wheel has one segment for each, in this order.</summary>
    public required WeightedRewardPool RewardPool { get; init; }

    /// <summary>
    /// The colours of the wheel's segments, used in turn. A colour that the current skin does not define is replaced by one of the fallback
    /// colours.
    /// </summary>
    public IReadOnlyList<GameModeColorID> SegmentColorIds { get; init; } = [];
    public required IReadOnlyList<Color> FallbackSegmentColors { get; init; }
    public required Template<LuckyWheelSegment> SegmentTemplate { get; init; }
    public required Template StickTemplate { get; init; }
    public required SceneObject SegmentParent { get; init; }
    public required SceneObject SticksParent { get; init; }

    /// <summary>Contains everything that turns with the wheel.</summary>
    public required SceneObject WheelSpinner { get; init; }

    /// <summary>The pointer at the top of the wheel. Each stick between two segments pushes it aside.</summary>
    public required SceneObject WheelHead { get; init; }

    /// <summary>
    /// The angle to which the turning wheel pushes its pointer, in degrees. The curve starts in the middle of a segment and ends in the
    /// middle of the next one.
    /// </summary>
    public required Curve BumpCurve { get; init; }
    public float MaxFallDownAngleDeltaPerSecond { get; init; } = 90;

    /// <summary>The easings of the wheel's rotation. Each spin uses a random one.</summary>
    public required IReadOnlyList<Ease> RotationsCurves { get; init; }
    public float WheelSpinningDuration { get; init; } = 5;

    /// <summary>
    /// The extra turns before the wheel stops at the prize, in degrees. Each spin uses one of these values at random. Only whole turns are
    /// allowed, because the wheel would otherwise stop at another prize.
    /// </summary>
    public IReadOnlyList<float> Rotations { get; init; } = [1080, 1440, 1800];

    public required VideoButton FreeSpinButton { get; init; }
    public required PurchaseWithDiamondsButton BuySpin { get; init; }
    public required SceneObject CloseButton { get; init; }
    public required Label FreeSpinText { get; init; }
    public required NumberAlertHintDisplay FreeSpinBadge { get; init; }

    /// <summary>
    /// The time until the player gets another spin for a video. While no further spin is expected, <see cref="SpinHintText"/> is shown
    /// instead.
    /// </summary>
    public required Label TimeUntilNextFreeTicket { get; init; }
    public required SceneObject SpinHintText { get; init; }
    public required IReadOnlyList<Particles> Confetti { get; init; }

    static RegeneratingCurrency FreeSpins => LuckyWheel.AdsPerDay;

    float OneSegmentAngle => 360f / _segments.Count;

    protected override void OnCreated()
    {
        base.OnCreated();
        int count = RewardPool.Rewards.Length;
        for (int i = 0; i < count; i++)
        {
            var segment = SegmentTemplate.Copy(SegmentParent);
            segment.Initialize(i, count, GetSegmentColor(i));
            _segments.Add(segment);
            StickTemplate.CopyObject(SticksParent).LocalAngles = segment.Object.LocalAngles + new Vector3(0, 0, HalfTurn);
        }
        UpdateRotation(0);
        BuySpin.DiamondCost = Cost;
        FreeSpinButton.SignalVideoWatched.AddListener(TrySpinTheWheelAd);
        BuySpin.SignalOnPurchaseSuccess.AddListener(TrySpinTheWheelPaid);
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Subscribe(FreeSpins.SignalOnValueChanged, UpdateFreeButton);
        UpdateFreeButton();
        for (int i = 0; i < _segments.Count; i++) _segments[i].SegmentImage.Color = GetSegmentColor(i);
        InitiateWheel();
    }

    public Color GetSegmentColor(int index) =>
        SegmentColorIds.Count > 0 && GameMode.Current is { } mode
        && mode.GameModeSkin.Elements.TryGet(SegmentColorIds[index % SegmentColorIds.Count], out var color)
            ? color
            : FallbackSegmentColors[index % FallbackSegmentColors.Count];

    protected override void OnWindowClosing()
    {
        base.OnWindowClosing();
        EndSpin();
    }

    protected override void OnFrame()
    {
        if (State is WindowState.Opening or WindowState.Opened) UpdateTimeToFreeTicket();
    }

    /// <summary>Creates a new prize for each segment, as defined in <see cref="RewardPool"/>.</summary>
    public void InitiateWheel()
    {
        _rewardPool.Clear();
        foreach (var (segment, entry) in _segments.Zip(RewardPool.Rewards))
        {
            var prize = entry.GenerateInstance();
            segment.DisplayReward(prize.Reward);
            _rewardPool.Add(prize);
        }
    }

    public void UpdateFreeButton()
    {
        FreeSpinText.Text = string.Create(CultureInfo.InvariantCulture, $"{FreeSpins.CurrentValue}/{FreeSpins.RegenMax}");
        FreeSpinBadge.SetAlertNumber((int)FreeSpins.CurrentValue);
        if (_spinning || FreeSpins.CurrentValue < 1) FreeSpinButton.SuppressWithMessage(HintMessagesManager.TryAgainLaterTerm);
        else FreeSpinButton.ResetSuppression();
    }

    public void UpdateTimeToFreeTicket()
    {
        int? seconds = (int?)FreeSpins.GetTimeToNextRecharge()?.Duration().TotalSeconds;
        if (seconds == _secondsLeft) return;
        _secondsLeft = seconds;
        (TimeUntilNextFreeTicket.Object.Active, SpinHintText.Active) = (seconds != null, seconds == null);
        if (seconds != null) TimeUntilNextFreeTicket.Text = DateTimeHelper.TimeToStringHighest2(seconds.Value);
    }

    public void TrySpinTheWheelAd()
    {
        if (_spinning || FreeSpins.CurrentValue < 1)
        {
            Refuse();
            return;
        }
        FreeSpins.CurrentValue--;
        GiveRewardAndAnimateWheel(adWatched: true, gemsSpent: 0);
    }

    void Refuse() =>
        HintMessagesManager.SpawnMessage(HintMessagesManager.TryAgainLaterTerm, HintMessagesManager.ColorNegative, FreeSpinButton.Object);

    /// <summary>Spins the lucky wheel. To be called after the player has paid the diamonds for the spin.</summary>
    public void TrySpinTheWheelPaid()
    {
        if (_spinning) Refuse();
        else GiveRewardAndAnimateWheel(adWatched: false, BuySpin.DiamondCost);
    }

    void GiveRewardAndAnimateWheel(bool adWatched, double gemsSpent)
    {
        if (_spin is { IsDone: false }) // the previous prize still glows, so the wheel does not have its new prizes yet
        {
            _spin.Stop();
            InitiateWheel();
        }
        var prize = ChooseReward();
        if (State == WindowState.Opened) BeginSpin(_rewardPool.IndexOf(prize)); // the window may have closed during the video
        prize.Reward.TryClaim(showPopUp: true);
        UnitorGame.EventAggregator?.Trigger(new EventLuckyWheelSpin(adWatched, gemsSpent, prize.Reward));
    }

    /// <summary>Returns a random prize. The player's first spin in the main game mode wins the jackpot instead.</summary>
    public WeightedRewardInstance ChooseReward()
    {
        var mode = GameMode.Current!;
        if (mode.IsMainGameMode && !mode.Economy.LuckyGameIntroWon && _rewardPool.Find(static prize => prize.Reward.IsJackpot) is { } jackpot)
        {
            mode.Economy.SetLuckyGameIntroWon();
            return jackpot;
        }
        return RandomHelper.RandomWeightedItem(_rewardPool)!;
    }

    void BeginSpin(int winner)
    {
        _spinning = SuspendCurrencyFlyIns = true;
        NotificationQueueManager.Suppress();
        CloseButton.Active = false;
        BuySpin.DisableWithMessage(HintMessagesManager.TryAgainLaterTerm);
        UpdateFreeButton();
        _spin = StartRoutine(Spin(winner));
    }

    IEnumerator Spin(int winner)
    {
        float start = _wheelAngle, stop = HalfTurn - winner * OneSegmentAngle - GetRandomBonusOffset();
        float distance = Angles.Wrap(stop - start) + Rotations.SelectRandom();
        var curve = RotationsCurves.SelectRandom()!;
        int lastTicked = -1;
        for (float time = 0; time < WheelSpinningDuration;)
        {
            yield return null;
            time += Run.Clock.Delta;
            _wheelAngle = start + distance * curve(Math.Min(time / WheelSpinningDuration, 1));
            UpdateRotation(Run.Clock.Delta);
            Tick(ref lastTicked);
        }
        _wheelAngle = Angles.Wrap(_wheelAngle);
        foreach (var confetti in Confetti) confetti.Emit(ConfettiPieces);
        _segments[winner].PlayWinGlowAnim();
        yield return Wait.Seconds(SecondsBeforePopUps);
        EndSpin();
        yield return Wait.Seconds(LuckyWheelSegment.GlowSeconds - SecondsBeforePopUps);
        InitiateWheel();
    }

    int GetRandomBonusOffset()
    {
        int maxDegrees = (int)(OneSegmentAngle / 2 * MaxOffset);
        return maxDegrees == 0 ? 0 : RandomHelper.GlobalRng.NextInt(-maxDegrees, maxDegrees);
    }

    /// <summary>
    /// Rotates the wheel to its current angle. The sticks between the segments push the pointer aside. After each stick, the pointer falls
    /// back.
    /// </summary>
    void UpdateRotation(float seconds)
    {
        WheelSpinner.LocalAngles = new(0, 0, _wheelAngle + OneSegmentAngle / 2);
        float bump = BumpCurve.At(Angles.Wrap((_wheelAngle + HalfTurn) * _segments.Count) / 360);
        _pointerAngle = Math.Min(bump, Math.Min(0, _pointerAngle + MaxFallDownAngleDeltaPerSecond * seconds));
        WheelHead.LocalAngles = new(0, 0, _pointerAngle);
    }

    /// <summary>Plays a sound for each stick between two segments of the wheel, shortly before the stick reaches the pointer.</summary>
    void Tick(ref int last)
    {
        const float near = 0.85f;
        float segments = (_wheelAngle + HalfTurn) / OneSegmentAngle + 0.5f;
        int next = (int)MathF.Ceiling(segments);
        if (next == last || segments - MathF.Floor(segments) <= near) return;
        last = next;
        Sound.Play(GameMode.Current!.GameModeSkin.SoundModel.LuckyWheelBump);
    }

    void EndSpin()
    {
        if (!_spinning) return;
        _spinning = SuspendCurrencyFlyIns = false;
        UpdateFreeButton();
        BuySpin.ReEnable();
        CloseButton.Active = true;
        Sound.Play(GameMode.Current!.GameModeSkin.SoundModel.SuccessCelebration);
        NotificationQueueManager.ResumeSuppression();
        UnitorGame.EventAggregator?.Trigger(new EventLuckyWheelSpinFinished());
    }
}
