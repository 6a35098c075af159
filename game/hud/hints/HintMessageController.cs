namespace Game;

/// <summary>
/// A short message that drifts to the horizontal centre of the screen. Its animation must call <see cref="Despawn"/> at the end.
/// </summary>
public sealed class HintMessageController : Component
{
    public required Localize MessageLocalize { get; init; }
    public required Label MessageText { get; init; }
    public required Canvas MessageCanvas { get; init; }

    /// <summary>
    /// How fast the message drifts to the horizontal centre of the screen: the fraction of the remaining distance per frame.
    /// </summary>
    public required float LerpToCenterParameter { get; init; }

    public void SetTerm(string term) => MessageLocalize.Term = term;

    public void SetColor(Color color) => MessageText.Color = color;

    public void SetSortingLayer(int layer) => MessageCanvas.SortingLayer = layer;

    public void Despawn() => Pools.HintMessages.Despawn(Object);

    protected override void OnLateFrame()
    {
        var position = Object.Position;
        Object.Position = position with { X = position.X * (1 - LerpToCenterParameter) };
    }
}
