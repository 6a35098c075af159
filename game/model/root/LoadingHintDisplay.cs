namespace Game;

/// <summary>The hints that the loading screen can show.</summary>
public sealed class LoadingHintDefinitions : DataAsset
{
    public required IReadOnlyList<GameModeTermSelector> Hints { get; init; }
}

/// <summary>Shows random hints on the loading screen, one after another.</summary>
public sealed class LoadingHintDisplay : Component
{
    double _nextSwitchTime;

    public required Localize Text { get; init; }
    public required LoadingHintDefinitions Definitions { get; init; }

    /// <summary>How long each hint is shown, in seconds.</summary>
    public float Interval { get; init; } = 10;

    protected override void OnStarted() => ShowRandomHint();

    protected override void OnFrame()
    {
        if (Run.Clock.UnscaledNow >= _nextSwitchTime) ShowRandomHint();
    }

    void ShowRandomHint()
    {
        if (Definitions.Hints.SelectRandom() is { } hint) Text.Term = hint.Term;
        _nextSwitchTime = Run.Clock.UnscaledNow + Interval;
    }
}
