namespace Framework;

/// <summary>Something that can be unlocked for the player.</summary>
public interface IUnlockable
{
    /// <summary>Whether this was unlocked at the last check.</summary>
    bool Unlocked { get; }

    /// <summary>Returns the progress towards being unlocked, from 0 to 1.</summary>
    float GetUnlockedRatio();

    /// <param name="deepCheck">Whether implementations that store an earlier result should check again.</param>
    bool CheckUnlocked(bool deepCheck = false);
}

/// <summary>Something to unlock that can be copied, so that each copy has a state of its own.</summary>
public interface IRequirement : IUnlockable
{
    IRequirement GetCopy();
}

/// <summary>A requirement that counts how much a value has changed since the start.</summary>
public interface INumericValueRequirement
{
    float CurrentValue { get; }
    float ActivationValue { get; }
    float StartValue { get; }

    /// <summary>Restarts counting from the present value.</summary>
    void LoadCurrentValueAsStartValue();
}

/// <summary>Stores its state in an object that other code saves to a file.</summary>
public interface ISaveEnabled
{
    string SaveID { get; }

    /// <returns>False if the object's type is not supported.</returns>
    bool SaveToObject(object target);

    /// <inheritdoc cref="SaveToObject"/>
    bool LoadFromObject(object source);
}
