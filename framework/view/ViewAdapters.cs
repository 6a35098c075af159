namespace Framework;

/// <summary>Does to something that is no view what the parent asks of views, also while its own object is switched off.</summary>
public abstract class AViewAdapter : AViewBehaviour
{
    public override void OnShowView(IParentViewBehaviour? parentView = null)
    {
        Follow(shown: true);
        base.OnShowView(parentView);
    }

    public override void OnHideView(IParentViewBehaviour? parentView = null)
    {
        Follow(shown: false);
        base.OnHideView(parentView);
    }

    protected abstract void Follow(bool shown);
}

/// <summary>Animators, particles and whatever else shall rest while nobody sees it.</summary>
public sealed class ViewUniversalBehaviour : AViewAdapter
{
    public required IReadOnlyList<Component> BehavioursToDisable { get; init; }

    protected override void Follow(bool shown)
    {
        foreach (var behaviour in BehavioursToDisable) behaviour.Enabled = shown;
    }
}

/// <summary>Makes the group on its object invisible and deaf.</summary>
public sealed class ViewCanvasGroupBehaviour : AViewAdapter
{
    public bool Interactable { get; init; } = true;
    public bool BlocksPointer { get; init; } = true;

    protected override void Follow(bool shown)
    {
        var group = Get<CanvasGroup>()!;
        (group.Alpha, group.Interactable, group.BlocksPointer) = (shown ? 1 : 0, shown && Interactable, shown && BlocksPointer);
    }
}
