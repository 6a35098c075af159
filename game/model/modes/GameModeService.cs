namespace Game;

/// <summary>A manager that others find through whatever mode is played, under the type T, whether it is shown or not.</summary>
public abstract class GameModeService<T> : AGameModeFollower where T : class
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Follow();
    }

    protected override void OnDestroyed()
    {
        LetGo();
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
