using System.Runtime.CompilerServices;

namespace Framework;

/// <summary>Keeps changed models for all that show the same original, as long as that exists.</summary>
public static class CachedMeshModifications
{
    static readonly PerRun<ConditionalWeakTable<Model, Model>> ModifiedMeshes = new(static () => new());
    static readonly PerRun<ConditionalWeakTable<Model, Dictionary<object, Model>>> ModifiedMeshesAdvanced = new(static () => new());

    public static void CacheModifiedMesh(Model originalMesh, Model modifiedMesh) => ModifiedMeshes.Value.AddOrUpdate(originalMesh, modifiedMesh);

    /// <param name="hash">Tells several changes of one model apart: a number, or the change itself.</param>
    public static void CacheModifiedMeshAdvanced(Model originalMesh, Model modifiedMesh, object hash) =>
        ModifiedMeshesAdvanced.Value.GetOrCreateValue(originalMesh)[hash] = modifiedMesh;

    /// <summary>Lets the wrapper show the changed model, if there is one.</summary>
    public static bool TrySetCachedModifiedMesh(MeshModificationWrapper wrapper)
    {
        if (!ModifiedMeshes.Value.TryGetValue(wrapper.OriginalMesh, out var modified)) return false;
        wrapper.SetModifiedMesh(modified);
        return true;
    }

    /// <inheritdoc cref="TrySetCachedModifiedMesh"/>
    public static bool TrySetCachedModifiedMeshAdvanced(MeshModificationWrapper wrapper, object hash)
    {
        if (!ModifiedMeshesAdvanced.Value.TryGetValue(wrapper.OriginalMesh, out var all) || !all.TryGetValue(hash, out var modified)) return false;
        wrapper.SetModifiedMesh(modified);
        return true;
    }

    /// <summary>Those that are told apart stay.</summary>
    public static void ClearCache() => ModifiedMeshes.Value.Clear();
}
