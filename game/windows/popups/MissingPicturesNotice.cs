namespace Game;

/// <summary>Names the files whose pictures are missing. The game goes on without them.</summary>
public sealed class MissingPicturesNotice : Component
{
    /// <summary>Its parameter FILE is the name.</summary>
    public required InGameNotification Notice { get; init; }

    protected override void OnCreated() => Art.Missing += Show;

    protected override void OnDestroyed() => Art.Missing -= Show;

    void Show(string file)
    {
        var text = Notice.InfoText with { LocalizeParams = new Dictionary<string, UniversalTranslation> { ["FILE"] = new(file, IsTerm: false) } };
        this.InvokeWhen(static () => !MainScreenController.IsCovered, () => UnitorGame.EventAggregator?.Trigger(Notice with { InfoText = text }));
    }
}
