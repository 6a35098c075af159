namespace Content;

/// <summary>What the code colours itself. All other colours lie in the pictures.</summary>
public static class Colors
{
    /// <summary>Outlines, the edges of letters, shadows. Nothing in the game is black.</summary>
    public static Color Ink => Color.FromRgb(0x2A1D52);
    public static Color DiamondsOnCream => Color.FromRgb(0x1285D8);
    public static Color QuietOnInk => Color.FromRgb(0xCFC4F2);

    public static Color White => Color.White;

    /// <summary>Text on cream, which has no edge.</summary>
    public static Color TextOnCream => Color.FromRgb(0x4A3A7A);
    public static Color QuietText => Color.FromRgb(0x8A7BB0);
    public static Color CoinsOnCream => Color.FromRgb(0xC97A00);

    /// <summary>Behind letters on cream that the next one will replace.</summary>
    public static Color Marking => Color.FromRgb(0x22C1F2, alpha: 0.35f);

    /// <summary>Where the white of the biggest letters ends.</summary>
    public static Color LetterGlow => Color.FromRgb(0xFFE9A8);

    /// <summary>Where the white of large numbers of diamonds ends.</summary>
    public static Color DiamondGlow => Color.FromRgb(0xC9FBFF);

    /// <summary>Through a price that held before.</summary>
    public static Color CrossedOut => Color.FromRgb(0xF0263F);

    /// <summary>A price that cannot be paid yet, and the level from which on there is one.</summary>
    public static Color TooDear => Color.FromRgb(0xFFE3DC);
    public static Color LockedPrice => Color.FromRgb(0xF1EDFA);

    /// <summary>The outline of what the player has yet to find.</summary>
    public static Color Undiscovered => Color.FromRgb(0x33245F);

    /// <summary>The caption of a tab that lies behind the other one.</summary>
    public static Color IdleTab => Color.FromRgb(0xE4DAFF);

    /// <summary>Rays and glow behind a prize.</summary>
    public static Color PrizeLight => Color.FromRgb(0xFFE98A);

    /// <summary>The number of a level that is reached already.</summary>
    public static Color Reached => Color.FromRgb(0xD9FF8A);

    /// <summary>The colours of confetti: each piece takes one.</summary>
    public static Gradient Confetti => Steps(0xFF5A5F, 0xFFC928, 0x39B8FF, 0xFFFFFF, 0xFF6FAE, 0x8FE000);
    public static Color Spark => Color.FromRgb(0xFFE36B);

    /// <summary>Behind a button that wants to be noticed.</summary>
    public static Color ButtonLight => Color.FromRgb(0xFFF9DC);
    public static Color Cold => Color.FromRgb(0x7FD0FF);
    public static Color Dust => Color.FromRgb(0xFFF3D0);
    public static Color Sand => Color.FromRgb(0xFFDDA0);

    public static Color Coins => Color.FromRgb(0xFFC928);
    public static Color Diamonds => Color.FromRgb(0x22C1F2);
    public static Color Xp => Color.FromRgb(0xC86BFF);

    /// <summary>What the player cannot do now.</summary>
    public static Color Refusal => Color.FromRgb(0xFFA25C);

    /// <summary>The same on a sheet of cream.</summary>
    public static Color RefusalOnCream => Color.FromRgb(0xD9402F);
    public static Color Rule => Color.FromRgb(0xD9AE70, alpha: 0.4f);

    /// <summary>The letters of a button that cannot be pressed, and their edge.</summary>
    public static Color DisabledText => Color.FromRgb(0xF4F1FB);
    public static Color DisabledInk => Color.FromRgb(0x6F668F);

    /// <summary>Over the game while a window stands before it.</summary>
    public static Color Shade => Color.FromRgb(0x20124A, alpha: 0.62f);

    public static Gradient Steps(params uint[] colors)
    {
        var keys = colors.SelectMany((color, i) => new[] { ((float)i, Color.FromRgb(color)), (i + 1f, Color.FromRgb(color)) });
        return new([.. keys.Select(key => (key.Item1 / colors.Length, key.Item2))], [(0, 1)]);
    }
}
