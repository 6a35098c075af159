namespace Framework;

public enum LogicGate { AND, OR, XOR, NAND, NOR, XNOR, TRUE, FALSE }

/// <summary>Whatever the nodes of a tree have to know. Passed on to all of them.</summary>
public class LogicParams
{
    public static readonly LogicParams Empty = new();
}

public interface ILogicState
{
    bool GetState(LogicParams logicParams);
}

/// <summary>Without inputs the three base gates are closed, and their opposites open.</summary>
public static class LogicGates
{
    public static bool GetState(LogicGate gate, IReadOnlyList<ILogicState>? inputs) => GetState(gate, inputs, LogicParams.Empty);

    public static bool GetState(LogicGate gate, IReadOnlyList<ILogicState>? inputs, LogicParams logicParams) => gate switch
    {
        LogicGate.AND => AND(inputs, logicParams),
        LogicGate.OR => OR(inputs, logicParams),
        LogicGate.XOR => XOR(inputs, logicParams),
        LogicGate.NAND => !AND(inputs, logicParams),
        LogicGate.NOR => !OR(inputs, logicParams),
        LogicGate.XNOR => !XOR(inputs, logicParams),
        LogicGate.TRUE => true,
        LogicGate.FALSE => false,
        _ => throw new ArgumentOutOfRangeException(nameof(gate), gate, null),
    };

    public static bool AND(IReadOnlyList<ILogicState>? inputs, LogicParams logicParams) =>
        inputs is { Count: > 0 } && inputs.All(input => input.GetState(logicParams));

    public static bool OR(IReadOnlyList<ILogicState>? inputs, LogicParams logicParams) =>
        inputs is { Count: > 0 } && inputs.Any(input => input.GetState(logicParams));

    /// <summary>Open while exactly one input is open.</summary>
    public static bool XOR(IReadOnlyList<ILogicState>? inputs, LogicParams logicParams) =>
        inputs is { Count: > 0 } && inputs.Where(input => input.GetState(logicParams)).Take(2).Count() == 1;
}
