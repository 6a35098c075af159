namespace Game.Model.Modes;

/// <summary>A view that follows whatever mode is played, while it is shown.</summary>
public abstract class AAutoGameModeBehaviour : AViewBehaviour
{
    /// <summary>None while the mode changes.</summary>
    protected GameMode? GameMode { get; private set; }

    protected virtual void OnGameModeLinked() { }
    protected virtual void OnGameModeWillUnlink() { }

    protected override void OnShow()
    {
        GameMode.OnGameModeStartChanging.AddListener(OnStartChanging);
        GameMode.OnGameModeChanged.AddListener(Relink);
        Relink();
    }

    protected override void OnHide()
    {
        GameMode.OnGameModeStartChanging.RemoveListener(OnStartChanging);
        GameMode.OnGameModeChanged.RemoveListener(Relink);
        Unlink();
    }

    void Relink()
    {
        Unlink();
        GameMode = GameMode.InPlay;
        if (GameMode != null) OnGameModeLinked();
    }

    void OnStartChanging(GameModeDefinition next) => Unlink();

    void Unlink()
    {
        if (GameMode == null) return;
        OnGameModeWillUnlink();
        GameMode = null;
    }
}
