using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the libraries beside .NET do not need any more.</summary>
static partial class UnmanagedMemory
{
    const int MmapThreshold = -3, Megabyte = 1 << 20;

    /// <summary>
    /// Linux keeps what was freed, and pictures come and go with each change of world. Blocks of a megabyte and more then go back at once.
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
            // Other C libraries have no such option.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
