namespace Framework;

/// <summary>A condition that designers describe as data. It is evaluated anew each time.</summary>
public interface ICondition
{
    bool Evaluate();
}
