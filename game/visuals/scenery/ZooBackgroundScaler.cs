namespace Game;

/// <summary>Keeps the things in the enclosure in proportion to the animals, which become smaller as it fills.</summary>
public sealed class ZooBackgroundScaler : Component
{
    float _currentScale;

    public required IReadOnlyList<SceneObject> Clutter { get; init; }
    public required RoadScaler Road { get; init; }

    /// <summary>Of the clutter beside a single small animal.</summary>
    public float ClutterBaseScale { get; init; } = 1;

    static UnitRelativeSizeHelper Sizes => UnitRelativeSizeHelper.Instance;
    static float AdjustedScale => Sizes.CurrentMaxSize > 0 ? 1 / Sizes.CurrentMaxSize : 1;

    protected override void OnEnabled()
    {
        Hear(Sizes.SignalOnMaxSizeChanged, OnMaxSizeChanged);
        Tweens.Kill(this);
        SetScale(AdjustedScale);
    }

    void OnMaxSizeChanged()
    {
        Tweens.Kill(this);
        Tween.To(() => _currentScale, SetScale, AdjustedScale, UnitRelativeSizeHelper.ScaleAnimDuration).By(Eases.InOutBack).For(this);
    }

    void SetScale(float scale)
    {
        _currentScale = scale;
        foreach (var thing in Clutter) thing.LocalScale = new(scale * ClutterBaseScale);
        Road.SetScale(scale);
    }
}
