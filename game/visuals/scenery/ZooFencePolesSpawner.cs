using System.Numerics;

namespace Game;

/// <summary>Sets poles along a fence, as many as fit between its ends, all equally far apart.</summary>
public sealed class ZooFencePolesSpawner : Component
{
    float _length;
    DynamicSceneObjectList<Image>? _poles;

    public required ZooBackgroundScaler ZooBackgroundScaler { get; init; }

    /// <summary>At the two ends of the fence.</summary>
    public required SceneObject ReferencePoleStart { get; init; }
    public required SceneObject ReferencePoleEnd { get; init; }

    /// <summary>The poles stand at least as far apart as this one and the first.</summary>
    public required SceneObject ReferencePoleNeighbor { get; init; }

    /// <summary>As long as the fence, from its first end pole to its last.</summary>
    public required SceneObject PolesParent { get; init; }
    public required Template<Image> PoleTemplate { get; init; }
    public bool IsVertical { get; init; }

    public int MaxNumPoles { get; init; } = 10;

    protected override void OnCreated() => Subscribe(ZooBackgroundScaler.SignalScaleChanged, Refresh);

    protected override void OnStarted() => Refresh();

    /// <summary>The window may have changed its shape.</summary>
    protected override void OnLateFrame()
    {
        if (GetDistance(ReferencePoleEnd) != _length) Refresh();
    }

    float GetDistance(SceneObject pole) => Vector3.Distance(ReferencePoleStart.Position, pole.Position);

    /// <summary>For ends that were moved by hand.</summary>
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
