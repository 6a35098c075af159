using System.Globalization;

namespace Framework;

/// <summary>A value that is stored in a data asset, so that scene objects can share it without knowing each other.</summary>
public abstract class AVariable : DataAsset
{
    public event Action<AVariable>? OnChanged;

    public abstract object? GetValue();

    /// <summary>Sets the value. Throws an exception if it has another type than the variable.</summary>
    public abstract void SetValue(object? value);

    /// <summary>Notifies the listeners as if the value had changed.</summary>
    public void ForceUpdate() => DispatchChangeEvent();

    protected virtual void DispatchChangeEvent() => OnChanged?.Invoke(this);

    /// <param name="formatString">A .NET format for the value's type, such as "0.0"; null for the default format.</param>
    public virtual string ToString(string? formatString) => ToString();
}

/// <inheritdoc/>
public abstract class AVariable<T> : AVariable
{
    T _value = default!;

    /// <summary>Raised when the value has changed, with the variable and the previous value.</summary>
    public event Action<AVariable<T>, T>? OnValueChangedEvent;

    /// <summary>The value that the variable gets when its asset is loaded.</summary>
    public T InitialValue { get; set; } = default!;

    public T Value
    {
        get => _value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(_value, value)) return;
            var previous = _value;
            _value = value;
            DispatchChangeEvent(previous);
        }
    }

    public static implicit operator T(AVariable<T> variable) => variable.Value;

    /// <summary>
    /// Adds a listener and calls it at once with the present value. A listener that is added twice is still called only once per change.
    /// </summary>
    public void RegisterAutoUpdate(Action<AVariable<T>, T> autoUpdateCallback)
    {
        UnregisterAutoUpdate(autoUpdateCallback);
        OnValueChangedEvent += autoUpdateCallback;
        autoUpdateCallback(this, Value);
    }

    public void UnregisterAutoUpdate(Action<AVariable<T>, T> autoUpdateCallback) => OnValueChangedEvent -= autoUpdateCallback;

    public override object? GetValue() => Value;

    public override void SetValue(object? value) => Value = (T)value!;

    protected override void OnLoaded() => _value = InitialValue;

    protected override void DispatchChangeEvent() => DispatchChangeEvent(Value);

    protected virtual void DispatchChangeEvent(T oldValue)
    {
        OnValueChangedEvent?.Invoke(this, oldValue);
        base.DispatchChangeEvent();
    }

    protected virtual string? DefaultFormat => null;

    public override string ToString() => ToString(null);

    public override string ToString(string? formatString) =>
        Value is IFormattable value ? value.ToString(formatString ?? DefaultFormat, CultureInfo.InvariantCulture) : $"{Value}";
}
