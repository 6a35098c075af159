namespace Framework;

/// <summary>A yes or no that designers describe as data. Whatever it tests is read when it is asked.</summary>
public interface ICondition
{
    bool Evaluate();
}
