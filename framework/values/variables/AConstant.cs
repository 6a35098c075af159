namespace Framework;

/// <summary>Designer data that the game only reads.</summary>
public abstract class AConstant : DataAsset;

/// <inheritdoc/>
public abstract class AConstant<T> : AConstant
{
    public required T Value { get; init; }

    public static implicit operator T(AConstant<T> constant) => constant.Value;
}

/// <summary>Names an object template.</summary>
public sealed class TemplateReference : AConstant<Template>;
