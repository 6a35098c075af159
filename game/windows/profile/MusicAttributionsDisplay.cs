namespace Game;

/// <summary>Shows the credits and the licences of the songs of all game modes.</summary>
public sealed class MusicAttributionsDisplay : Component
{
    public required Label SongsText { get; init; }
    public required Label LicensesText { get; init; }

    protected override void OnCreated() => Show(Assets.All<AttributedSong>().Where(static song => song.AuthorAttribution != null)
        .OrderBy(static song => song.AuthorAttribution!.GetTranslation(), StringComparer.Ordinal).ToList());

    /// <summary>Shows the credits and licences of these songs only.</summary>
    public void Show(IReadOnlyList<AttributedSong> songs)
    {
        SongsText.Text = string.Join(", ", songs.Select(static song => song.AuthorAttribution));
        LicensesText.Text = string.Join('\n', GetUniqueLicenses(songs).Select(static license => license.Attribution));
    }

    /// <summary>
    /// Returns the skins of all game modes, beginning with the main one. This can take a while, because it creates the skins that the game
    /// has not used yet.
    /// </summary>
    public static IReadOnlyList<AGameModeSkin> GetAllGameModeSkins() => EventManager.Instance is { } events
        ? [events.MainGameMode.GameModeSkin, .. events.EventDefinitions.Select(static definition => definition.GameModeSkin)]
        : [];

    /// <summary>Returns all songs that are played with these skins and named in the credits.</summary>
    public static IReadOnlyList<AttributedSong> GetUniqueSongList(IEnumerable<AGameModeSkin> skins) =>
        [.. skins.SelectMany(static skin => skin.Music.Concat(skin.TurboMusic)).Distinct().Where(static song => song.AuthorAttribution != null)];

    public static IEnumerable<AttributionLicense> GetUniqueLicenses(IEnumerable<AttributedSong> songs) =>
        songs.Select(static song => song.LicenseAttribution).OfType<AttributionLicense>().Distinct();
}
