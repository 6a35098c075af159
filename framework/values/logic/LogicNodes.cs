namespace Framework;

/// <summary>A true or false value in the game's data, which can be combined from other such values.</summary>
public abstract class BaseLogicNode : DataAsset, ILogicState
{
    public abstract bool GetState(LogicParams logicParams);
}

/// <typeparam name="T">A marker type that keeps logic trees for different purposes apart.</typeparam>
public abstract class BaseLogicNode<T> : BaseLogicNode;

public class GateLogicNode<T> : BaseLogicNode<T>
{
    public LogicGate Gate { get; init; }
    public IReadOnlyList<BaseLogicNode<T>> Inputs { get; init; } = [];

    public override bool GetState(LogicParams logicParams) => LogicGates.GetState(Gate, Inputs, logicParams);
}

/// <summary>Wraps one node of a logic tree in an asset of its own.</summary>
public class SingleLogicNode<TNode, T> : BaseLogicNode where TNode : BaseLogicNode<T>
{
    public required TNode Logic { get; init; }

    public override bool GetState(LogicParams logicParams) => Logic.GetState(logicParams);
}
