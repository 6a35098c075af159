namespace Game;

/// <summary>
/// Scales the scenery of the zoo's enclosure together with the animals, which become smaller when slots are added or larger animals appear.
/// </summary>
public sealed class ZooBackgroundScaler : Component
{
    public required IReadOnlyList<SceneObject> Clutter { get; init; }
    public required IReadOnlyList<RoadScaler> RoadScalers { get; init; }

    /// <summary>The scale of the decorations in <see cref="Clutter"/>, such as flowers, while <see cref="CurrentScale"/> is 1.</summary>
    public float ClutterBaseScale { get; init; } = 1;

    public float CurrentScale { get; private set; } = 1;

    /// <summary>Dispatched when the whole scenery has been scaled.</summary>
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

    /// <summary>
    /// Sets the factor by which all animals and the scenery around them are drawn smaller, for example 2 for half their size.
    /// </summary>
    public static void SetGlobalMultiplier(float value) => Sizes.GlobalMultiplier = value;

    void SetScale(float scale)
    {
        CurrentScale = scale;
        foreach (var thing in Clutter) thing.LocalScale = new(scale * ClutterBaseScale);
        foreach (var road in RoadScalers) road.SetScale(scale);
        SignalScaleChanged.Dispatch();
    }
}
