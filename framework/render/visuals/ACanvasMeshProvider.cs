using System.Numerics;

namespace Framework;

/// <summary>Provides a model to a <see cref="CanvasMeshRenderer"/>.</summary>
public abstract class ACanvasMeshProvider : Component
{
    readonly record struct Triangle(int V1, int V2, int V3, float Z);

    /// <summary>The index of the texture coordinates to use, because a model can have several sets.</summary>
    public int UVChannel { get; set; }

    /// <summary>The material of the model; null for plain colours.</summary>
    public virtual Material? Material { get; set; }
    protected virtual Sprite? MainTexture => Material?.Picture;
    protected virtual Color DrawColor => Color.White;

    /// <summary>Adds the visible faces of the model to a mesh.</summary>
    /// <param name="transformation">Converts positions relative to this object into positions in the mesh.</param>
    /// <param name="tint">The colour of the <see cref="CanvasMeshRenderer"/>.</param>
    /// <param name="pixel">The width of a screen pixel, in units of the mesh.</param>
    protected internal abstract void OnPopulateMesh(Mesh builder, in Matrix4x4 transformation, Color tint, float pixel);

    /// <summary>Adds the faces of a model, from the farthest to the nearest, without those that face away from the viewer.</summary>
    protected void AddMesh(Mesh builder, Model mesh, in Matrix4x4 transformation, Color tint, float pixel)
    {
        using var vertices = TempList<Vector3>.Rent();
        foreach (var corner in mesh.Vertices) vertices.Add(Vector3.Transform(corner.Position, transformation));
        using var triangles = TempList<Triangle>.Rent();
        for (int i = 0; i < mesh.Triangles.Count; i += 3)
        {
            var (v1, v2, v3) = (mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
            if (Vector3.Cross(vertices[v2] - vertices[v1], vertices[v3] - vertices[v1]).Z < 0)
                triangles.Add(new(v1, v2, v3, vertices[v1].Z + vertices[v2].Z + vertices[v3].Z));
        }
        triangles.Sort(static (a, b) => b.Z.CompareTo(a.Z));

        var (sprite, material, color, normals) = (MainTexture ?? Sprite.White, Material ?? Material.Sprite, tint * DrawColor, NormalsOf(transformation));
        var (uvMap, trim) = (sprite.UvMap, sprite.Trim);
        foreach (var (v1, v2, v3, _) in triangles)
        {
            var normal = Vector3.Normalize(Vector3.TransformNormal(mesh.Vertices[v3].Normal, normals));
            var effect = new Effect((normal.X + 1) / 2, (normal.Y + 1) / 2, normal.Z > 0 ? 1 : 0);
            AddSoftTriangle(builder.Add(sprite.Texture, material, 4), Corner(v1), Corner(v2), Corner(v3), pixel);

            Vertex Corner(int vertex)
            {
                var uv = Vector2.Clamp(mesh.Vertices[vertex].Uv(UVChannel) * sprite.Size, trim.BottomLeft, new(trim.Right, trim.Top));
                return new()
                {
                    Position = new(vertices[vertex].X, vertices[vertex].Y),
                    Uv = new(uvMap.X + uv.X * uvMap.Z, uvMap.Y + uv.Y * uvMap.W),
                    MapPosition = Vector2.One,
                    Color = color * mesh.Vertices[vertex].Color32,
                    Effect = effect,
                };
            }
        }
    }

    /// <summary>Adds a triangle with a thin border that fades out, so that its edges look smooth even without antialiasing.</summary>
    static void AddSoftTriangle(Span<Vertex> quads, in Vertex a, in Vertex b, in Vertex c, float pixel)
    {
        ReadOnlySpan<Vertex> around = [a, b, c, a];
        (quads[0], quads[1], quads[2], quads[3]) = (a, b, c, c);
        float longest = 0;
        for (int i = 0; i < 3; i++) longest = MathF.Max(longest, Vector2.Distance(around[i].Position, around[i + 1].Position));
        var (ab, ac) = (b.Position - a.Position, c.Position - a.Position);
        float width = MathF.Min(pixel, MathF.Abs(ab.X * ac.Y - ab.Y * ac.X) / longest); // the border must not be wider than the triangle itself
        for (int i = 0; i < 3; i++)
        {
            var edge = quads.Slice(4 + 4 * i, 4);
            (edge[0], edge[1], edge[2], edge[3]) = (around[i], around[i + 1], around[i + 1], around[i]);
            var along = Vector2.Normalize(edge[1].Position - edge[0].Position);
            foreach (ref var outer in edge[2..])
            {
                outer.Position += new Vector2(-along.Y, along.X) * width;
                (outer.Color, outer.MapPosition) = (outer.Color.Faded(0), Vector2.Zero);
            }
        }
    }

    /// <summary>
    /// Returns the matrix that transforms normals if <paramref name="matrix"/> transforms the positions. Also works for a scale of 0.
    /// </summary>
    static Matrix4x4 NormalsOf(in Matrix4x4 matrix)
    {
        Vector3 x = new(matrix.M11, matrix.M12, matrix.M13), y = new(matrix.M21, matrix.M22, matrix.M23), z = new(matrix.M31, matrix.M32, matrix.M33);
        float mirror = Vector3.Dot(Vector3.Cross(x, y), z) < 0 ? -1 : 1;
        Vector3 yz = Vector3.Cross(y, z) * mirror, zx = Vector3.Cross(z, x) * mirror, xy = Vector3.Cross(x, y) * mirror;
        return new(yz.X, yz.Y, yz.Z, 0, zx.X, zx.Y, zx.Z, 0, xy.X, xy.Y, xy.Z, 0, 0, 0, 0, 1);
    }
}
