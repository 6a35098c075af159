using System.Numerics;

namespace Framework;

/// <summary>
/// Copies of vectors with changed components, and a few geometric functions. A range is given as a vector: x is its minimum, y its maximum.
/// </summary>
public static class VectorExtensionMethods
{
    extension(Vector3 v)
    {
        public Vector2 xy => new(v.X, v.Y);
        public Vector2 xz => new(v.X, v.Z);
        public Vector2 yz => new(v.Y, v.Z);
        public Vector2 yx => new(v.Y, v.X);
        public Vector2 zx => new(v.Z, v.X);
        public Vector2 zy => new(v.Z, v.Y);

        public Vector3 WithX(float x) => v with { X = x };
        public Vector3 WithY(float y) => v with { Y = y };
        public Vector3 WithZ(float z) => v with { Z = z };
        public Vector3 WithXY(float x, float y) => v with { X = x, Y = y };
        public Vector3 WithXZ(float x, float z) => v with { X = x, Z = z };
        public Vector3 WithYZ(float y, float z) => v with { Y = y, Z = z };

        public Vector3 WithAddX(float x) => v.WithAddAll(x, 0, 0);
        public Vector3 WithAddY(float y) => v.WithAddAll(0, y, 0);
        public Vector3 WithAddZ(float z) => v.WithAddAll(0, 0, z);
        public Vector3 WithAddXY(float x, float y) => v.WithAddAll(x, y, 0);
        public Vector3 WithAddXZ(float x, float z) => v.WithAddAll(x, 0, z);
        public Vector3 WithAddYZ(float y, float z) => v.WithAddAll(0, y, z);
        public Vector3 WithAddAll(float x, float y, float z) => v + new Vector3(x, y, z);
        public Vector3 WithAddAll(float value) => v + new Vector3(value);

        public Vector3 WithMultX(float x) => v.WithMultAll(x, 1, 1);
        public Vector3 WithMultY(float y) => v.WithMultAll(1, y, 1);
        public Vector3 WithMultZ(float z) => v.WithMultAll(1, 1, z);
        public Vector3 WithMultXY(float x, float y) => v.WithMultAll(x, y, 1);
        public Vector3 WithMultXZ(float x, float z) => v.WithMultAll(x, 1, z);
        public Vector3 WithMultYZ(float y, float z) => v.WithMultAll(1, y, z);
        public Vector3 WithMultAll(float x, float y, float z) => v * new Vector3(x, y, z);

        public Vector3 ClampX(float min, float max) => v with { X = MathHelper.Limit(v.X, min, max) };
        public Vector3 ClampY(float min, float max) => v with { Y = MathHelper.Limit(v.Y, min, max) };
        public Vector3 ClampZ(float min, float max) => v with { Z = MathHelper.Limit(v.Z, min, max) };
        public Vector3 ClampX(Vector2 range) => v.ClampX(range.X, range.Y);
        public Vector3 ClampY(Vector2 range) => v.ClampY(range.X, range.Y);
        public Vector3 ClampZ(Vector2 range) => v.ClampZ(range.X, range.Y);

        public Vector3 ClampXY(float minX, float maxX, float minY, float maxY) => v.ClampX(minX, maxX).ClampY(minY, maxY);
        public Vector3 ClampXZ(float minX, float maxX, float minZ, float maxZ) => v.ClampX(minX, maxX).ClampZ(minZ, maxZ);
        public Vector3 ClampYZ(float minY, float maxY, float minZ, float maxZ) => v.ClampY(minY, maxY).ClampZ(minZ, maxZ);
        public Vector3 ClampXY(Vector2 x, Vector2 y) => v.ClampX(x).ClampY(y);
        public Vector3 ClampXZ(Vector2 x, Vector2 z) => v.ClampX(x).ClampZ(z);
        public Vector3 ClampYZ(Vector2 y, Vector2 z) => v.ClampY(y).ClampZ(z);

