namespace Game;

/// <summary>One row: place, face, name and earnings.</summary>
public sealed class LeaderboardEntry : Component
{
    /// <summary>A number with more digits needs the room of the face.</summary>
    const int MaxBesideFace = 999;

    /// <summary>Shorter than elsewhere, and still telling one rival from the next.</summary>
    const double FullDigits = 100_000;

    public required Label NameText { get; init; }

    public required Label PositionText { get; init; }

    /// <summary>For a number that takes the place of the face.</summary>
    public required Label LongPositionText { get; init; }
    public required Image Medal { get; init; }

    /// <summary>What the first places wear.</summary>
    public required IReadOnlyList<Sprite> Medals { get; init; }
    public required GameModeSpriteSwitcher Face { get; init; }
    public required AvatarDefinitions Faces { get; init; }
    public required AToggleableBehaviour PlayerState { get; init; }
    public required CurrencyDisplay LeaderboardValueCurrencyDisplay { get; init; }

    public void UpdateEntry(LeaderboardVersion version, LeaderboardEntity entity)
    {
        bool hasMedal = entity.Position <= Medals.Count, hasFace = entity.Position <= MaxBesideFace;
        Medal.Object.Active = hasMedal;
        if (hasMedal) Medal.Sprite = Medals[entity.Position - 1];
        string position = "#" + FormatHelper.FormatLargeNumber(entity.Position);
        PositionText.Text = hasMedal || !hasFace ? "" : position;
        LongPositionText.Text = hasFace ? "" : position;
        NameText.Text = entity.Name;
        PlayerState.State = entity.IsPlayer;
        Face.Object.Active = hasFace;
        Face.SpriteID = Faces.GetAvatar(entity.IsPlayer ? SaveData.AppData.AvatarType : FaceOf(entity.Name)).SpriteID;
        Face.Refresh();
        LeaderboardValueCurrencyDisplay.SetCurrencyText(
            GameMode.Main!.PrimaryCurrency, LargeCurrencyFormatter.Convert(Math.Max(0, entity.LeaderboardValue), FullDigits));
        if (version != LeaderboardVersion.EVENT) return;
        var money = LeaderboardsManager.RankedEvent!.GameModeSkin.PrimaryCurrencySkin!;
        LeaderboardValueCurrencyDisplay.CurrencyImage!.Sprite = money.SmallSprite;
        LeaderboardValueCurrencyDisplay.TextField!.Color = money.ColorOnCream;
    }

    /// <summary>A rival looks the same each time.</summary>
    static AvatarType FaceOf(string name) => (StringHelper.StableHash(name) & 1) == 0 ? AvatarType.Male : AvatarType.Female;
}
