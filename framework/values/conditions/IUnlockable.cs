namespace Framework;

public interface IUnlockable
{
    /// <summary>Whether <see cref="CheckUnlocked"/> returned true when it was last called.</summary>
    bool Unlocked { get; }

    /// <summary>Returns the progress towards being unlocked, from 0 to 1.</summary>
    float GetUnlockedRatio();

    /// <param name="deepCheck">Whether to check again even if the result of an earlier check is stored. Implementations may ignore
    /// this.</param>
    bool CheckUnlocked(bool deepCheck = false);
}

/// <summary>An <see cref="IUnlockable"/> that can be copied. Each copy is unlocked independently.</summary>
public interface IRequirement : IUnlockable
{
    IRequirement GetCopy();
}

/// <summary>A requirement for the amount by which a value has changed. The change is measured from <see cref="StartValue"/>.</summary>
public interface INumericValueRequirement
{
    float CurrentValue { get; }
    float ActivationValue { get; }
    float StartValue { get; }

    /// <summary>Makes the present value the start value, so that only later changes count.</summary>
    void LoadCurrentValueAsStartValue();
}

/// <summary>An object that can store its state in another object, and load it from there.</summary>
public interface ISaveEnabled
{
    string SaveID { get; }

    /// <returns>False if the type of the given object is not supported.</returns>
    bool SaveToObject(object target);

    /// <inheritdoc cref="SaveToObject"/>
    bool LoadFromObject(object source);
}
