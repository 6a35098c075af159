namespace Framework;

/// <summary>A view within a window that can request the window to be closed.</summary>
public abstract class ABaseWindowBehaviour : ABaseViewBehaviour
{
    public void CloseWindow(bool immediately = false, object? result = null) =>
        SendGameEvent(CloseWindowEvent.EventName, new CloseWindowEvent(immediately, result));
}

/// <summary>A view within a window, which links itself to its parent view.</summary>
public abstract class AWindowBehaviour : ABaseWindowBehaviour, IViewBehaviour
{
    public ViewBehaviourLinkType LinkType { get; set; }
    public ViewBehaviourParentType ParentType { get; set; }
    public bool RelinkOnParentChange { get; set; }

    protected override void OnCreated()
    {
        if (LinkType == ViewBehaviourLinkType.Dynamic) FindAndLinkToParentBehaviour(ParentType);
    }

    protected override void OnParentChanged()
    {
        if (RelinkOnParentChange && LinkType == ViewBehaviourLinkType.Dynamic) Relink(ParentType, exclusive: true);
    }
}
