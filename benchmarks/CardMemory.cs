/*
 * Adds up the size of the textures by trying the ids 1 to 9,999 and asking OpenGL for the width
 * and height of those that exist, which needs a current graphics context.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Benchmarks;

/// <summary>Asks the driver for all textures that it keeps.</summary>
static unsafe class CardMemory
{
    const uint Texture2D = 0x0DE1, Width = 0x1000, Height = 0x1001;
    const int MostTextures = 10_000, BytesPerPixel = 4;

    public static double Megabytes()
    {
        nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        var isTexture = (delegate* unmanaged<uint, byte>)Find("glIsTexture");
        var measure = (delegate* unmanaged<uint, int, uint, int*, void>)Find("glGetTexLevelParameteriv");
        double bytes = 0;
        for (uint id = 1; id < MostTextures; id++)
        {
            if (isTexture(id) == 0) continue;
            Rlgl.EnableTexture(id);
            int width, height;
            measure(Texture2D, 0, Width, &width);
            measure(Texture2D, 0, Height, &height);
            // Counts four bytes per pixel of level 0, whatever the format: 1024 x 1024 pixels give
            // 4.19 MB. The cast keeps the product from overflowing an int.
            bytes += BytesPerPixel * (double)width * height;
        }
        Rlgl.DisableTexture();
        return bytes / 1e6;

        // The export is a variable that holds the function's address, so its content is returned,
        // not the address of the export.
        nint Find(string function) => *(nint*)NativeLibrary.GetExport(library, "glad_" + function);
    }
}
