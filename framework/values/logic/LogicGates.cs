namespace Framework;

public enum LogicGate { AND, OR, XOR, NAND, NOR, XNOR, TRUE, FALSE }

/// <summary>Information that is passed to all nodes of a logic tree when it is evaluated.</summary>
public class LogicParams
{
    public static readonly LogicParams Empty = new();
}

public interface ILogicState
{
    bool GetState(LogicParams logicParams);
}

/// <summary>Evaluates logic gates. If a gate has no inputs, AND, OR and XOR return false, and NAND, NOR and XNOR return true.</summary>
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

    /// <summary>Whether exactly one input is true.</summary>
    public static bool XOR(IReadOnlyList<ILogicState>? inputs, LogicParams logicParams) =>
        inputs is { Count: > 0 } && inputs.Where(input => input.GetState(logicParams)).Take(2).Count() == 1;
}
