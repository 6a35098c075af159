using System.Globalization;

namespace Game;

/// <summary>The entry of one quest in the quest window, with its progress, reward and buttons.</summary>
public sealed class QuestEntryDisplay : BaseTaskEntryDisplay
{
    public Quest? LinkedQuest { get; private set; }
    public required Button RedirectButton { get; init; }
    public required Button WatchAdButton { get; init; }

    /// <summary>
    /// Shown for quests without a redirect button or video button. A click shows a message that the quest is not completed yet.
    /// </summary>
    public required Button FakeClaimButton { get; init; }
    public required Button CancelButton { get; init; }
    public required ConfirmationWindowSetup CancelConfirmation { get; init; }
    public required SceneObject NewRibbon { get; init; }
    public required MultiplyRewardPreset MultiplyReward { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        FakeClaimButton.Clicked += OnFakeClaimClicked;
        RedirectButton.Clicked += OnRedirectClicked;
        CancelButton.Clicked += OnCancelClicked;
    }

    public override void OnDespawned()
    {
        base.OnDespawned();
        LinkQuest(null);
    }

    void LinkQuest(Quest? quest)
    {
        LinkedQuest?.SignalStateChanged.RemoveListener(UpdateProgress);
        LinkedQuest = quest;
        quest?.SignalStateChanged.AddListener(UpdateProgress);
    }

    public void DisplayQuest(Quest quest)
    {
        LinkQuest(quest);
        var definition = quest.Definition;
        TitleLocalize.Term = definition.TitleTerm.Term;
        DescParams.Set("PARAM1", definition.RequiredCount.ToString(CultureInfo.InvariantCulture));
        DescLocalize.Term = definition.DescTerm.Term;
        RedirectButton.Object.Active = definition.HasRedirect;
        WatchAdButton.Object.Active = definition.HasWatchAdButton;
        FakeClaimButton.Object.Active = !definition.HasRedirect && !definition.HasWatchAdButton;
        UpdateProgress();
    }

    /// <summary>Shows the progress of the quest, and records that the player has seen the quest.</summary>
    void UpdateProgress()
    {
        var quest = LinkedQuest!;
        UpdateProgressBar(
            quest.CurrentCount.ToString(CultureInfo.InvariantCulture), quest.RequiredCount.ToString(CultureInfo.InvariantCulture),
            quest.CurrentProgress);
        RewardDisplay.SetCurrency(quest.GetCompletionReward());
        ClaimableState.State = quest.IsClaimable;
        NewRibbon.Active = quest.State.IsNew;
        (quest.State.IsNew, quest.State.Seen) = (false, true);
    }

    protected override void OnClaimClicked()
    {
        const string source = "questWindow";
        var quest = LinkedQuest!;
        var picture = RewardDisplay.CurrencyImage!.Object.Position;
        if (!quest.Definition.AllowMultiplyReward) quest.Claim(1, source, picture);
        else
        {
            (MultiplyReward with { Multiplier = Quest.VideoMultiplier })
                .Offer(quest.GetCompletionReward(), times => quest.Claim(times, source, picture));
        }
    }

    void OnFakeClaimClicked() =>
        HintMessagesManager.SpawnMessage(HintMessagesManager.QuestNotFinishedTerm, HintMessagesManager.ColorNegative, FakeClaimButton.Object);

    void OnRedirectClicked() => LinkedQuest!.Definition.Redirect();

    /// <summary>Asks whether to cancel the quest. If the quest is completed before the player answers, it is not cancelled.</summary>
    void OnCancelClicked()
    {
        var quest = LinkedQuest!;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Confirmation, CancelConfirmation, closed =>
        {
            if (closed.Result is true && !quest.IsClaimable) quest.Cancel(QuestCancelSourceType.User);
        });
    }
}
