using System.Numerics;

namespace Game;

/// <summary>Places up to <see cref="MaxNumPoles"/> poles along a fence at equal distances. A longer fence gets more poles.</summary>
public sealed class ZooFencePolesSpawner : Component
{
    float _length;
    DynamicSceneObjectList<Image>? _poles;

    public required ZooBackgroundScaler ZooBackgroundScaler { get; init; }

    /// <summary>Marks the first end of the fence. <see cref="ReferencePoleEnd"/> marks the other one.</summary>
    public required SceneObject ReferencePoleStart { get; init; }
    public required SceneObject ReferencePoleEnd { get; init; }

    /// <summary>
    /// The distance between this object and <see cref="ReferencePoleStart"/> is the smallest distance between two poles of the fence.
    /// </summary>
    public required SceneObject ReferencePoleNeighbor { get; init; }

    /// <summary>The parent of all poles between the ends of the fence. It must be as long as the fence.</summary>
    public required SceneObject PolesParent { get; init; }
    public required Template<Image> PoleTemplate { get; init; }
    public bool IsVertical { get; init; }

    public int MaxNumPoles { get; init; } = 10;

    protected override void OnCreated() => Subscribe(ZooBackgroundScaler.SignalScaleChanged, Refresh);

    protected override void OnStarted() => Refresh();

    /// <summary>Places the poles again when the length of the fence has changed, for example with the size of the window.</summary>
    protected override void OnLateFrame()
    {
        if (GetDistance(ReferencePoleEnd) != _length) Refresh();
    }

    float GetDistance(SceneObject pole) => Vector3.Distance(ReferencePoleStart.Position, pole.Position);

    /// <summary>Places the poles again. Their number depends on the present length of the fence.</summary>
    public void Refresh()
    {
        _length = GetDistance(ReferencePoleEnd);
        _poles ??= new(PoleTemplate, PolesParent);
        int count = Math.Clamp((int)(_length / GetDistance(ReferencePoleNeighbor)) - 1, 0, MaxNumPoles);
        _poles.ActivateFirstXItems(count, createMissingItems: true);
        _poles.DeactivateRest(count);
        for (int i = 0; i < count; i++)
        {
            float fraction = (i + 1f) / (count + 1);
            _poles[i].Object.AnchorMin = _poles[i].Object.AnchorMax = IsVertical ? new Vector2(0.5f, 1 - fraction) : new Vector2(fraction, 0.5f);
        }
    }
}
