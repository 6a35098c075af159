using System.Numerics;

namespace Framework;

/// <summary>Smooth three-dimensional noise, for visual effects. Game decisions use other random numbers.</summary>
public sealed class Noise
{
    static readonly byte[] Source =
    [
        151, 160, 137, 91, 90, 15, 131, 13, 201, 95, 96, 53, 194, 233, 7, 225, 140, 36, 103, 30, 69, 142, 8, 99, 37, 240, 21, 10, 23, 190, 6, 148,
        247, 120, 234, 75, 0, 26, 197, 62, 94, 252, 219, 203, 117, 35, 11, 32, 57, 177, 33, 88, 237, 149, 56, 87, 174, 20, 125, 136, 171, 168, 68, 175,
        74, 165, 71, 134, 139, 48, 27, 166, 77, 146, 158, 231, 83, 111, 229, 122, 60, 211, 133, 230, 220, 105, 92, 41, 55, 46, 245, 40, 244, 102, 143, 54,
        65, 25, 63, 161, 1, 216, 80, 73, 209, 76, 132, 187, 208, 89, 18, 169, 200, 196, 135, 130, 116, 188, 159, 86, 164, 100, 109, 198, 173, 186, 3, 64,
        52, 217, 226, 250, 124, 123, 5, 202, 38, 147, 118, 126, 255, 82, 85, 212, 207, 206, 59, 227, 47, 16, 58, 17, 182, 189, 28, 42, 223, 183, 170, 213,
        119, 248, 152, 2, 44, 154, 163, 70, 221, 153, 101, 155, 167, 43, 172, 9, 129, 22, 39, 253, 19, 98, 108, 110, 79, 113, 224, 232, 178, 185, 112, 104,
        218, 246, 97, 228, 251, 34, 242, 193, 238, 210, 144, 12, 191, 179, 162, 241, 81, 51, 145, 235, 249, 14, 239, 107, 49, 192, 214, 31, 181, 199, 106, 157,
        184, 84, 204, 176, 115, 121, 50, 45, 127, 4, 150, 254, 138, 236, 205, 93, 222, 114, 67, 29, 24, 72, 243, 141, 128, 195, 78, 66, 215, 61, 156, 180,
    ];

    /// <summary>The directions in which the noise can increase at the corners of its grid.</summary>
    static readonly Vector3[] Gradients =
    [
        new(1, 1, 0), new(-1, 1, 0), new(1, -1, 0), new(-1, -1, 0), new(1, 0, 1), new(-1, 0, 1),
        new(1, 0, -1), new(-1, 0, -1), new(0, 1, 1), new(0, -1, 1), new(0, 1, -1), new(0, -1, -1),
    ];

    readonly byte[] _order = new byte[Source.Length];

    /// <inheritdoc cref="Randomize"/>
    public Noise(int seed = 0) => Randomize(seed);

    /// <param name="seed">Different seeds can give the same noise, because the four bytes of the seed are combined with XOR.</param>
    public void Randomize(int seed)
    {
        int mask = (seed ^ seed >> 8 ^ seed >> 16 ^ seed >> 24) & 255;
        for (int i = 0; i < _order.Length; i++) _order[i] = (byte)(Source[i] ^ mask);
    }

    /// <summary>Returns the noise at a point, from about -1 to 1. It is 0 at the origin.</summary>
    public float Evaluate(float x, float y, float z)
    {
        // Simplex noise: space is divided into tetrahedra. Six of them form a cube that is squeezed along its diagonal.
        double squeeze = ((double)x + y + z) / 3;
        double column = Math.Floor(x + squeeze), row = Math.Floor(y + squeeze), layer = Math.Floor(z + squeeze), stretch = (column + row + layer) / 6;
        double dx = x - column + stretch, dy = y - row + stretch, dz = z - layer + stretch;
        int i = (int)column, j = (int)row, k = (int)layer;

        // dx, dy and dz are the distances of the point (x, y, z) from a corner of its cube. Their order determines in which of the cube's
        // six tetrahedra the point is.
        int xy = dx >= dy ? 1 : 0, yz = dy >= dz ? 1 : 0, xz = dx >= dz ? 1 : 0;
        // the noise at the point (x, y, z) is the sum of what the four corners of the tetrahedron around the point contribute
        double sum = Corner(0, 0, 0, 0)
            + Corner(xy & xz, yz & ~xy & 1, ~xz & ~yz & 1, 1)
            + Corner(xy | xz, yz | ~xy & 1, ~xz & 1 | ~yz & 1, 2)
            + Corner(1, 1, 1, 3);
        return (float)(32 * sum);

        double Corner(int a, int b, int c, int step)
        {
            double toX = dx - a + step / 6d, toY = dy - b + step / 6d, toZ = dz - c + step / 6d;
            double reach = 0.6 - toX * toX - toY * toY - toZ * toZ;
            if (reach <= 0) return 0;
            var gradient = Gradients[Order(i + a + Order(j + b + Order(k + c))) % Gradients.Length];
            return reach * reach * reach * reach * (gradient.X * toX + gradient.Y * toY + gradient.Z * toZ);
        }
    }

    int Order(int index) => _order[index & 255];
}
