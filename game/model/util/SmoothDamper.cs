/*
 * Each frame, eases a stored world position toward the object's own and places the child there, so
 * the child trails behind.
 */
using System.Numerics;

namespace Game;

/// <summary>Lets a child object follow the movement of this object with a short delay.</summary>
public sealed class SmoothDamper : Component
{
    static readonly RemoteConfigField<float> SmoothTime = new("drag_damping", 0.05f, from: 0);

    Vector2 _delayedPosition, _velocity;

    public required SceneObject Child { get; init; }

    Vector2 CurrentPosition => Object.Position.xy;

    /// <summary>
    /// Without this reset, the child would sweep in from where the object was when last disabled.
    /// </summary>
    protected override void OnEnabled() => (_delayedPosition, _velocity) = (CurrentPosition, default);

    protected override void OnFrame()
    {
        _delayedPosition = Smooth.Follow(_delayedPosition, CurrentPosition, ref _velocity, SmoothTime, Run.Clock.Delta);
        // The delayed position is in world space, so it must be converted for LocalPosition.
        Child.LocalPosition = Object.ToLocal(new(_delayedPosition, 0)) with { Z = 0 };
    }
}
