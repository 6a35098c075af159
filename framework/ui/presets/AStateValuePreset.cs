namespace Framework;

/// <summary>A value for one property of one object. A list of presets describes how something looks in a certain state.</summary>
public abstract class AStateValuePreset
{
    /// <summary>Gives the object's property the value of this preset. Does nothing if the object was destroyed.</summary>
    public abstract void Apply();
}

/// <inheritdoc/>
public abstract class AFixedValueStatePreset<TTarget, TValue>(TTarget target, TValue value, Action<TTarget, TValue> set) : AStateValuePreset
    where TTarget : EngineObject
{
    public sealed override void Apply()
    {
        if (target != null) set(target, value);
    }
}

public static class StateValuePresets
{
    /// <summary>Applies all presets in their order. If two set the same property, the later one counts.</summary>
    public static void Apply(this IReadOnlyList<AStateValuePreset> presets)
    {
        foreach (var preset in presets) preset.Apply();
    }
}
