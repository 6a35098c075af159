namespace Game.Model.Modes;

/// <summary>A manager that others find through whatever mode is played, under the type T, whether it is shown or not.</summary>
public abstract class GameModeService<T> : AViewBehaviour where T : class
{
    /// <summary>None while the mode changes.</summary>
    protected GameMode? GameMode { get; private set; }

    protected virtual void OnGameModeLinked() { }
    protected virtual void OnGameModeWillUnlink() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        GameMode.OnGameModeStartChanging.AddListener(OnStartChanging);
        GameMode.OnGameModeChanged.AddListener(Relink);
        Relink();
    }

    protected override void OnDestroyed()
    {
        GameMode.OnGameModeStartChanging.RemoveListener(OnStartChanging);
        GameMode.OnGameModeChanged.RemoveListener(Relink);
        Unlink();
        base.OnDestroyed();
    }

    void Relink()
    {
        Unlink();
        GameMode = GameMode.InPlay;
        if (GameMode == null) return;
        GameMode.RegisterGameModeService((T)(object)this);
        OnGameModeLinked();
    }

    void OnStartChanging(GameModeDefinition next) => Unlink();

    void Unlink()
    {
        if (GameMode == null) return;
        OnGameModeWillUnlink();
        GameMode.UnregisterGameModeService((T)(object)this);
        GameMode = null;
    }
}
