namespace Game;

/// <summary>Keeps the things in the enclosure in proportion to the animals, which become smaller as it fills.</summary>
public sealed class ZooBackgroundScaler : Component
{
    public required IReadOnlyList<SceneObject> Clutter { get; init; }
    public required IReadOnlyList<RoadScaler> RoadScalers { get; init; }

    /// <summary>Of the clutter beside a single small animal.</summary>
    public float ClutterBaseScale { get; init; } = 1;

    public float CurrentScale { get; private set; } = 1;

    /// <summary>All things have the new scale.</summary>
    public Signal SignalScaleChanged { get; } = new();

    static UnitRelativeSizeHelper Sizes => UnitRelativeSizeHelper.Instance;
    static float AdjustedScale => Sizes.GetRelativeSize(1);

    protected override void OnEnabled()
    {
        Subscribe(Sizes.SignalOnMaxSizeChanged, OnMaxSizeChanged);
        Tweens.Kill(this);
        SetScale(AdjustedScale);
    }

    void OnMaxSizeChanged()
    {
        Tweens.Kill(this);
        Tween.To(() => CurrentScale, SetScale, AdjustedScale, UnitRelativeSizeHelper.ScaleAnimDuration)
            .WithEase(UnitRelativeSizeHelper.ScaleAnimEase).WithTarget(this);
    }

    /// <summary>Makes all animals so much smaller, and everything with them.</summary>
    public static void SetGlobalMultiplier(float value) => Sizes.GlobalMultiplier = value;

    void SetScale(float scale)
    {
        CurrentScale = scale;
        foreach (var thing in Clutter) thing.LocalScale = new(scale * ClutterBaseScale);
        foreach (var road in RoadScalers) road.SetScale(scale);
        SignalScaleChanged.Dispatch();
    }
}
