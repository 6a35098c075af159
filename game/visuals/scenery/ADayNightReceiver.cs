namespace Game;

/// <summary>The colours of the daylight over a whole day.</summary>
public sealed class DayNightColorPreset : DataAsset
{
    const float Steps = 255;

    public required Gradient Gradient { get; init; }

    /// <summary>
    /// Returns the colour at a time of day, from 0 to 1. The colour changes in steps of 1/255, so that nothing is redrawn for an invisible
    /// change.
    /// </summary>
    public Color GetColorAtTime(float time)
    {
        var color = Gradient.At(time);
        return new(RoundToStep(color.R), RoundToStep(color.G), RoundToStep(color.B), RoundToStep(color.A));

        static float RoundToStep(float channel) => MathF.Round(channel * Steps) / Steps;
    }
}

/// <summary>Adapts an object to the time of day while the component is enabled.</summary>
public abstract class ADayNightReceiver : Component
{
    public abstract void ApplyTime(float time);

    public void UpdateTime() => ApplyTime(DayNightCyclePlayer.CurrentTime);

    protected override void OnEnabled()
    {
        UpdateTime();
        Subscribe(DayNightCyclePlayer.TimeChangeSignal, UpdateTime);
    }
}

/// <summary>Tints an image or other component with the daylight. The original colour is restored when this component is disabled.</summary>
public abstract class ADayNightTint : ADayNightReceiver
{
    Color _origColor = Color.White;

    public required DayNightColorPreset Preset { get; init; }

    protected abstract Color TargetColor { get; set; }

    public sealed override void ApplyTime(float time) => TargetColor = Preset.GetColorAtTime(time) * _origColor;

    /// <param name="color">The original colour, which is then tinted with the daylight.</param>
    protected void Tint(Color color)
    {
        _origColor = color;
        UpdateTime();
    }

    protected override void OnEnabled()
    {
        _origColor = TargetColor;
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        TargetColor = _origColor;
    }
}

public class DayNightColorReceiver : ADayNightTint
{
    public required Image TargetImage { get; init; }

    protected override Color TargetColor { get => TargetImage.Color; set => TargetImage.Color = value; }
}

/// <summary>Tints an image with the daylight. The skin of the game mode defines the image's original colour.</summary>
public sealed class DayNightColorReceiverWithSwitcher : DayNightColorReceiver
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Subscribe(GameMode.OnGameModeChanged, OnGameModeChanged);
        OnGameModeChanged();
    }

    void OnGameModeChanged()
    {
        if (GameMode.Current is { } mode) SwitchByGameMode(mode.GameModeSkin);
    }

    /// <summary>
    /// Gives the image its colour from a skin, and tints it with the daylight. Does nothing if the skin does not define the colour.
    /// </summary>
    public void SwitchByGameMode(AGameModeSkin skin)
    {
        if (skin.Elements.TryGet(Get<GameModeColorSwitcher>()?.ColorID, out var color)) Tint(color);
    }
}

public sealed class DayNightParticleColorReceiver : ADayNightTint
{
    public required Particles TargetParticleSystem { get; init; }

    public Color ParticlesColor { get => TargetParticleSystem.StartColor; set => TargetParticleSystem.StartColor = value; }

    protected override Color TargetColor { get => ParticlesColor; set => ParticlesColor = value; }
}

/// <summary>Moves an object, such as the sun, across its parent in the course of the day.</summary>
public sealed class DayNightTrajectoryWithinParent : ADayNightReceiver
{
    /// <summary>
    /// The horizontal position of the object at each time of day, from 0 at the left edge of its parent to 1 at the right one.
    /// </summary>
    public required Curve XCurve { get; init; }

    /// <summary>The vertical position of the object at each time of day, from 0 at the bottom of its parent to 1 at the top.</summary>
    public required Curve YCurve { get; init; }

    public override void ApplyTime(float time)
    {
        Object.AnchorMin = Object.AnchorMax = new(XCurve.At(time), YCurve.At(time));
        Object.AnchoredPosition = default;
    }
}
