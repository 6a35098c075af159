/*
 * Closes the generic AVariable over concrete value types, giving each a non-generic class; only
 * the float and double ones override its default format.
 */
using System.Numerics;

namespace Framework;

public sealed class BoolVariable : AVariable<bool>;

public sealed class IntVariable : AVariable<int>;

public sealed class FloatVariable : AVariable<float>
{
    /// <summary>
    /// Rounds and pads to two decimals, so 2.5 becomes 2.50.
    /// </summary>
    protected override string DefaultFormat => "0.00";
}

public sealed class DoubleVariable : AVariable<double>
{
    protected override string DefaultFormat => "0.00";
}

public sealed class StringVariable : AVariable<string?>;

public sealed class Vector2Variable : AVariable<Vector2>;

public sealed class Vector3Variable : AVariable<Vector3>;

public sealed class FloatRangeVariable : AVariable<FloatRange>;
