namespace Framework;

/// <summary>A service that implements one of these is called from its registration on.</summary>
public interface IUpdateHandler
{
    /// <summary>Called once a frame.</summary>
    void Update();
}

public interface IApplicationPauseHandler
{
    void ChangePause(bool paused);
}

public interface IApplicationQuitHandler
{
    void Quit();
}

public interface IOnEndOfFrameHandler
{
    /// <summary>Whether the handler wants to be called at the ends of frames.</summary>
    bool EndOfFrameCallbackEnabled { get; }

    event Action<IOnEndOfFrameHandler, bool>? OnEndOfFrameCallbackChange;

    void OnEndOfFrame();
}

public abstract class AEndOfFrameHandler : IOnEndOfFrameHandler
{
    bool _enabled = true;

    public event Action<IOnEndOfFrameHandler, bool>? OnEndOfFrameCallbackChange;

    public bool EndOfFrameCallbackEnabled
    {
        get => _enabled;
        protected set
        {
            if (_enabled == value) return;
            _enabled = value;
            OnEndOfFrameCallbackChange?.Invoke(this, value);
        }
    }

    public abstract void OnEndOfFrame();
}
