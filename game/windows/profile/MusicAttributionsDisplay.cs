namespace Game;

/// <summary>Names the songs of all modes, and on what terms they are played.</summary>
public sealed class MusicAttributionsDisplay : Component
{
    public required Label SongsText { get; init; }
    public required Label LicensesText { get; init; }

    protected override void OnCreated() => Show(Assets.All<AttributedSong>().Where(static song => song.AuthorAttribution != null)
        .OrderBy(static song => song.AuthorAttribution!.GetTranslation(), StringComparer.Ordinal).ToList());

    /// <summary>Names these and no others.</summary>
    public void Show(IReadOnlyList<AttributedSong> songs)
    {
        SongsText.Text = string.Join(", ", songs.Select(static song => song.AuthorAttribution));
        LicensesText.Text = string.Join('\n', GetUniqueLicenses(songs).Select(static license => license.Attribution));
    }

    /// <summary>What is played with these looks, as far as the credits name it.</summary>
    public static IReadOnlyList<AttributedSong> GetUniqueSongList(IEnumerable<AGameModeSkin> skins) =>
        [.. skins.SelectMany(static skin => skin.Music.Concat(skin.TurboMusic)).Distinct().Where(static song => song.AuthorAttribution != null)];

    public static IEnumerable<AttributionLicense> GetUniqueLicenses(IEnumerable<AttributedSong> songs) =>
        songs.Select(static song => song.LicenseAttribution).OfType<AttributionLicense>().Distinct();
}
