using System.Numerics;

namespace Game;

/// <summary>Shows a short message and plays a sound when the player tries something that is not possible now.</summary>
public sealed class HintMessagesManager : Singleton<HintMessagesManager>
{
    public required Template<HintMessageController> Template { get; init; }
    public required Color Negative { get; init; }

    public required GameModeTermSelector AllSlotsOccupied { get; init; }
    public required GameModeTermSelector TrackIsFull { get; init; }
    public required GameModeTermSelector TryAgainLater { get; init; }
    public required GameModeTermSelector UnavailableOffline { get; init; }
    public required GameModeTermSelector QuestNotFinished { get; init; }
    public required GameModeTermSelector NothingToMerge { get; init; }
    public required GameModeTermSelector InsufficientFunds { get; init; }

    public static string AllSlotsOccupiedTerm => Instance!.AllSlotsOccupied.Term;
    public static string TrackIsFullTerm => Instance!.TrackIsFull.Term;
    public static string TryAgainLaterTerm => Instance!.TryAgainLater.Term;
    public static string UnavailableOfflineTerm => Instance!.UnavailableOffline.Term;
    public static string QuestNotFinishedTerm => Instance!.QuestNotFinished.Term;
    public static string NothingToMergeTerm => Instance!.NothingToMerge.Term;
    public static string InsufficientFundsTerm => Instance!.InsufficientFunds.Term;

    /// <summary>The colour of messages that tell the player that something is not possible.</summary>
    public static Color ColorNegative => Instance!.Negative;

    /// <param name="term">The translation key of the message.</param>
    /// <param name="color">The colour of the text.</param>
    /// <param name="touched">The object at which the message appears, usually the one that the player touched. Its canvas shows the
    /// message.</param>
    public static void SpawnMessage(string term, Color color, SceneObject touched) =>
        SpawnMessage(term, color, touched.Position, touched.GetComponentInParent<Canvas>()!);

    /// <inheritdoc cref="SpawnMessage(string, Color, SceneObject)"/>
    /// <param name="position">The world position at which the message appears.</param>
    public static void SpawnMessage(string term, Color color, Vector3 position, Canvas canvas)
    {
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.InsufficientFunds);
        var message = Pools.HintMessages.Spawn(Instance!.Template, canvas.Object);
        message.Object.Position = position;
        message.SetTerm(term);
        message.SetColor(color);
        message.SetSortingLayer(canvas.SortingLayer);
    }
}
