namespace Framework;

/// <summary>A view that links itself to its parent view, which may be on the same object.</summary>
public abstract class AViewBehaviour : ABaseViewBehaviour, IViewBehaviour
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
        if (RelinkOnParentChange && LinkType == ViewBehaviourLinkType.Dynamic) Relink(ParentType, exclusive: false);
    }
}
