using System.Numerics;

namespace Engine;

/// <summary>Adds a text to a mesh, layer by layer, so that the outline or shadow of a letter never covers the letter before it.</summary>
readonly ref struct TextPrint(Mesh mesh, TextLayout text, Material material, bool isAdditive)
{
    const float SpriteDrop = 0.2f; // how far sprites extend below the baseline, as a fraction of the text size

    /// <summary>
    /// Adds the outline, shadow or glow of the letters. To be called before <see cref="AddFaces"/>, so that the letters cover it.
    /// </summary>
    public void AddTextEffect(TextEffect textEffect, Color color)
    {
        float edge = textEffect.EdgeAt(text.Size) / text.Size;
        var effect = EffectOf(edge, textEffect.Softness, textEffect.Drop);
        foreach (var item in text.Items)
        {
            if (item.Glyph == Glyph.Blank) continue;
            var (box, uv, effectColor) = (item.Glyph.Box, item.Glyph.Solid, color.Faded(item.Color?.A ?? 1));
            float longer = 1 + textEffect.Drop / box.Height; // room at the bottom, where a second copy of the effect is drawn
            box = box with { Bottom = box.Top - box.Height * longer };
            uv = uv with { Bottom = uv.Top + (uv.Bottom - uv.Top) * longer };
            Add(box, uv, item.Pen, effectColor, effectColor, effect);
        }
    }

    /// <summary>
    /// Adds the letters without their outline, shadow or glow. The colour of a &lt;color&gt; tag replaces both given colours, but not their
    /// transparency.
    /// </summary>
    public void AddFaces(Color upper, Color lower)
    {
        var effect = EffectOf(edge: 0, softness: 0, drop: 0);
        foreach (var item in text.Items)
        {
            if (item.Glyph == Glyph.Blank) continue;
            var color = item.Color?.Faded(upper.A) ?? upper;
            if (item.Color == null && lower != upper) AddBands(item, upper, lower, effect);
            else Add(item.Glyph.Box, item.Glyph.Face, item.Pen, color, color, effect);
        }
    }

    /// <summary>
    /// Adds a letter with a colour gradient from the top of capital letters down to the baseline. Above and below, the colour is constant.
    /// </summary>
    void AddBands(in TextLayout.Item item, Color upper, Color lower, Effect effect)
    {
        var (box, uv, capitals) = (item.Glyph.Box, item.Glyph.Face, text.Font.CapHeight);
        ReadOnlySpan<float> heights = [box.Bottom, Math.Clamp(0, box.Bottom, box.Top), Math.Clamp(capitals, box.Bottom, box.Top), box.Top];
        for (int i = 0; i < 3; i++)
        {
            var (from, to) = (heights[i], heights[i + 1]);
            if (from == to) continue;
            var band = uv with { Bottom = RowAt(from), Top = RowAt(to) };
            Add(box with { Bottom = from, Top = to }, band, item.Pen, ColorAt(from), ColorAt(to), effect);
        }

        float RowAt(float height) => float.Lerp(uv.Bottom, uv.Top, (height - box.Bottom) / box.Height);
        Color ColorAt(float height) => Color.Lerp(lower, upper, Math.Clamp(height / capitals, 0, 1));
    }

    public void AddSprites(float alpha)
    {
        foreach (var item in text.Items)
        {
            if (item.Sprite is not { } sprite) continue;
            float width = item.Advance * text.Size, height = width * sprite.Size.Y / sprite.Size.X;
            var area = Area.At(item.Pen.X, item.Pen.Y - SpriteDrop * text.Size, width, height);
            mesh.AddSimple(sprite, area, (item.Color ?? sprite.Tint).Faded(alpha));
        }
    }

    /// <summary>Returns the values for the text shader. The parameters are fractions of the text size.</summary>
    Effect EffectOf(float edge, float softness, float drop) => new(
        0.5f - edge * DistanceField.GreyPerEm,
        2 * softness * DistanceField.GreyPerEm,
        drop * DistanceField.GreyPerEm,
        isAdditive);

    /// <param name="box">The area to draw into, relative to the pen position, as fractions of the text size.</param>
    void Add(Area box, Area uv, Vector2 pen, Color bottom, Color top, Effect effect)
    {
        float size = text.Size;
        var corners = mesh.Add(FontFace.Page, material);
        corners[0] = Corner(box.Left, box.Bottom, uv.Left, uv.Bottom, bottom);
        corners[1] = Corner(box.Right, box.Bottom, uv.Right, uv.Bottom, bottom);
        corners[2] = Corner(box.Right, box.Top, uv.Right, uv.Top, top);
        corners[3] = Corner(box.Left, box.Top, uv.Left, uv.Top, top);

        Vertex Corner(float x, float y, float u, float v, Color color) =>
            new() { Position = pen + new Vector2(x, y) * size, Uv = new(u, v), Color = color, Effect = effect };
    }
}
