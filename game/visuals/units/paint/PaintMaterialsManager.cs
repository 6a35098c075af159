namespace Game;

/// <summary>Lends materials to pictures that are being painted. Those that are finished share one.</summary>
public sealed class PaintMaterialsManager : AServiceManager<PaintMaterialsManager>
{
    readonly Queue<Material> _pooledInstances = [];

    /// <summary>The material that is copied for each picture.</summary>
    public required Material PaintMaterial { get; init; }
    public required Material UIColorizedMaterial { get; init; }

    public Material GetPaintMaterialInstance() => _pooledInstances.TryDequeue(out var material) ? material : PaintMaterial.Copy();

    public void ReturnPaintMaterialInstance(Material material) => _pooledInstances.Enqueue(material);
}
