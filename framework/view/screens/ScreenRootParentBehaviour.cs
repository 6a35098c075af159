namespace Framework.View.Screens;

/// <summary>For roots of a screen's scene that do not stand below its controller: joins them to the screen's view tree.</summary>
public class ScreenRootParentBehaviour : BaseParentViewBehaviour, IRootParentBehaviour
{
    protected override void OnCreated()
    {
        base.OnCreated();
        ScreenDetail.FindController(Object.Scene!)?.LinkViewBehavior(this);
    }
}
