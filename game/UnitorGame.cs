using Engine;
using Framework.Core.Events;
using Framework.Core.Root;

namespace Game;

/// <summary>The root of this game. It owns the bus of all game events.</summary>
public sealed class UnitorGame : AGame
{
    readonly EventAggregator _gameEventAggregator = new();

    public static new UnitorGame? Instance => AGame.Instance as UnitorGame;

    public static EventAggregator? EventAggregator => Instance.OrNone()?._gameEventAggregator;

    protected override bool UseKeepAcrossScenes => true;

    protected override string GetNameForInstanceCreation() => "[UnitorGame]";

    protected override void Initialize() => RegisterService(_gameEventAggregator);
}
