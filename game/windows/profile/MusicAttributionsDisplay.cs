namespace Game;

/// <summary>Names the songs of all modes, and on what terms they are played.</summary>
public sealed class MusicAttributionsDisplay : Component
{
    public required Label SongsText { get; init; }
    public required Label LicensesText { get; init; }

    protected override void OnCreated()
    {
        var songs = Assets.All<AttributedSong>().Where(song => song.AuthorAttribution != null)
            .OrderBy(song => song.AuthorAttribution!.GetTranslation(), StringComparer.Ordinal).ToList();
        var licenses = songs.Select(song => song.LicenseAttribution).OfType<AttributionLicense>().Distinct();
        SongsText.Text = string.Join(", ", songs.Select(song => song.AuthorAttribution));
        LicensesText.Text = string.Join('\n', licenses.Select(license => license.Attribution));
    }
}
