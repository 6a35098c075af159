namespace Game;

/// <summary>
/// Promotes the full game on which an event is based. Opens a window when the player discovers a certain unit, and shows a button
/// afterwards.
/// </summary>
public sealed class EventFullGameCrossPromoController : AAutoGameModeBehaviour
{
    /// <summary>Must be on a child object, because this component hides the button's object but has to stay active itself.</summary>
    public required Button FullGameButton { get; init; }
    public required Image EventIcon { get; init; }
    public int PromptToDownloadAfterDiscoveringUnitLvl { get; init; } = 5;

    /// <summary>Whether the current event can promote its full version, a separate game that the player has not installed yet.</summary>
    bool HasFullGame => GameMode is { IsMainGameMode: false } mode && CrossPromotionManager.FindWholeGame(mode.Definition.GameModePrefix) != null;

    protected override void OnCreated()
    {
        base.OnCreated();
        FullGameButton.Clicked += OpenPromotion;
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
        if (e.UnitLevel == PromptToDownloadAfterDiscoveringUnitLvl && HasFullGame) OpenPromotion();
    }

    void OnRejected(EventOnFullGameDownloadPromptRejection e) => ShowButton(HasFullGame);

    void ShowButton(bool isShown)
    {
        FullGameButton.Object.Active = isShown;
        if (isShown) EventIcon.Sprite = GameMode!.GameModeSkin.IconSprite;
    }

    static void OpenPromotion() => UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.DownloadEventFullGameVersion);
}

/// <summary>A window that leads to the full game on which the current event is based.</summary>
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
        bool isAvailable = title.HasFullVersionForCurrentPlatform;
        if (isAvailable)
        {
            CrossPromotionManager.OpenStore(title.GetStoreListingForCurrentPlatform(), "EventAd", CrossPromotionManager.OwnID + "_EventInProgress_CP");
            GameMode.Current!.SaveData.Economy.FullGameVersionDownloadRedirected = true;
        }
        CloseWindow(isAvailable);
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
