namespace Engine;

/// <summary>Something that sets sizes or places, and is brought up to date before each drawing.</summary>
public abstract class LayoutPart : Component
{
    protected internal override void OnEnabled() => Layout.Parts.Add(this);

    protected internal override void OnDisabled() => Layout.Parts.Remove(this);
}
