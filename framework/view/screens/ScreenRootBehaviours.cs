namespace Framework;

/// <summary>A view that links itself to the screen of its scene, wherever its object is in that scene.</summary>
public class ScreenRootBehaviour : ABaseViewBehaviour, IViewBehaviour
{
    public ViewBehaviourLinkType LinkType { get; set; }
    public ViewBehaviourParentType ParentType => ViewBehaviourParentType.Root;

    protected override void OnCreated()
    {
        if (LinkType == ViewBehaviourLinkType.Dynamic) BaseScreenController.Of(Object.Scene!)?.LinkViewBehavior(this);
    }

    public override void OnShowView(IParentViewBehaviour? parentView = null)
    {
        base.OnShowView(parentView);
        ApplyVisibility(shown: true);
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        base.OnHideView(parentView);
        ApplyVisibility(shown: false);
    }

    /// <summary>Shows or hides objects or components that are not views. Called after this view itself was shown or hidden.</summary>
    protected virtual void ApplyVisibility(bool shown) { }
}

/// <summary>A view with child views that links itself to the screen of its scene, wherever its object is in that scene.</summary>
public class ScreenRootParentBehaviour : BaseParentViewBehaviour, IRootParentBehaviour, IViewBehaviour
{
    public ViewBehaviourLinkType LinkType { get; set; }
    public ViewBehaviourParentType ParentType => ViewBehaviourParentType.Root;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (LinkType == ViewBehaviourLinkType.Dynamic) BaseScreenController.Of(Object.Scene!)?.LinkViewBehavior(this);
    }

    public override void OnShowView(IParentViewBehaviour? parentView = null)
    {
        base.OnShowView(parentView);
        ApplyVisibility(shown: true);
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        base.OnHideView(parentView);
        ApplyVisibility(shown: false);
    }

    /// <inheritdoc cref="ScreenRootBehaviour.ApplyVisibility"/>
    protected virtual void ApplyVisibility(bool shown) { }
}

/// <summary>Makes the canvas on the same object invisible and unusable while the screen is hidden.</summary>
public sealed class ScreenRootCanvasBehaviour : ScreenRootParentBehaviour
{
    protected override void ApplyVisibility(bool shown)
    {
        var group = Object.GetOrAddComponent<CanvasGroup>();
        (group.Alpha, group.Interactable, group.BlocksPointer) = (shown ? 1 : 0, shown, shown);
        Object.GetOrAddComponent<UiRaycaster>().Enabled = shown;
    }
}

/// <summary>Deactivates the component's object while the screen is hidden.</summary>
public sealed class ScreenRootDeactivateBehaviour : ScreenRootParentBehaviour
{
    protected override void ApplyVisibility(bool shown) => Object.Active = shown;
}

/// <summary>Disables the components in <see cref="BehavioursToDisable"/> while the screen is hidden.</summary>
public sealed class ScreenRootDisableBehaviour : ScreenRootBehaviour
{
    public required IReadOnlyList<Component> BehavioursToDisable { get; init; }

    protected override void ApplyVisibility(bool shown)
    {
        foreach (var behaviour in BehavioursToDisable) behaviour.Enabled = shown;
    }
}

/// <summary>Enables a camera only while the screen is visible.</summary>
public sealed class ViewCameraBehaviour : ScreenRootBehaviour
{
    public required Camera Camera { get; init; }

    protected override void ApplyVisibility(bool shown) => Camera.Enabled = shown;
}
