namespace Game;

/// <summary>A manager that <see cref="GameMode.GetService"/> finds by the type T, even while the manager's object is inactive.</summary>
public abstract class GameModeService<T> : AGameModeFollower where T : class
{
    protected override void OnCreated()
    {
        base.OnCreated();
        FollowGameMode();
    }

    protected override void OnDestroyed()
    {
        UnlinkFromGameMode();
        base.OnDestroyed();
    }

    private protected override void Link(GameMode mode)
    {
        mode.RegisterGameModeService((T)(object)this);
        base.Link(mode);
    }

    private protected override void Unlink(GameMode mode)
    {
        base.Unlink(mode);
        mode.UnregisterGameModeService((T)(object)this);
    }
}
