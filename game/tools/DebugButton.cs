namespace Game;

/// <summary>A tool that a click on its button uses.</summary>
public abstract class DebugButton : Component
{
    protected override void OnCreated() => Get<Button>()!.Clicked += OnClicked;

    protected abstract void OnClicked();
}

/// <summary>Whoever switches its object on finds it off again.</summary>
public sealed class DebugButtonHider : Component
{
    protected override void OnEnabled() => Object.Active = false;
}
