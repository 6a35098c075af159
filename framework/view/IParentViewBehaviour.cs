namespace Framework;

/// <summary>A view with linked child views, which are shown and hidden with it.</summary>
[OnComponents]
public interface IParentViewBehaviour
{
    void LinkViewBehavior(ABaseViewBehaviour view);

    /// <returns>False if the view was not linked to this parent view.</returns>
    bool UnlinkViewBehavior(ABaseViewBehaviour view);

    bool IsViewBehaviorLinked(ABaseViewBehaviour view);
}

/// <summary>The root of a view tree: a screen, a window or a <see cref="ScreenRootParentBehaviour"/>.</summary>
[OnComponents]
public interface IRootParentBehaviour : IParentViewBehaviour;

/// <summary>A view that can link itself to its parent view.</summary>
public interface IViewBehaviour
{
    ViewBehaviourLinkType LinkType { get; set; }
    ViewBehaviourParentType ParentType { get; }
}
