namespace Framework;

/// <summary>Symbols that make a line easy to find in a long log.</summary>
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
