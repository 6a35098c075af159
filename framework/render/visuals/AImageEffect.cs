namespace Framework;

/// <summary>Shows the image on its object through a material of its own, which changes by itself.</summary>
public abstract class AImageEffect(Material material) : Component
{
    protected Material Material => material;

    protected override void OnEnabled() => Get<Image>()!.Material = material;

    protected override void OnDisabled() => Get<Image>()!.Material = null;
}
