using System.Numerics;

namespace Game;

/// <summary>Answers what the player cannot do now with a short text that floats up from there, and with the mode's sound for it.</summary>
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

    /// <summary>The colour of refusals.</summary>
    public static Color ColorNegative => Instance!.Negative;

    /// <param name="term">What the player reads.</param>
    /// <param name="color">Of the letters.</param>
    /// <param name="touched">The message starts there, on the canvas that this stands on.</param>
    public static void SpawnMessage(string term, Color color, SceneObject touched) =>
        SpawnMessage(term, color, touched.Position, touched.GetComponentInParent<Canvas>()!);

    /// <inheritdoc cref="SpawnMessage(string, Color, SceneObject)"/>
    /// <param name="position">In the world.</param>
    /// <param name="canvas">The message is drawn in its layer.</param>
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
