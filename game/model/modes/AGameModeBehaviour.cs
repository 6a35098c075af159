using System.Collections;

namespace Game;

/// <summary>A manager of the current game mode. It is initialised when a mode begins, and reset when the mode ends.</summary>
public abstract class AGameModeBehaviour : AViewBehaviour
{
    /// <summary>The game mode to which the manager belongs; null before it is initialised and after it was reset.</summary>
    protected GameMode GameMode { get; private set; } = null!;
    public bool IsInitialized { get; private set; }

    public void Initialize(GameMode gameMode)
    {
        if (IsInitialized) return;
        GameMode = gameMode;
        using (BeginSubscriptions(Until.Released)) Initialize();
        IsInitialized = true;
    }

    /// <summary>Initialises the manager, which can take several frames.</summary>
    public IEnumerator InitializationRoutine(GameMode gameMode)
    {
        if (IsInitialized) yield break;
        GameMode = gameMode;
        using (BeginSubscriptions(Until.Released)) Initialize();
        yield return InitializationRoutine();
        IsInitialized = true;
    }

    /// <summary>Resets the manager, also if its initialisation has failed halfway.</summary>
    public void RequestResetState()
    {
        if (GameMode == null) return;
        try
        {
            ResetState();
        }
        finally
        {
            EndSubscriptions(Until.Released);
            GameMode = null!;
            IsInitialized = false;
        }
    }

    protected virtual void Initialize() { }

    protected virtual IEnumerator InitializationRoutine()
    {
        yield break;
    }

    /// <summary>Undoes the initialisation, so that the manager can be initialised again when the next mode begins.</summary>
    protected virtual void ResetState() { }
}
