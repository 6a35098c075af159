namespace Game;

/// <summary>Displays one row of a leaderboard: position, avatar, name and earnings.</summary>
public sealed class LeaderboardEntry : Component
{
    /// <summary>Leaderboard rows after this rank show no avatar, because longer numbers need the space.</summary>
    const int MaxPositionWithAvatar = 999;

    /// <summary>Earnings from this amount on are shown in short form, such as 100K.</summary>
    const double FullDigits = 100_000;

    public required Label NameText { get; init; }

    public required Label PositionText { get; init; }

    /// <summary>Shows the leaderboard rank if it has too many digits for <see cref="PositionText"/>.</summary>
    public required Label LongPositionText { get; init; }
    public required Image Medal { get; init; }

    /// <summary>The medals for the first positions, in order.</summary>
    public required IReadOnlyList<Sprite> Medals { get; init; }
    public required GameModeSpriteSwitcher Face { get; init; }
    public required AvatarDefinitions Faces { get; init; }
    public required AToggleableBehaviour PlayerState { get; init; }
    public required CurrencyDisplay LeaderboardValueCurrencyDisplay { get; init; }

    public void UpdateEntry(LeaderboardVersion version, LeaderboardEntity entity)
    {
        bool hasMedal = entity.Position <= Medals.Count, hasAvatar = entity.Position <= MaxPositionWithAvatar;
        Medal.Object.Active = hasMedal;
        if (hasMedal) Medal.Sprite = Medals[entity.Position - 1];
        string position = "#" + FormatHelper.FormatLargeNumber(entity.Position);
        PositionText.Text = hasMedal || !hasAvatar ? "" : position;
        LongPositionText.Text = hasAvatar ? "" : position;
        NameText.Text = entity.Name;
        PlayerState.State = entity.IsPlayer;
        Face.Object.Active = hasAvatar;
        Face.SpriteID = Faces.GetAvatar(entity.IsPlayer ? SaveData.AppData.AvatarType : ChooseAvatar(entity.Name)).SpriteID;
        Face.Refresh();
        LeaderboardValueCurrencyDisplay.SetCurrencyText(
            GameMode.Main!.PrimaryCurrency, LargeCurrencyFormatter.Convert(Math.Max(0, entity.LeaderboardValue), FullDigits));
        if (version != LeaderboardVersion.EVENT) return;
        var money = LeaderboardsManager.RankedEvent!.GameModeSkin.PrimaryCurrencySkin!;
        LeaderboardValueCurrencyDisplay.CurrencyImage!.Sprite = money.SmallSprite;
        LeaderboardValueCurrencyDisplay.TextField!.Color = money.ColorOnCream;
    }

    /// <summary>Derives a rival's avatar from the name, so that the rival looks the same each time.</summary>
    static AvatarType ChooseAvatar(string name) => (StringHelper.StableHash(name) & 1) == 0 ? AvatarType.Male : AvatarType.Female;
}
