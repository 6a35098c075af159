namespace Framework;

/// <summary>Something that opens for the player.</summary>
public interface IUnlockable
{
    /// <summary>As of the last check.</summary>
    bool Unlocked { get; }

    /// <summary>From 0 to 1.</summary>
    float GetUnlockedRatio();

    /// <param name="deepCheck">For kinds that keep an answer: asks anew all the same.</param>
    bool CheckUnlocked(bool deepCheck = false);
}

/// <summary>One that can be handed out more than once.</summary>
public interface IRequirement : IUnlockable
{
    IRequirement GetCopy();
}

/// <summary>Counts from where its value stood at the start.</summary>
public interface INumericValueRequirement
{
    float CurrentValue { get; }
    float ActivationValue { get; }
    float StartValue { get; }

    /// <summary>Starts to count anew.</summary>
    void LoadCurrentValueAsStartValue();
}

/// <summary>Keeps its state in an object that somebody else saves.</summary>
public interface ISaveEnabled
{
    string SaveID { get; }

    /// <returns>False for an object that it does not know.</returns>
    bool SaveToObject(object target);

    /// <inheritdoc cref="SaveToObject"/>
    bool LoadFromObject(object source);
}
