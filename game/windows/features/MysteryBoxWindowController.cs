namespace Game;

/// <summary>The row of small boxes, and the big one above them. All that counts is in the save; the window shows it.</summary>
public sealed class MysteryBoxWindowController : FeatureWindowController
{
    /// <summary>Parameters of the big box's animator: the keys that have come, whether they are enough, and what happens to it.</summary>
    public const string PuzzleCount = "PuzzleCount", Claimable = "Claimable", Open = "Open", Reset = "Reset", SkipAnimation = "SkipAnimation";

    const float KeySeconds = 3.66f, OpeningSeconds = 1.25f;

    /// <summary>What the big box holds must not be seen before it is open.</summary>
    bool _isHoldingBack;

    public required Button CloseButton { get; init; }

    /// <summary>Stands in the place of the row while the big box can be opened.</summary>
    public required SceneObject ClaimOverlay { get; init; }
    public required SceneObject IntermediateBoxesParent { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>Opens the first box, which a lesson pays for.</summary>
    public required Button FirstTimeButton { get; init; }
    public required Animator MysteryBoxAnimator { get; init; }
    public required Label PuzzleCountDisplay { get; init; }
    public required IReadOnlyList<MysteryBoxKeyButtonController> MysteryBoxKeysButtonsControllers { get; init; }

    static MysteryBoxManager Boxes => AGame.Service<MysteryBoxManager>()!;
    static AppDataSO Progress => SaveData.AppData;

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += () => CloseWindow();
        ClaimButton.Clicked += ClaimMysteryBox;
        FirstTimeButton.Clicked += FirstTimeOpen;
        foreach (var box in MysteryBoxKeysButtonsControllers) box.VideoButton.SignalVideoWatched.AddListener(() => OnBoxOpened(watchedAd: true));
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        MysteryBoxAnimator.Trigger(SkipAnimation);
        ShowAll();
    }

    protected override void OnWindowClosing()
    {
        base.OnWindowClosing();
        LetGo();
    }

    void ShowAll()
    {
        SetIntermediateBoxesShown(true);
        LockAllLocks();
    }

    /// <summary>For clips of the window, too.</summary>
    public void SetIntermediateBoxesShown(bool shown) => IntermediateBoxesParent.Active = shown;

    /// <summary>Shows keys and boxes as they are by now.</summary>
    public void LockAllLocks()
    {
        UpdateShownPuzzlePieceCount();
        UpdateWindow();
    }

    void UpdateShownPuzzlePieceCount()
    {
        int keys = Progress.CurrentAmountOfMysteryBoxKeys;
        PuzzleCountDisplay.Text = $"{keys}/{Boxes.GetRequiredAmountOfKeys}";
        MysteryBoxAnimator.Set(PuzzleCount, Math.Min(keys, MysteryBoxSystemRewardsObject.MaxKeys));
    }

    void UpdateWindow()
    {
        bool isClaimable = Progress.CurrentAmountOfMysteryBoxKeys >= Boxes.GetRequiredAmountOfKeys;
        MysteryBoxAnimator.Set(Claimable, isClaimable);
        ClaimOverlay.Active = isClaimable;
        if (isClaimable) SetIntermediateBoxesShown(false);

        var next = Boxes.GetNextReward();
        int nextIndex = Progress.SubMysteryBoxIndexToOpenNext;
        foreach (var (i, box) in MysteryBoxKeysButtonsControllers.Index())
        {
            if (i < nextIndex) box.UpdateButton(Progress.LatestRecordedMysteryRewards[i], MysteryBoxButtonState.Collected);
            else if (i == nextIndex) box.UpdateButton(next, MysteryBoxButtonState.Available);
            else box.UpdateButton(null, MysteryBoxButtonState.Locked);
        }
    }

    /// <summary>Opens the next box without a video.</summary>
    public void FirstTimeOpen() => OnBoxOpened(watchedAd: null);

    void OnBoxOpened(bool? watchedAd)
    {
        var reward = Boxes.ClaimVideoBoxReward(watchedAd);
        if (Progress.SubMysteryBoxIndexToOpenNext > 0)
        {
            UpdateWindow();
            return;
        }
        MysteryBoxKeysButtonsControllers[^1].UpdateButton(reward, MysteryBoxButtonState.Collected);
        WaitUntilRewardsShown(() =>
        {
            UpdateShownPuzzlePieceCount();
            this.InvokeAfterTime(UpdateWindow, KeySeconds);
        });
    }

    void ClaimMysteryBox()
    {
        _isHoldingBack = SuspendCurrencyFlyIns = true;
        NotificationQueueManager.Suppress();
        Boxes.ClaimMysteryBox();
        MysteryBoxAnimator.Trigger(Open);
        LockAllLocks();
        this.InvokeAfterTime(() =>
        {
            LetGo();
            WaitUntilRewardsShown(() =>
            {
                MysteryBoxAnimator.Trigger(Reset);
                ShowAll();
            });
        }, OpeningSeconds);
    }

    void LetGo()
    {
        if (!_isHoldingBack) return;
        _isHoldingBack = SuspendCurrencyFlyIns = false;
        NotificationQueueManager.ResumeSuppression();
    }

    void WaitUntilRewardsShown(Action action) => this.InvokeWhen(static () => !NotificationQueueManager.DisplayingNotification, action);
}
