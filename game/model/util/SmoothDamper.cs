using System.Numerics;

namespace Game;

/// <summary>Lets a child trail behind its parent as if on a spring.</summary>
public sealed class SmoothDamper : Component
{
    static readonly RemoteConfigField<float> SmoothTime = new("drag_damping", 0.05f, from: 0);

    Vector2 _spring, _velocity;

    public required SceneObject Child { get; init; }

    Vector2 Place => Object.Position.xy;

    protected override void OnEnabled() => (_spring, _velocity) = (Place, default);

    protected override void OnFrame()
    {
        _spring = Smooth.Follow(_spring, Place, ref _velocity, SmoothTime, Run.Clock.Delta);
        Child.LocalPosition = Object.ToLocal(new(_spring, 0)) with { Z = 0 };
    }
}
