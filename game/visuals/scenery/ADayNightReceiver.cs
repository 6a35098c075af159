namespace Game;

/// <summary>The light of a whole day.</summary>
public sealed class DayNightColorPreset : DataAsset
{
    const float Steps = 255;

    public required Gradient Gradient { get; init; }

    /// <summary>In steps that can be seen, so that nothing is drawn anew for less.</summary>
    public Color GetColorAtTime(float time)
    {
        var color = Gradient.At(time);
        return new(Seen(color.R), Seen(color.G), Seen(color.B), Seen(color.A));

        static float Seen(float part) => MathF.Round(part * Steps) / Steps;
    }
}

/// <summary>Shows the time of day in its own way, as long as it is switched on.</summary>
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

/// <summary>Lays the light of the day over the colour that something has by itself, and gives that back at the end.</summary>
public abstract class ADayNightTint : ADayNightReceiver
{
    Color _origColor;

    public required DayNightColorPreset Preset { get; init; }

    protected abstract Color Shown { get; set; }

    public sealed override void ApplyTime(float time) => Shown = Preset.GetColorAtTime(time) * _origColor;

    /// <param name="color">Seen in full daylight.</param>
    protected void Tint(Color color)
    {
        _origColor = color;
        UpdateTime();
    }

    protected override void OnEnabled()
    {
        _origColor = Shown;
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Shown = _origColor;
    }
}

public class DayNightColorReceiver : ADayNightTint
{
    public required Image TargetImage { get; init; }

    protected override Color Shown { get => TargetImage.Color; set => TargetImage.Color = value; }
}

/// <summary>For something whose colour belongs to the look of the mode.</summary>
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

    /// <summary>A look without the colour changes nothing.</summary>
    public void SwitchByGameMode(AGameModeSkin skin)
    {
        if (skin.Elements.TryGet(Get<GameModeColorSwitcher>()?.ColorID, out var color)) Tint(color);
    }
}

public sealed class DayNightParticleColorReceiver : ADayNightTint
{
    public required Particles TargetParticleSystem { get; init; }

    public Color ParticlesColor { get => TargetParticleSystem.StartColor; set => TargetParticleSystem.StartColor = value; }

    protected override Color Shown { get => ParticlesColor; set => ParticlesColor = value; }
}

/// <summary>Moves its object across its parent: a sun, a moon.</summary>
public sealed class DayNightTrajectoryWithinParent : ADayNightReceiver
{
    /// <summary>From 0 to 1, from the lower left corner.</summary>
    public required Curve XCurve { get; init; }
    public required Curve YCurve { get; init; }

    public override void ApplyTime(float time)
    {
        Object.AnchorMin = Object.AnchorMax = new(XCurve.At(time), YCurve.At(time));
        Object.AnchoredPosition = default;
    }
}