        public Vector3 ClampAll(float minX, float maxX, float minY, float maxY, float minZ, float maxZ) =>
            v.ClampX(minX, maxX).ClampY(minY, maxY).ClampZ(minZ, maxZ);
        public Vector3 ClampAll(Vector2 x, Vector2 y, Vector2 z) => v.ClampX(x).ClampY(y).ClampZ(z);
        public Vector3 ClampAll(Vector2 range) => v.ClampAll(range, range, range);

        public Vector3 MultiplyElementWise(Vector3 other) => v * other;
        public Vector3 DivideElementWise(Vector3 other) => v / other;

        /// <summary>Interpolates between two vectors, or extrapolates if <paramref name="t"/> is below 0 or above 1.</summary>
        public Vector3 Towards(Vector3 other, float t) => MathHelper.Lerp(v, other, t);
        public Vector3 InBetween(Vector3 other) => v.Towards(other, 0.5f);

        /// <summary>
        /// Projects <paramref name="point"/> onto an axis through the origin. The axis has the direction of the vector that the method is
        /// called on.
        /// </summary>
        /// <param name="normalized">Whether the direction vector of the axis already has the length 1.</param>
        public Vector3 NearestPointOnAxis(Vector3 point, bool normalized = false) =>
            v.NearestPointOnLine(point, Vector3.Zero, normalized);

        /// <summary>
        /// Projects <paramref name="point"/> onto a line through <paramref name="pointOnLine"/>. The line has the direction of the vector
        /// that the method is called on.
        /// </summary>
        /// <param name="normalized">Whether the direction vector of the line already has the length 1.</param>
        public Vector3 NearestPointOnLine(Vector3 point, Vector3 pointOnLine, bool normalized = false)
        {
            var way = normalized ? v : MathHelper.Normalize(v);
            return pointOnLine + way * Vector3.Dot(point - pointOnLine, way);
        }

        /// <summary>The smallest absolute value of the three components.</summary>
        public float MinAbsComponent => MathF.Min(MathF.Abs(v.X), MathF.Min(MathF.Abs(v.Y), MathF.Abs(v.Z)));
    }

    extension(Vector2 v)
    {
        public Vector2 WithX(float x) => v with { X = x };
        public Vector2 WithY(float y) => v with { Y = y };
        public Vector3 WithZ(float z) => new(v, z);

        public Vector2 WithAddX(float x) => v.WithAddAll(x, 0);
        public Vector2 WithAddY(float y) => v.WithAddAll(0, y);
        public Vector2 WithAddAll(float x, float y) => v + new Vector2(x, y);
        public Vector2 WithAddAll(float value) => v + new Vector2(value);

        public Vector2 WithMultX(float x) => v.WithMultAll(x, 1);
        public Vector2 WithMultY(float y) => v.WithMultAll(1, y);
        public Vector2 WithMultAll(float x, float y) => v * new Vector2(x, y);

        public Vector3 MultiplyElementWise(Vector2 other) => new(v * other, 0);
        public Vector3 DivideElementWise(Vector2 other) => new(v / other, 0);

        public Vector2 ProjectOn(Vector2 normal) => normal * (Vector2.Dot(v, normal) / Vector2.Dot(normal, normal));

        /// <summary>Whether this point is inside of a triangle or on its edge. The corners can be given in any order.</summary>
        public bool PointInTriangle2D(Vector2 a, Vector2 b, Vector2 c)
        {
            float area = Cross(b - a, c - a), s = Cross(v - a, c - a), t = Cross(b - a, v - a);
            return area < 0 ? s <= 0 && t <= 0 && s + t >= area : s >= 0 && t >= 0 && s + t <= area;
        }
    }

    extension(Vector4 v)
    {
        public Vector4 WithX(float x) => v with { X = x };
        public Vector4 WithY(float y) => v with { Y = y };
        public Vector4 WithZ(float z) => v with { Z = z };
        public Vector4 WithW(float w) => v with { W = w };
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
