namespace Framework.Render.MeshMerge;

/// <summary>What becomes of a model's own object once it is part of a merged one.</summary>
public enum OnMergeAction
{
    None,
    DisableRenderer,
    DeactivateParentObject,

    /// <summary>Takes the model from the object, which stays.</summary>
    DestroyParentObject,
}
