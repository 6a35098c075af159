namespace Framework;

/// <summary>Shows the image on its object through a material of its own, which changes by itself.</summary>
public abstract class AImageEffect(Material material) : UpdateInEditorCore
{
    protected virtual Material Material => material;

    /// <summary>Passes on what was set since the effect was switched on.</summary>
    public abstract void Refresh();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show(Material);
        Refresh();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Show(null);
    }

    protected void Show(Material? shown)
    {
        if (Get<Image>() is { } image) image.Material = shown;
    }
}
