namespace Game;

/// <summary>Notifies the player of each image file that is missing. The game continues without the image.</summary>
public sealed class MissingPicturesNotice : Component
{
    /// <summary>The notification about a missing image file. The parameter FILE of its text is the name of the file.</summary>
    public required InGameNotification Notice { get; init; }

    protected override void OnCreated() => Art.Missing += Show;

    protected override void OnDestroyed() => Art.Missing -= Show;

    void Show(string file)
    {
        var text = Notice.InfoText with { LocalizeParams = new Dictionary<string, UniversalTranslation> { ["FILE"] = new(file, IsTerm: false) } };
        this.InvokeWhen(static () => !MainScreenController.IsCovered, () => UnitorGame.EventAggregator?.Trigger(Notice with { InfoText = text }));
    }
}
