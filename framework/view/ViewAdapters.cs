namespace Framework;

/// <summary>
/// Shows or hides components that are not views when the parent view is shown or hidden. Works even while this component's object is
/// inactive.
/// </summary>
public abstract class AViewAdapter : AViewBehaviour
{
    public override void OnShowView(IParentViewBehaviour? parentView = null)
    {
        ApplyVisibility(shown: true);
        base.OnShowView(parentView);
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        ApplyVisibility(shown: false);
        base.OnHideView(parentView);
    }

    protected abstract void ApplyVisibility(bool shown);
}

/// <summary>Disables other components, such as animators or particles, while the parent view is hidden.</summary>
public sealed class ViewUniversalBehaviour : AViewAdapter
{
    public required IReadOnlyList<Component> BehavioursToDisable { get; init; }

    protected override void ApplyVisibility(bool shown)
    {
        foreach (var behaviour in BehavioursToDisable) behaviour.Enabled = shown;
    }
}

/// <summary>Makes the canvas group on the same object invisible and unusable while the parent view is hidden.</summary>
public sealed class ViewCanvasGroupBehaviour : AViewAdapter
{
    public bool Interactable { get; init; } = true;
    public bool BlocksPointer { get; init; } = true;

    protected override void ApplyVisibility(bool shown)
    {
        var group = Get<CanvasGroup>()!;
        (group.Alpha, group.Interactable, group.BlocksPointer) = (shown ? 1 : 0, shown && Interactable, shown && BlocksPointer);
    }
}
