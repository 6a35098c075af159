namespace Framework;

/// <summary>For what stands in a screen's scene, but not below its controller: joins the view tree of the screen.</summary>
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
        Follow(shown: true);
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        base.OnHideView(parentView);
        Follow(shown: false);
    }

    /// <summary>Does to something that is no view what the screen asks of this one.</summary>
    protected virtual void Follow(bool shown) { }
}

/// <summary>Joins a whole tree of views to that of the screen, beside whose controller it stands in the scene.</summary>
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
        Follow(shown: true);
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        base.OnHideView(parentView);
        Follow(shown: false);
    }

    /// <inheritdoc cref="ScreenRootBehaviour.Follow"/>
    protected virtual void Follow(bool shown) { }
}

/// <summary>Makes its canvas invisible and deaf while the screen is hidden.</summary>
public sealed class ScreenRootCanvasBehaviour : ScreenRootParentBehaviour
{
    protected override void Follow(bool shown)
    {
        var group = Object.GetOrAddComponent<CanvasGroup>();
        (group.Alpha, group.Interactable, group.BlocksPointer) = (shown ? 1 : 0, shown, shown);
        Object.GetOrAddComponent<UiRaycaster>().Enabled = shown;
    }
}

/// <summary>Switches its object off while the screen is hidden.</summary>
public sealed class ScreenRootDeactivateBehaviour : ScreenRootParentBehaviour
{
    protected override void Follow(bool shown) => Object.Active = shown;
}

/// <summary>Switches components off while the screen is hidden.</summary>
public sealed class ScreenRootDisableBehaviour : ScreenRootBehaviour
{
    public required IReadOnlyList<Component> BehavioursToDisable { get; init; }

    protected override void Follow(bool shown)
    {
        foreach (var behaviour in BehavioursToDisable) behaviour.Enabled = shown;
    }
}

/// <summary>A camera that is on only while the screen is shown.</summary>
public sealed class ViewCameraBehaviour : ScreenRootBehaviour
{
    public required Camera Camera { get; init; }

    protected override void Follow(bool shown) => Camera.Enabled = shown;
}
