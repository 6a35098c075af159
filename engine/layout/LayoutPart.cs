namespace Engine;

/// <summary>
/// The base class of components that arrange or resize objects. If something has changed, they are updated before the next frame is drawn.
/// </summary>
public abstract class LayoutPart : Component
{
    protected internal override void OnEnabled() => Layout.Parts.Add(this);

    protected internal override void OnDisabled() => Layout.Parts.Remove(this);
}
