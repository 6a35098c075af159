namespace Framework;

/// <summary>A yes or no that designers build from others.</summary>
public abstract class BaseLogicNode : DataAsset, ILogicState
{
    public abstract bool GetState(LogicParams logicParams);
}

/// <typeparam name="T">Keeps trees for different things apart.</typeparam>
public abstract class BaseLogicNode<T> : BaseLogicNode;

public class GateLogicNode<T> : BaseLogicNode<T>
{
    public LogicGate Gate { get; init; }
    public IReadOnlyList<BaseLogicNode<T>> Inputs { get; init; } = [];

    public override bool GetState(LogicParams logicParams) => LogicGates.GetState(Gate, Inputs, logicParams);
}

/// <summary>Gives one node a place among others.</summary>
public class SingleLogicNode<TNode, T> : BaseLogicNode where TNode : BaseLogicNode<T>
{
    public required TNode Logic { get; init; }

    public override bool GetState(LogicParams logicParams) => Logic.GetState(logicParams);
}
