using Game.Model.Util;

namespace Game.Windows.Hints;

/// <summary>One refusal. It drifts towards the middle of the screen, where there is room to read; its clip ends with <see cref="Despawn"/>.</summary>
public sealed class HintMessageController : Component, IPooled
{
    public required Localize Message { private get; init; }
    public required Label Text { private get; init; }

    /// <summary>The share of the way that is done in each frame.</summary>
    public float LerpToCenterParameter { private get; init; } = 0.05f;

    public void Show(string term, Color color) => (Message.Term, Text.Color) = (term, color);

    protected override void OnLateFrame()
    {
        var place = Object.Position;
        Object.Position = place with { X = place.X * (1 - LerpToCenterParameter) };
    }

    public void Despawn() => Pools.HintMessages.Despawn(Object);
}
