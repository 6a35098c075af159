namespace Game;

/// <summary>A view that can be linked to the current game mode. After a change of the mode, the view is linked to the new one.</summary>
public abstract class AGameModeFollower : AViewBehaviour
{
    /// <summary>The game mode to which the view is linked; null while the view is not linked, for example while the mode changes.</summary>
    protected GameMode? GameMode { get; private set; }

    protected virtual void OnGameModeLinked() { }
    protected virtual void OnGameModeWillUnlink() { }

    private protected virtual void Link(GameMode mode) => OnGameModeLinked();
    private protected virtual void Unlink(GameMode mode) => OnGameModeWillUnlink();

    /// <summary>
    /// Links the view to each game mode that is played. To be called in <c>OnShow</c> or <c>OnCreated</c>; <c>OnHide</c> or
    /// <c>OnDestroyed</c> must then call <see cref="UnlinkFromGameMode"/>.
    /// </summary>
    private protected void FollowGameMode()
    {
        Subscribe(GameMode.OnGameModeStartChanging, OnStartChanging);
        Subscribe(GameMode.OnGameModeChanged, LinkToCurrentGameMode);
        LinkToCurrentGameMode();
    }

    void LinkToCurrentGameMode() => LinkToGameMode(GameMode.CurrentIfReady);

    /// <summary>
    /// Ends the view's link to its current game mode. If <paramref name="mode"/> is not null, links the view to that mode.
    /// </summary>
    public void LinkToGameMode(GameMode? mode)
    {
        UnlinkFromGameMode();
        GameMode = mode;
        if (mode == null) return;
        using (BeginSubscriptions(Until.Released)) Link(mode);
    }

    void OnStartChanging(GameModeDefinition next) => UnlinkFromGameMode();

    private protected void UnlinkFromGameMode()
    {
        if (GameMode == null) return;
        try
        {
            Unlink(GameMode);
        }
        finally
        {
            EndSubscriptions(Until.Released);
        }
        GameMode = null;
    }
}
