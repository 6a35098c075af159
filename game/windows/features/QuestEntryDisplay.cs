using System.Globalization;

namespace Game;

/// <summary>One quest in the window: how far it is, what it brings, and what the player can do about it.</summary>
public sealed class QuestEntryDisplay : ParentViewBehaviour, IPooled
{
    const float FoldSeconds = 0.35f;

    float _height;

    public Quest? LinkedQuest { get; private set; }

    /// <summary>Keeps its size in the entry, which grows and shrinks.</summary>
    public required SceneObject ContentWrapper { get; init; }

    /// <summary>Of everything that can be pressed.</summary>
    public required CanvasGroup Buttons { get; init; }
    public required Localize TitleLocalize { get; init; }
    public required Localize DescLocalize { get; init; }
    public required TermParameters DescParams { get; init; }
    public required Label ProgressText { get; init; }
    public required ABaseDeltaProgressBarView ProgressFill { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }

    /// <summary>On when the reward can be claimed.</summary>
    public required AToggleableBehaviour ClaimableState { get; init; }
    public required Button ClaimButton { get; init; }
    public required Button RedirectButton { get; init; }
    public required Button WatchAdButton { get; init; }

    /// <summary>Stands in the place of the others for a quest without them, and only says that it is not done.</summary>
    public required Button FakeClaimButton { get; init; }
    public required Button CancelButton { get; init; }
    public required ConfirmationWindowSetup CancelConfirmation { get; init; }
    public required SceneObject NewRibbon { get; init; }
    public required MultiplyRewardPreset MultiplyReward { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        _height = Object.SizeDelta.Y;
        ClaimButton.Clicked += OnClaimClicked;
        FakeClaimButton.Clicked += OnFakeClaimClicked;
        RedirectButton.Clicked += OnRedirectClicked;
        CancelButton.Clicked += OnCancelClicked;
    }

    public void OnDespawned()
    {
        LinkedQuest?.SignalStateChanged.RemoveListener(UpdateProgress);
        LinkedQuest = null;
        SetHeight(1);
        Buttons.Interactable = true;
    }

    public void DisplayQuest(Quest quest)
    {
        LinkedQuest = quest;
        quest.SignalStateChanged.AddListener(UpdateProgress);
        var definition = quest.Definition;
        TitleLocalize.Term = definition.TitleTerm.Term;
        DescParams.Set("PARAM1", definition.RequiredCount.ToString(CultureInfo.InvariantCulture));
        DescLocalize.Term = definition.DescTerm.Term;
        RedirectButton.Object.Active = definition.HasRedirect;
        WatchAdButton.Object.Active = definition.HasWatchAdButton;
        FakeClaimButton.Object.Active = !definition.HasRedirect && !definition.HasWatchAdButton;
        UpdateProgress();
    }

    /// <summary>The player sees it: it is not new any more.</summary>
    void UpdateProgress()
    {
        var quest = LinkedQuest!;
        ProgressText.Text = string.Create(CultureInfo.InvariantCulture, $"{quest.CurrentCount}/{quest.RequiredCount}");
        ProgressFill.SetMainFill(quest.CurrentProgress);
        RewardDisplay.SetCurrency(quest.GetCompletionReward());
        ClaimableState.State = quest.IsClaimable;
        NewRibbon.Active = quest.State.IsNew;
        (quest.State.IsNew, quest.State.Seen) = (false, true);
    }

    void OnClaimClicked()
    {
        const string source = "questWindow";
        var quest = LinkedQuest!;
        if (!quest.Definition.AllowMultiplyReward) quest.Claim(1, source);
        else (MultiplyReward with { Multiplier = Quest.VideoMultiplier }).Offer(quest.GetCompletionReward(), times => quest.Claim(times, source));
    }

    void OnFakeClaimClicked() =>
        HintMessagesManager.SpawnMessage(HintMessagesManager.QuestNotFinishedTerm, HintMessagesManager.ColorNegative, FakeClaimButton.Object);

    void OnRedirectClicked() => LinkedQuest!.Definition.Redirect();

    /// <summary>One that is done while the player still thinks it over stays.</summary>
    void OnCancelClicked()
    {
        var quest = LinkedQuest!;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Confirmation, CancelConfirmation, closed =>
        {
            if (closed.Result is true && !quest.IsClaimable) quest.Cancel(QuestCancelSourceType.User);
        });
    }

    public void Unfold()
    {
        SetHeight(0);
        Fold(1, Eases.OutBack, Eases.OutBack);
    }

    /// <summary>Nothing on it can be pressed any more.</summary>
    public void FoldUp(Action whenDone)
    {
        Buttons.Interactable = false;
        Fold(0, Eases.InOutCubic, Eases.InBack).OnComplete(whenDone);
    }

    Tween Fold(float share, Ease content, Ease place) => new TweenSequence()
        .Append(ContentWrapper.TweenScaleY(share, FoldSeconds).By(content))
        .Join(Object.TweenSize(Object.SizeDelta with { Y = share * _height }, FoldSeconds).By(place))
        .For(Object);

    /// <param name="share">Of its own.</param>
    void SetHeight(float share)
    {
        ContentWrapper.LocalScale = new(1, share, 1);
        Object.SizeDelta = Object.SizeDelta with { Y = share * _height };
    }
}
