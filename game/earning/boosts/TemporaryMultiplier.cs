namespace Game;

/// <summary>Multiplies something while its timer runs, also while the game is closed.</summary>
public class TemporaryMultiplier : GameModeTimerController
{
    /// <summary>On top of each addition, so that nobody feels cheated by the way there.</summary>
    const float GraceSeconds = 2;

    public required float Factor { get; init; }

    public bool IsActive => this.State == TimerState.Running;

    public virtual float MultiplierValue => Factor;

    public virtual void AddTimeOrStart(float seconds)
    {
        seconds += GraceSeconds;
        if (!IsActive) this.StartTimer(seconds);
        else this.AddTime(seconds - Math.Min(0, this.GetRemainingTimeInSeconds())); // it may be over and not know it yet
    }
}
