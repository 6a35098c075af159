/*
 * Base for states that reach their shared machine through StateMachine and define what entering
 * and leaving do.
 */
namespace Game;

public abstract class AState<T>(T stateMachine) where T : class
{
    protected T StateMachine => stateMachine;

    public abstract void OnStateEnter();

    public abstract void OnStateExit();
}
