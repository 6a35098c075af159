using System.Collections;

namespace Game;

/// <summary>A manager that belongs to the mode that is played: set up when the mode begins, and taken back when it ends.</summary>
public abstract class AGameModeBehaviour : AViewBehaviour
{
    /// <summary>Only while the mode is on.</summary>
    protected GameMode GameMode { get; private set; } = null!;
    public bool IsInitialized { get; private set; }

    public void Initialize(GameMode gameMode)
    {
        if (IsInitialized) return;
        GameMode = gameMode;
        using (BeginSubscriptions(Until.Released)) Initialize();
        IsInitialized = true;
    }

    /// <summary>Sets the manager up over as many frames as that takes.</summary>
    public IEnumerator InitializationRoutine(GameMode gameMode)
    {
        if (IsInitialized) yield break;
        GameMode = gameMode;
        using (BeginSubscriptions(Until.Released)) Initialize();
        yield return InitializationRoutine();
        IsInitialized = true;
    }

    /// <summary>Also when its set-up has failed halfway.</summary>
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

    /// <summary>Undoes what the set-up did, or the next visit does it twice.</summary>
    protected virtual void ResetState() { }
}
