namespace Game;

/// <summary>
/// Provides a separate material for each image during its spray-paint animation. After the animation, all images share one material.
/// </summary>
public sealed class PaintMaterialsManager : AServiceManager<PaintMaterialsManager>
{
    readonly Queue<Material> _pooledInstances = [];

    /// <summary>The material for spray-paint animations. Each animated image gets a copy of it.</summary>
    public required Material PaintMaterial { get; init; }
    public required Material UIColorizedMaterial { get; init; }

    public Material GetPaintMaterialInstance() => _pooledInstances.TryDequeue(out var material) ? material : PaintMaterial.Copy();

    public void ReturnPaintMaterialInstance(Material material) => _pooledInstances.Enqueue(material);
}
