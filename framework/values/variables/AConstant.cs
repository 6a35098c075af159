namespace Framework;

/// <summary>A data asset with a value that never changes.</summary>
public abstract class AConstant : DataAsset;

/// <inheritdoc/>
public abstract class AConstant<T> : AConstant
{
    public required T Value { get; init; }

    public static implicit operator T(AConstant<T> constant) => constant.Value;
}

/// <summary>A data asset that refers to an object template.</summary>
public sealed class TemplateReference : AConstant<Template>;
