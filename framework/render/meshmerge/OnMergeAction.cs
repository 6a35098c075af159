namespace Framework;

/// <summary>What happens to the original of a model that was merged into another one.</summary>
public enum OnMergeAction
{
    None,
    DisableRenderer,
    DeactivateParentObject,

    /// <summary>Destroys only the component that refers to the model. Despite the name, its object is not destroyed.</summary>
    DestroyParentObject,
}

static class MergedSource
{
    public static void Act(this OnMergeAction onMergeAction, ModelFilter source)
    {
        switch (onMergeAction)
        {
            case OnMergeAction.None: break;
            case OnMergeAction.DisableRenderer: source.Get<ModelRenderer>()?.Enabled = false; break;
            case OnMergeAction.DeactivateParentObject: source.Object.Active = false; break;
            case OnMergeAction.DestroyParentObject: source.Destroy(); break;
            default: throw new ArgumentOutOfRangeException(nameof(onMergeAction), onMergeAction, null);
        }
    }
}
