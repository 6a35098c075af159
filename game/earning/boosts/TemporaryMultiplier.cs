namespace Game;

/// <summary>A factor that applies while its timer runs. The timer goes on while the game is closed.</summary>
public class TemporaryMultiplier : GameModeTimerController
{
    /// <summary>Extra seconds for each start or extension of a boost.</summary>
    const float GraceSeconds = 2;

    public required float Factor { get; init; }

    public bool IsActive => this.State == TimerState.Running;

    public virtual float MultiplierValue => Factor;

    public virtual void AddTimeOrStart(float seconds)
    {
        seconds += GraceSeconds;
        if (!IsActive) this.StartTimer(seconds);
        // The remaining time is negative if the timer has run out but its state is not updated yet.
        else this.AddTime(seconds - Math.Min(0, this.GetRemainingTimeInSeconds()));
    }
}
