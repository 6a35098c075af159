namespace Game;

/// <summary>One message on its way to the middle of the screen. Its animation ends with <see cref="Despawn"/>.</summary>
public sealed class HintMessageController : Component
{
    public required Localize MessageLocalize { get; init; }
    public required Label MessageText { get; init; }
    public required Canvas MessageCanvas { get; init; }

    /// <summary>The share of the way that it drifts in one frame.</summary>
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
