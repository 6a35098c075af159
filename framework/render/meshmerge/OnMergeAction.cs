namespace Framework;

/// <summary>What happens to the source of a model after it was merged.</summary>
public enum OnMergeAction
{
    None,
    DisableRenderer,
    DeactivateParentObject,

    /// <summary>Removes the model from its object, which is not destroyed.</summary>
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
