using System.Runtime.CompilerServices;

namespace Framework;

/// <summary>
/// Caches modified copies of models for all objects that show the same original. An entry lives at most as long as its original.
/// </summary>
public static class CachedMeshModifications
{
    static readonly PerRun<ConditionalWeakTable<Model, Model>> ModifiedMeshes = new(static () => new());
    static readonly PerRun<ConditionalWeakTable<Model, Dictionary<object, Model>>> ModifiedMeshesAdvanced = new(static () => new());

    public static void CacheModifiedMesh(Model originalMesh, Model modifiedMesh) => ModifiedMeshes.Value.AddOrUpdate(originalMesh, modifiedMesh);

    /// <param name="hash">A key that distinguishes several modifications of the same model.</param>
    public static void CacheModifiedMeshAdvanced(Model originalMesh, Model modifiedMesh, object hash) =>
        ModifiedMeshesAdvanced.Value.GetOrCreateValue(originalMesh)[hash] = modifiedMesh;

    /// <summary>Makes the wrapper show the cached modification of its original model. Returns false if there is none.</summary>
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

    /// <summary>
    /// Removes the models that were cached with <see cref="CacheModifiedMesh"/>. Models that were cached with a hash are kept.
    /// </summary>
    public static void ClearCache() => ModifiedMeshes.Value.Clear();
}
