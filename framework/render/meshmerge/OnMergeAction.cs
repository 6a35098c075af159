namespace Framework;

/// <summary>What becomes of a model's own object once it is part of a merged one.</summary>
public enum OnMergeAction
{
    None,
    DisableRenderer,
    DeactivateParentObject,

    /// <summary>Takes the model from the object, which stays.</summary>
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
