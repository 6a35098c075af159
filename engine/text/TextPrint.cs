using System.Numerics;

namespace Engine;

/// <summary>Puts a layout into a mesh, layer by layer: no letter's ink may cover the letter before it.</summary>
static class TextPrint
{
    const float SpriteDrop = 0.2f; // in shares of the text size

    /// <summary>What lies under the letters.</summary>
    public static void AddInk(this Mesh mesh, TextLayout text, TextLook look, Color color)
    {
        float edge = look.EdgeAt(text.Size) / text.Size;
        var effect = new Effect(0.5f - edge * DistanceField.GreyPerEm, 2 * look.Softness * DistanceField.GreyPerEm);
        if (look.Drop > 0) Print(look.Drop * text.Size);
        if (edge > 0) Print(0);

        void Print(float drop)
        {
            foreach (var item in text.Items)
            {
                if (item.Glyph == Glyph.Blank) continue;
                var (box, pen, ink) = (item.Glyph.Box, item.Pen - new Vector2(0, drop), color.Faded(item.Color?.A ?? 1));
                mesh.AddPiece(box, item.Glyph.Solid, pen, text.Size, ink, ink, effect);
            }
        }
    }

    /// <summary>The letters themselves. A colour from a tag replaces both given ones.</summary>
    public static void AddFaces(this Mesh mesh, TextLayout text, Color upper, Color lower)
    {
        var effect = new Effect(0.5f, 0);
        foreach (var item in text.Items)
        {
            if (item.Glyph == Glyph.Blank) continue;
            var color = item.Color?.Faded(upper.A) ?? upper;
            if (item.Color != null || lower == upper) mesh.AddPiece(item.Glyph.Box, item.Glyph.Face, item.Pen, text.Size, color, color, effect);
            else mesh.AddBands(item, text, upper, lower, effect);
        }
    }

    /// <summary>One colour runs into the other from the top of the capitals to their foot, and stays the same beyond.</summary>
    static void AddBands(this Mesh mesh, in TextLayout.Item item, TextLayout text, Color upper, Color lower, Effect effect)
    {
        var (box, uv, capitals) = (item.Glyph.Box, item.Glyph.Face, text.Font.CapHeight);
        ReadOnlySpan<float> heights = [box.Bottom, Math.Clamp(0, box.Bottom, box.Top), Math.Clamp(capitals, box.Bottom, box.Top), box.Top];
        for (int i = 0; i < 3; i++)
        {
            var (from, to) = (heights[i], heights[i + 1]);
            if (from == to) continue;
            var piece = uv with { Bottom = RowAt(from), Top = RowAt(to) };
            mesh.AddPiece(box with { Bottom = from, Top = to }, piece, item.Pen, text.Size, ColorAt(from), ColorAt(to), effect);
        }

        float RowAt(float height) => float.Lerp(uv.Bottom, uv.Top, (height - box.Bottom) / box.Height);
        Color ColorAt(float height) => Color.Lerp(lower, upper, Math.Clamp(height / capitals, 0, 1));
    }

    public static void AddSprites(this Mesh mesh, TextLayout text, float alpha)
    {
        foreach (var item in text.Items)
        {
            if (item.Sprite is not { } sprite) continue;
            float width = item.Advance * text.Size, height = width * sprite.Size.Y / sprite.Size.X;
            var area = Area.At(item.Pen.X, item.Pen.Y - SpriteDrop * text.Size, width, height);
            mesh.AddSimple(sprite, area, (item.Color ?? sprite.Tint).Faded(alpha));
        }
    }

    /// <param name="box">Round the pen, in shares of the text size.</param>
    static void AddPiece(this Mesh mesh, Area box, Area uv, Vector2 pen, float size, Color bottom, Color top, Effect effect)
    {
        var corners = mesh.Add(FontFace.Page, Material.Text);
        corners[0] = Corner(box.Left, box.Bottom, uv.Left, uv.Bottom, bottom);
        corners[1] = Corner(box.Right, box.Bottom, uv.Right, uv.Bottom, bottom);
        corners[2] = Corner(box.Right, box.Top, uv.Right, uv.Top, top);
        corners[3] = Corner(box.Left, box.Top, uv.Left, uv.Top, top);

        Vertex Corner(float x, float y, float u, float v, Color color) =>
            new() { Position = pen + new Vector2(x, y) * size, Uv = new(u, v), Color = color, Effect = effect };
    }
}
