namespace Framework;

/// <summary>What is called at a moment of a <see cref="TransformAnimatorUltimate"/>.</summary>
/// <param name="Target">It belongs to that movement: only called while there is one, also by the time that is its own.</param>
public sealed record TransformAction(TransformAction.Events Event, TransformAction.Targets Target, Action ProcessAction)
{
    public enum Events { Enable, StartDelayFirstTime, Start, End, OnPlay }

    public enum Targets { Position, Rotation, Scale }
}
