using System.Numerics;

namespace Framework;

/// <summary>
/// Converts positions in the rectangle of its own object: from fractions of the rectangle's size to distances from its centre, and back.
/// </summary>
public class ScreenPositionTranslator : Component, IScreenPositionTranslator
{
    Vector3 Size => new(Object.Size, 1);
    Vector3 Middle => new(Object.Size / 2, 0);

    protected override void OnCreated() => AGame.RegisterService<IScreenPositionTranslator>(this);

    protected override void OnDestroyed() => AGame.UnregisterService<IScreenPositionTranslator>(this);

    public virtual Vector3 ViewportToScreen(Vector3 point) => point * Size - Middle;

    public virtual Vector3 ScreenToViewport(Vector3 point) => (point + Middle) / Size;
}
