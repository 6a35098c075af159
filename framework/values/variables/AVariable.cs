using System.Globalization;

namespace Framework;

/// <summary>Designer data that scene objects share without knowing each other.</summary>
public abstract class AVariable : DataAsset
{
    public event Action<AVariable>? OnChanged;

    public abstract object? GetValue();

    /// <summary>A value of another type is an error.</summary>
    public abstract void SetValue(object? value);

    /// <summary>Tells the value as if it had changed.</summary>
    public void ForceUpdate() => DispatchChangeEvent();

    protected virtual void DispatchChangeEvent() => OnChanged?.Invoke(this);

    /// <param name="formatString">Of its type, such as "0.0"; none for the usual text.</param>
    public virtual string ToString(string? formatString) => ToString();
}

/// <inheritdoc/>
public abstract class AVariable<T> : AVariable
{
    T _value = default!;

    /// <summary>With the variable and the value before the change.</summary>
    public event Action<AVariable<T>, T>? OnValueChangedEvent;

    /// <summary>Counts when the variable is loaded.</summary>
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

    /// <summary>For a listener that also wants the value at once. However often it comes, it is there once.</summary>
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
