namespace Framework;

/// <summary>A base class for animated effects that draw the image on the same object with a material of their own.</summary>
public abstract class AImageEffect(Material material) : UpdateInEditorCore
{
    protected virtual Material Material => material;

    /// <summary>Applies the present settings to the material.</summary>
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
