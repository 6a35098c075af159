using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>
/// A wheel that turns for a video while there are free spins, and for diamonds at any time. The prize is the player's before it turns;
/// all that tells of it waits until it stands still, or until the window closes.
/// </summary>
public sealed class LuckyWheelWindowController : FeatureWindowController
{
    const int Cost = 5, ConfettiPieces = 30;

    /// <summary>The segments begin at the bottom, and the pointer is at the top.</summary>
    const float HalfTurn = 180;

    /// <summary>How far from the middle of a segment it may stop, as a share of the way to its edge.</summary>
    const float Spread = 0.35f;

    /// <summary>So long nothing lies over the prize that was won.</summary>
    const float SecondsToShine = 0.7f;

    readonly List<WeightedRewardInstance> _rewardPool = [];
    readonly List<LuckyWheelSegment> _segments = [];
    float _angle, _head; // in degrees: how far it has turned, and the pointer
    int? _secondsLeft;
    bool _spinning;
    Routine? _spin;

    /// <summary>One segment for each, in this order.</summary>
    public required WeightedRewardPool RewardPool { get; init; }

    /// <summary>Looks have colours for them. Without those the others are taken, in turn as well.</summary>
    public IReadOnlyList<GameModeColorID> SegmentColorIds { get; init; } = [];
    public required IReadOnlyList<Color> FallbackSegmentColors { get; init; }
    public required Template<LuckyWheelSegment> SegmentTemplate { get; init; }
    public required Template StickTemplate { get; init; }
    public required SceneObject SegmentParent { get; init; }
    public required SceneObject SticksParent { get; init; }

    /// <summary>Holds all that turns.</summary>
    public required SceneObject WheelSpinner { get; init; }

    /// <summary>The pointer. Each stick pushes it aside.</summary>
    public required SceneObject WheelHead { get; init; }

    /// <summary>How far, in degrees, from the middle of one segment to that of the next.</summary>
    public required Curve BumpCurve { get; init; }
    public float MaxFallDownAngleDeltaPerSecond { get; init; } = 90;

    /// <summary>One of them for each spin.</summary>
    public required IReadOnlyList<Ease> RotationsCurves { get; init; }
    public float WheelSpinningDuration { get; init; } = 5;

    /// <summary>Whole turns, in degrees: it begins where it stopped.</summary>
    public IReadOnlyList<float> Rotations { get; init; } = [1080, 1440, 1800];

    public required VideoButton FreeSpinButton { get; init; }
    public required PurchaseWithDiamondsButton BuySpin { get; init; }
    public required SceneObject CloseButton { get; init; }
    public required Label FreeSpinText { get; init; }
    public required NumberAlertHintDisplay FreeSpinBadge { get; init; }

    /// <summary>Only there while a free spin is on its way. The hint has its time otherwise.</summary>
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
        Turn(0);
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

    /// <summary>Other prizes of the same kinds.</summary>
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

    /// <summary>The diamonds are paid already.</summary>
    public void TrySpinTheWheelPaid()
    {
        if (_spinning) Refuse();
        else GiveRewardAndAnimateWheel(adWatched: false, BuySpin.DiamondCost);
    }

    void GiveRewardAndAnimateWheel(bool adWatched, double gemsSpent)
    {
        if (_spin is { IsDone: false }) // the last winner still glows
        {
            _spin.Stop();
            InitiateWheel();
        }
        var prize = ChooseReward();
        if (State == WindowState.Opened) BeginSpin(_rewardPool.IndexOf(prize)); // it may have closed during the video
        prize.Reward.TryClaim(showPopUp: true);
        UnitorGame.EventAggregator?.Trigger(new EventLuckyWheelSpin(adWatched, gemsSpent, prize.Reward));
    }

    /// <summary>The first spin of all wins the jackpot.</summary>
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
        float start = _angle, stop = 180 - winner * OneSegmentAngle - GetRandomBonusOffset();
        float way = Angles.Wrap(stop - start) + Rotations.SelectRandom();
        var curve = RotationsCurves.SelectRandom()!;
        int lastTicked = -1;
        for (float time = 0; time < WheelSpinningDuration;)
        {
            yield return null;
            time += Run.Clock.Delta;
            _angle = start + way * curve(Math.Min(time / WheelSpinningDuration, 1));
            Turn(Run.Clock.Delta);
            Tick(ref lastTicked);
        }
        _angle = Angles.Wrap(_angle);
        foreach (var confetti in Confetti) confetti.Emit(ConfettiPieces);
        _segments[winner].PlayWinGlowAnim();
        yield return Wait.Seconds(SecondsToShine);
        EndSpin();
        yield return Wait.Seconds(LuckyWheelSegment.GlowSeconds - SecondsToShine);
        InitiateWheel();
    }

    int GetRandomBonusOffset()
    {
        int most = (int)(OneSegmentAngle / 2 * Spread);
        return most == 0 ? 0 : RandomHelper.GlobalRng.NextInt(-most, most);
    }

    /// <summary>Between two sticks the pointer falls back.</summary>
    void Turn(float seconds)
    {
        WheelSpinner.LocalAngles = new(0, 0, _angle + OneSegmentAngle / 2);
        float bump = BumpCurve.At(Angles.Wrap((_angle + HalfTurn) * _segments.Count) / 360);
        _head = Math.Min(bump, Math.Min(0, _head + MaxFallDownAngleDeltaPerSecond * seconds));
        WheelHead.LocalAngles = new(0, 0, _head);
    }

    /// <summary>Once for each stick, just before the pointer.</summary>
    void Tick(ref int last)
    {
        const float near = 0.85f;
        float segments = (_angle + HalfTurn) / OneSegmentAngle + 0.5f;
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
