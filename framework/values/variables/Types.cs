namespace Framework;

public sealed class IntVariable : AVariable<int>;

public sealed class FloatVariable : AVariable<float>
{
    protected override string DefaultFormat => "0.00";
}

public sealed class FloatRangeVariable : AVariable<FloatRange>;
