namespace Framework;

/// <summary>One value for one property of one object. Several of them make up a look.</summary>
public abstract class AStateValuePreset
{
    /// <summary>Sets it at once. An object that is gone is left out.</summary>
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
    /// <summary>In their order: of two that set the same property the later one counts.</summary>
    public static void Apply(this IReadOnlyList<AStateValuePreset> presets)
    {
        foreach (var preset in presets) preset.Apply();
    }
}
