namespace Framework;

/// <summary>
/// Masks numbers by multiplying them with an odd factor, and unmasks them with its inverse. The factors must never change, because save
/// files contain masked numbers. 0 stays 0.
/// </summary>
static class Mask
{
    public static int Hide(int plain) => plain * unchecked((int)0x9E3779B1);
    public static int Show(int hidden) => hidden * 0x0E8B2F51;

    public static long Hide(long plain) => plain * unchecked((long)0x9E3779B97F4A7C15);
    public static long Show(long hidden) => hidden * unchecked((long)0xF1DE83E19937733D);
}
