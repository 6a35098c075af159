namespace Game;

/// <summary>Runs the game five times as fast while the space key is held, except while the player types a text.</summary>
public sealed class DebugGameSpeed : Component
{
    const float Factor = 5;

    float? _normalSpeed;

    protected override void OnFrame()
    {
        bool isHeld = Keys.IsDown(Key.Space) && !InputField.IsAnyTyping;
        if (!isHeld) RestoreSpeed();
        else if (_normalSpeed == null) Run.Clock.Scale = Factor * (_normalSpeed = Run.Clock.Scale).Value;
    }

    protected override void OnDisabled() => RestoreSpeed();

    /// <summary>Ends the fast-forward of the game, but keeps a speed that other code has set.</summary>
    void RestoreSpeed()
    {
        if (_normalSpeed is { } normalSpeed && Run.Clock.Scale == Factor * normalSpeed) Run.Clock.Scale = normalSpeed;
        _normalSpeed = null;
    }
}
