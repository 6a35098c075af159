namespace Framework;

/// <summary>A condition that designers describe as data.</summary>
public interface ICondition
{
    bool Evaluate();
}
