namespace Framework;

/// <summary>Signs that are found at a glance in a long list of lines.</summary>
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
