/*
 * Spawns short refusal texts from a pool, and gives static access to the terms and the color that
 * are configured on the single instance. A caller passes a term, a color and the touched control
 * to SpawnMessage, which plays a sound and hands term and color to a HintMessageController. That
 * message goes back to Pools.HintMessages through its own Despawn.
 */
using Framework.Core.Singletons;
using Game.Model.Modes;
using Game.Model.Util;

namespace Game.Windows.Hints;

/// <summary>Answers a tap that must be refused: a short text rises at the place that was touched.</summary>
public sealed class HintMessagesManager : Singleton<HintMessagesManager>
{
    public required Template<HintMessageController> Template { private get; init; }
    public required GameModeTermSelector AllSlotsOccupied { private get; init; }
    public required GameModeTermSelector TrackIsFull { private get; init; }
    public required GameModeTermSelector TryAgainLater { private get; init; }
    public required GameModeTermSelector UnavailableOffline { private get; init; }
    public required GameModeTermSelector QuestNotFinished { private get; init; }
    public required GameModeTermSelector NothingToMerge { private get; init; }
    public required GameModeTermSelector InsufficientFunds { private get; init; }
    public required Color Negative { private get; init; }

    /// <summary>
    /// This and the properties below use Instance unchecked, so they may be read only while the
    /// manager exists.
    /// </summary>
    public static string AllSlotsOccupiedTerm => Instance!.AllSlotsOccupied.Term;
    public static string TrackIsFullTerm => Instance!.TrackIsFull.Term;
    public static string TryAgainLaterTerm => Instance!.TryAgainLater.Term;
    public static string UnavailableOfflineTerm => Instance!.UnavailableOffline.Term;
    public static string QuestNotFinishedTerm => Instance!.QuestNotFinished.Term;
    public static string NothingToMergeTerm => Instance!.NothingToMerge.Term;
    public static string InsufficientFundsTerm => Instance!.InsufficientFunds.Term;
    public static Color ColorNegative => Instance!.Negative;

    /// <param name="touched">The control that refuses. The text appears there, in the same canvas.</param>
    public static void SpawnMessage(string term, Color color, SceneObject touched)
    {
        // Without a manager the refusal is silent: neither sound nor text.
        if (Instance.OrNone() is not { } manager) return;
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.InsufficientFunds);
        // The touched control must lie under a Canvas, because the result of the search is used
        // unchecked.
        var message = Pools.HintMessages.Spawn(manager.Template, touched.GetUp<Canvas>()!.Object);
        // A reused message may still stand where its last use had drifted, so its place is set on
        // each spawn.
        message.Object.Position = touched.Position;
        message.Show(term, color);
    }
}
