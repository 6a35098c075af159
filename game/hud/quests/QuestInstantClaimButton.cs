using System.Globalization;

namespace Game;

/// <summary>
/// Lets the player watch a video to claim the best completed quest with a multiplied reward, without opening the quests window.
/// </summary>
public sealed class QuestInstantClaimButton : AQuestboardFollower
{
    Quest? _linkedQuest;
    bool _isVideoInProgress;

    /// <summary>Hides the button for claiming a quest while there is no quest that it can claim.</summary>
    public required CanvasGroup CanvasGroup { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }
    public required Label NumUnclaimedQuestsDisplay { get; init; }

    /// <summary>
    /// A hint that is shown together with the button for claiming a quest, unless a more important hint is visible; null for no hint.
    /// </summary>
    public MutuallyExclusiveSceneObject? AlertHint { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        VideoButton.SignalVideoStarted.AddListener(OnVideoStarted);
        VideoButton.SignalVideoCanceled.AddListener(OnVideoCanceled);
        VideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
    }

    /// <summary>
    /// Selects the completed quest with the best reward that can be multiplied. Does nothing during a video, so that the promised reward
    /// stays the same.
    /// </summary>
    protected override void UpdateState()
    {
        if (_isVideoInProgress) return;
        var claimable = ActiveQuests.Where(static quest => quest.IsClaimable && quest.Definition.AllowMultiplyReward).ToList();
        _linkedQuest = claimable.MaxBy(static quest =>
        {
            var reward = quest.GetCompletionReward();
            return (reward.ID == CurrencyID.Diamonds, reward.Value);
        });
        CanvasGroup.SetVisible(_linkedQuest != null);
        AlertHint.OrNull()?.TrySetActive(_linkedQuest != null);
        if (_linkedQuest == null) return;
        NumUnclaimedQuestsDisplay.Text = claimable.Count.ToString(CultureInfo.InvariantCulture);
        RewardDisplay.SetCurrency(Quest.VideoMultiplier * _linkedQuest.GetCompletionReward());
    }

    protected override void OnGameModeWillUnlink()
    {
        base.OnGameModeWillUnlink();
        AlertHint.OrNull()?.TrySetActive(false);
    }

    void OnVideoStarted() => _isVideoInProgress = true;

    void OnVideoCanceled()
    {
        _isVideoInProgress = false;
        UpdateState();
    }

    void OnVideoWatched()
    {
        _isVideoInProgress = false;
        if (_linkedQuest is { IsClaimable: true } quest)
        {
            var reward = Quest.VideoMultiplier * quest.GetCompletionReward();
            quest.Claim(Quest.VideoMultiplier, "instantQuestClaim");
            UnitorGame.EventAggregator?.Trigger(new EventRewardCurrencyReceived(reward, SpriteSize.RewardMinor));
        }
        UpdateState();
    }
}
