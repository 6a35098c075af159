namespace Framework;

/// <summary>Sets one renderer apart from others that share its material.</summary>
public static class RendererHelper
{
    public static void SetPerRendererColor(ModelRenderer renderer, Color color) => renderer.Color = color;

    public static void SetPerRendererTexture(ModelRenderer renderer, Sprite tex) => renderer.Picture = tex;
}
