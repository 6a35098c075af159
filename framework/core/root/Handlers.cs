namespace Framework;

/// <summary>Implemented by services that are called in each frame, from their registration on.</summary>
public interface IUpdateHandler
{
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
    /// <summary>Whether <see cref="OnEndOfFrame"/> is to be called at the end of each frame.</summary>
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
