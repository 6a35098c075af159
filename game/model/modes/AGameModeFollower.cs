namespace Game;

/// <summary>A view that can follow whatever mode is played.</summary>
public abstract class AGameModeFollower : AViewBehaviour
{
    /// <summary>None while the mode changes.</summary>
    protected GameMode? GameMode { get; private set; }

    protected virtual void OnGameModeLinked() { }
    protected virtual void OnGameModeWillUnlink() { }

    private protected virtual void Link(GameMode mode) => OnGameModeLinked();
    private protected virtual void Unlink(GameMode mode) => OnGameModeWillUnlink();

    /// <summary>Until the opposite hook, which has to let go.</summary>
    private protected void Follow()
    {
        Subscribe(GameMode.OnGameModeStartChanging, OnStartChanging);
        Subscribe(GameMode.OnGameModeChanged, Relink);
        Relink();
    }

    void Relink() => LinkToGameMode(GameMode.CurrentIfReady);

    /// <summary>Leaves the last one. With none it follows none.</summary>
    public void LinkToGameMode(GameMode? mode)
    {
        LetGo();
        GameMode = mode;
        if (mode == null) return;
        using (BeginSubscriptions(Until.Released)) Link(mode);
    }

    void OnStartChanging(GameModeDefinition next) => LetGo();

    private protected void LetGo()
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
