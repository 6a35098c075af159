namespace Game;

/// <summary>Some events are a taste of a whole game: it is recommended at one unit, and from then on there is a button for it.</summary>
public sealed class EventFullGameCrossPromoController : AAutoGameModeBehaviour
{
    /// <summary>Stands below this component.</summary>
    public required Button FullGameButton { get; init; }
    public required Image EventIcon { get; init; }
    public int PromptToDownloadAfterDiscoveringUnitLvl { get; init; } = 5;

    /// <summary>None for an event without one, and for a player who has it.</summary>
    bool HasFullGame => GameMode is { IsMainGameMode: false } mode && CrossPromotionManager.FindWholeGame(mode.Definition.GameModePrefix) != null;

    protected override void OnCreated()
    {
        base.OnCreated();
        FullGameButton.Clicked += Recommend;
        FullGameButton.Object.Active = false;
    }

    protected override void OnGameModeLinked()
    {
        Subscribe(Event.Of<EventNewUnitLevelWindowClosed>(), OnNewUnitWindowClosed);
        Subscribe(Event.Of<EventOnFullGameDownloadPromptRejection>(), OnRejected);
        ShowButton(HasFullGame && GameMode!.Economy.CurrentLastUnitLevelDiscovered >= PromptToDownloadAfterDiscoveringUnitLvl);
    }

    protected override void OnGameModeWillUnlink()
    {
        ShowButton(false);
    }

    void OnNewUnitWindowClosed(EventNewUnitLevelWindowClosed e)
    {
        if (e.UnitLevel == PromptToDownloadAfterDiscoveringUnitLvl && HasFullGame) Recommend();
    }

    void OnRejected(EventOnFullGameDownloadPromptRejection e) => ShowButton(HasFullGame);

    void ShowButton(bool isShown)
    {
        FullGameButton.Object.Active = isShown;
        if (isShown) EventIcon.Sprite = GameMode!.GameModeSkin.IconSprite;
    }

    static void Recommend() => UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.DownloadEventFullGameVersion);
}

/// <summary>Leads to the whole game behind the event.</summary>
public sealed class DownloadEventFullGameVersionWindowController : WindowControllerExtended
{
    public required Button DownloadButton { get; init; }
    public required Button CloseButton { get; init; }
    public required Label GameTitleDisplay { get; init; }
    public required Image GameIcon { get; init; }

    static EventCrossPromotionResourcePackage? Title =>
        AGame.Service<CrossPromotionManager>()?.GetStoreListingResourcePackage(GameMode.Current!.Definition.GameModePrefix);

    protected override void OnCreated()
    {
        base.OnCreated();
        DownloadButton.Clicked += OnDownload;
        CloseButton.Clicked += OnClose;
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        GameTitleDisplay.IsLiteral = true;
        GameTitleDisplay.Text = Title?.AppName ?? "";
        GameIcon.Sprite = GameMode.Current!.GameModeSkin.IconSprite;
    }

    void OnDownload()
    {
        if (Title is not { } title) return;
        Publish(title, isCancel: false);
        bool isThere = title.HasFullVersionForCurrentPlatform;
        if (isThere)
        {
            CrossPromotionManager.OpenStore(title.GetStoreListingForCurrentPlatform(), "EventAd", CrossPromotionManager.OwnID + "_EventInProgress_CP");
            GameMode.Current!.SaveData.Economy.FullGameVersionDownloadRedirected = true;
        }
        CloseWindow(isThere);
    }

    public override void HandleBackKeyPress() => CloseButton.Press();

    void OnClose()
    {
        if (Title is { } title) Publish(title, isCancel: true);
        UnitorGame.EventAggregator?.Trigger(new EventOnFullGameDownloadPromptRejection());
        CloseWindow(false);
    }

    static void Publish(EventCrossPromotionResourcePackage title, bool isCancel) =>
        UnitorGame.EventAggregator?.Trigger(new EventCrossPromoResult("event_full_version_cross_promo", title.AppPackage, 0, isCancel));
}
