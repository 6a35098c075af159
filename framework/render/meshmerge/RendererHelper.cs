namespace Framework;

/// <summary>Gives a renderer its own colour or texture, although it shares its material with others.</summary>
public static class RendererHelper
{
    public static void SetPerRendererColor(ModelRenderer renderer, Color color) => renderer.Color = color;

    public static void SetPerRendererTexture(ModelRenderer renderer, Sprite tex) => renderer.Picture = tex;
}
