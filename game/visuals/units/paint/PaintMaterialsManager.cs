namespace Game;

/// <summary>Lends a separate material to each image while it is being painted. Finished images share one material.</summary>
public sealed class PaintMaterialsManager : AServiceManager<PaintMaterialsManager>
{
    readonly Queue<Material> _pooledInstances = [];

    /// <summary>The material that is copied for each image while the image is being painted.</summary>
    public required Material PaintMaterial { get; init; }
    public required Material UIColorizedMaterial { get; init; }

    public Material GetPaintMaterialInstance() => _pooledInstances.TryDequeue(out var material) ? material : PaintMaterial.Copy();

    public void ReturnPaintMaterialInstance(Material material) => _pooledInstances.Enqueue(material);
}
