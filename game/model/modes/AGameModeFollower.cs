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

    private protected void Follow()
    {
        GameMode.OnGameModeStartChanging.AddListener(OnStartChanging);
        GameMode.OnGameModeChanged.AddListener(Relink);
        Relink();
    }

    private protected void StopFollowing()
    {
        GameMode.OnGameModeStartChanging.RemoveListener(OnStartChanging);
        GameMode.OnGameModeChanged.RemoveListener(Relink);
        LetGo();
    }

    void Relink()
    {
        LetGo();
        GameMode = GameMode.InPlay;
        if (GameMode == null) return;
        using (BeginHearing(Until.Released)) Link(GameMode);
    }

    void OnStartChanging(GameModeDefinition next) => LetGo();

    void LetGo()
    {
        if (GameMode == null) return;
        try
        {
            Unlink(GameMode);
        }
        finally
        {
            EndHearing(Until.Released);
        }
        GameMode = null;
    }
}
