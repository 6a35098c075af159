using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that native libraries use, and that .NET does not manage.</summary>
static partial class UnmanagedMemory
{
    const int MmapThreshold = -3, Megabyte = 1 << 20;

    /// <summary>
    /// Makes Linux take back blocks of a megabyte or more as soon as they are freed. Otherwise, the game would keep the memory of images
    /// that are unloaded when the player changes the world.
    /// </summary>
    public static void Configure()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MmapThreshold, Megabyte);
        }
        catch (EntryPointNotFoundException)
        {
            // Some C libraries do not have the function mallopt.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
