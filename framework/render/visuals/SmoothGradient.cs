/*
 * Lets the base image build its mesh, then multiplies each vertex's colour by a blend of the four
 * corner colours, weighted by where the vertex lies in the shown area.
 */
namespace Framework;

/// <summary>An image with a colour for each corner. The colours in between are interpolated.</summary>
public sealed class SmoothGradient : Image
{
    public Rgba TopLeftColor { get; set => Change(ref field, value); }
    public Rgba TopRightColor { get; set => Change(ref field, value); }
    public Rgba BottomLeftColor { get; set => Change(ref field, value); } = Color.Black;
    public Rgba BottomRightColor { get; set => Change(ref field, value); } = Color.Black;

    protected override void Build(Mesh mesh, Area area)
    {
        base.Build(mesh, area);
        var shown = Shown(area);
        foreach (ref var corner in mesh.Vertices)
        {
            var position = (corner.Position - shown.BottomLeft) / shown.Size;
            // Vertices outside the shown area take the colour of its nearest edge, because the
            // weights stay within 0 to 1.
            float across = Math.Clamp(position.X, 0, 1), up = Math.Clamp(position.Y, 0, 1);
            var bottom = Color.Lerp(BottomLeftColor, BottomRightColor, across);
            // Multiplying keeps the colour from the base build as a tint.
            corner.Color = corner.Color * Color.Lerp(bottom, Color.Lerp(TopLeftColor, TopRightColor, across), up);
        }
    }
}
