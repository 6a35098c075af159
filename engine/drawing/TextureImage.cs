using System.Numerics;

namespace Engine;

/// <summary>Draws a texture or a part of it in its object's area, or a plain rectangle if there is no texture.</summary>
public sealed class TextureImage : Graphic
{
    Texture? _texture;
    Area _part = new(0, 0, 1, 1), _hole;

    public Texture? Texture { get => _texture; set => Change(ref _texture, value); }

    /// <summary>The part of the texture to show, as fractions of its size from the lower left corner.</summary>
    public Area Part { get => _part; set => Change(ref _part, value); }

    /// <summary>The rectangle in which the image is not drawn, relative to the pivot of the object.</summary>
    public Area Hole { get => _hole; set => Change(ref _hole, value); }

    /// <summary>
    /// Whether the texture has no transparent parts. The objects behind the image are then not drawn if it fills the screen, has no hole
    /// and is not faded.
    /// </summary>
    public bool IsOpaque { private get; set; }

    internal override bool HidesAllBelow => IsOpaque && Color.A == 1 && _hole == default;

    protected override void Build(Mesh mesh, Area area)
    {
        if (_hole == default)
        {
            Add(area.Left, area.Bottom, area.Right, area.Top);
            return;
        }
        Add(area.Left, area.Bottom, _hole.Left, area.Top);
        Add(_hole.Right, area.Bottom, area.Right, area.Top);
        Add(_hole.Left, area.Bottom, _hole.Right, _hole.Bottom);
        Add(_hole.Left, _hole.Top, _hole.Right, area.Top);

        void Add(float left, float bottom, float right, float top)
        {
            var corners = mesh.Add(_texture ?? Texture.White, Material ?? Material.Sprite);
            for (int i = 0; i < corners.Length; i++)
            {
                var position = new Vector2(i is 1 or 2 ? right : left, i >= 2 ? top : bottom);
                var uv = _part.BottomLeft + (position - area.BottomLeft) / area.Size * _part.Size;
                corners[i] = new Vertex
                {
                    Position = position,
                    Uv = new(uv.X, 1 - uv.Y),
                    Color = Color,
                    Effect = new Effect(0, 0, additive: IsAdditive),
                };
            }
        }
    }
}
