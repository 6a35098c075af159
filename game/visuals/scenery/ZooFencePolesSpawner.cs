using System.Numerics;

namespace Game;

/// <summary>Sets poles along a fence, as many as fit between its ends, all equally far apart.</summary>
public sealed class ZooFencePolesSpawner : Component
{
    float _length;
    DynamicSceneObjectList<Image>? _poles;

    /// <summary>As long as the fence, from its first end pole to its last.</summary>
    public required SceneObject PolesParent { get; init; }
    public required Template<Image> PoleTemplate { get; init; }
    public bool IsVertical { get; init; }

    /// <summary>They stand at least as far apart.</summary>
    public required float Spacing { get; init; }
    public int MaxNumPoles { get; init; } = 10;

    protected override void OnStarted() => Follow();

    protected override void OnLateFrame() => Follow();

    void Follow()
    {
        float length = IsVertical ? PolesParent.Size.Y : PolesParent.Size.X;
        if (length == _length) return;
        _length = length;
        _poles ??= new(PoleTemplate, PolesParent);
        int count = Math.Clamp((int)(length / Spacing) - 1, 0, MaxNumPoles);
        _poles.ActivateFirstXItems(count, createMissingItems: true);
        _poles.DeactivateRest(count);
        for (int i = 0; i < count; i++)
        {
            float share = (i + 1f) / (count + 1);
            _poles[i].Object.AnchorMin = _poles[i].Object.AnchorMax = IsVertical ? new Vector2(0.5f, 1 - share) : new Vector2(share, 0.5f);
        }
    }
}
