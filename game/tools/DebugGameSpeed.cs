namespace Game;

/// <summary>Time goes five times as fast while the space key is held, unless that types a space.</summary>
public sealed class DebugGameSpeed : Component
{
    const float Factor = 5;

    float? _usual;

    protected override void OnFrame()
    {
        bool isHeld = Keys.IsDown(Key.Space) && !InputField.IsAnyTyping;
        if (!isHeld) SlowDown();
        else if (_usual == null) Run.Clock.Scale = Factor * (_usual = Run.Clock.Scale).Value;
    }

    protected override void OnDisabled() => SlowDown();

    /// <summary>Leaves alone what somebody else has set meanwhile.</summary>
    void SlowDown()
    {
        if (_usual is { } usual && Run.Clock.Scale == Factor * usual) Run.Clock.Scale = usual;
        _usual = null;
    }
}
