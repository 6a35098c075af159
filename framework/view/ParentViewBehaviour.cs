namespace Framework;

/// <summary>A view that has child views, and links itself to its own parent view.</summary>
public class ParentViewBehaviour : BaseParentViewBehaviour, IViewBehaviour
{
    public ViewBehaviourLinkType LinkType { get; set; }
    public ViewBehaviourParentType ParentType { get; set; }
    public bool RelinkOnParentChange { get; set; } = true;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (LinkType == ViewBehaviourLinkType.Dynamic) FindAndLinkToParentBehaviour(ParentType, exclusive: true);
    }

    protected override void OnParentChanged()
    {
        if (RelinkOnParentChange && LinkType == ViewBehaviourLinkType.Dynamic) Relink(ParentType, exclusive: true);
    }
}
