namespace Framework;

/// <summary>A view with linked children, which are shown and hidden with it.</summary>
[OnComponents]
public interface IParentViewBehaviour
{
    void LinkViewBehavior(ABaseViewBehaviour view);

    /// <returns>False when it is not linked.</returns>
    bool UnlinkViewBehavior(ABaseViewBehaviour view);

    bool IsViewBehaviorLinked(ABaseViewBehaviour view);
}

/// <summary>The root of a view tree: a screen or a window.</summary>
[OnComponents]
public interface IRootParentBehaviour : IParentViewBehaviour;

/// <summary>A view that links itself.</summary>
public interface IViewBehaviour
{
    ViewBehaviourLinkType LinkType { get; set; }
    ViewBehaviourParentType ParentType { get; }
}
