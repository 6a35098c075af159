namespace Game;

/// <summary>The base class of developers' tools that act when the button on the same object is clicked.</summary>
public abstract class DebugButton : Component
{
    protected override void OnCreated() => Get<Button>()!.Clicked += OnClicked;

    protected abstract void OnClicked();
}

/// <summary>Deactivates its object as soon as the object is activated.</summary>
public sealed class DebugButtonHider : Component
{
    protected override void OnEnabled() => Object.Active = false;
}
