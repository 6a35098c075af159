namespace Game;

/// <summary>
/// Shows the row of small mystery boxes, and the big box above them. The player's progress is stored in the save file, not in this window.
/// </summary>
public sealed class MysteryBoxWindowController : FeatureWindowController
{
    /// <summary>
    /// The parameters of the animator of the big mystery box. <c>PuzzleCount</c> is the number of keys that the player has collected.
    /// </summary>
    public const string PuzzleCount = "PuzzleCount", Claimable = "Claimable", Open = "Open", Reset = "Reset", SkipAnimation = "SkipAnimation";

    const float KeySeconds = 3.66f, OpeningSeconds = 1.25f;

    /// <summary>
    /// Whether reward pop-ups and flying currency have to wait, because they would reveal the content of the closed big mystery box.
    /// </summary>
    bool _delaysRewards;

    public required Button CloseButton { get; init; }

    /// <summary>Visible instead of the row of small mystery boxes while the big one can be opened.</summary>
    public required SceneObject ClaimOverlay { get; init; }
    public required SceneObject IntermediateBoxesParent { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>Opens the first small mystery box without a video, during the tutorial.</summary>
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
        StopRoutines(); // otherwise, a late reset of the big box could end the animation of the next one
        ReleaseRewards();
    }

    void ShowAll()
    {
        SetIntermediateBoxesShown(true);
        LockAllLocks();
    }

    public void SetIntermediateBoxesShown(bool shown) => IntermediateBoxesParent.Active = shown;

    /// <summary>
    /// Updates the displayed number of keys, and shows each mystery box as collected, available or locked, according to the player's
    /// progress.
    /// </summary>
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

    /// <summary>Opens the next small mystery box without a video.</summary>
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
        _delaysRewards = SuspendCurrencyFlyIns = true;
        NotificationQueueManager.Suppress();
        Boxes.ClaimMysteryBox();
        MysteryBoxAnimator.Trigger(Open);
        LockAllLocks();
        this.InvokeAfterTime(() =>
        {
            ReleaseRewards();
            WaitUntilRewardsShown(() =>
            {
                MysteryBoxAnimator.Trigger(Reset);
                ShowAll();
            });
        }, OpeningSeconds);
    }

    void ReleaseRewards()
    {
        if (!_delaysRewards) return;
        _delaysRewards = SuspendCurrencyFlyIns = false;
        NotificationQueueManager.ResumeSuppression();
    }

    void WaitUntilRewardsShown(Action action) => this.InvokeWhen(static () => !NotificationQueueManager.DisplayingNotification, action);
}
