/*
 * Holds fixed Unicode strings without state or mark-up; being compile-time constants, they are
 * copied into the code that uses them, so other assemblies need rebuilding after a change.
 */
namespace Framework;

/// <summary>Symbols that mark lines in a log or report.</summary>
public static class Emoji
{
    public const string
        Love = "❤",
        CrossMarkOk = "✔",
        CrossMarkNo = "✘",
        Biohazard = "☣",
        Radioactive = "☢",
        Skull = "☠",
        WhiteStar = "☆",
        BlackStar = "★",
        ArrowLeft = "←",
        ArrowRight = "→",
        ArrowUp = "↑",
        ArrowDown = "↓",
        TradeMark = "™",
        Sniper = "(　-_･) ︻デ═一 ▸",
        Bug = @"¯\_(ツ)_/¯";
}
