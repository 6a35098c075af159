namespace Game;

/// <summary>One state of a machine that is always in one of several.</summary>
public abstract class AState<T>(T stateMachine) where T : class
{
    protected T StateMachine => stateMachine;

    public abstract void OnStateEnter();

    public abstract void OnStateExit();
}
