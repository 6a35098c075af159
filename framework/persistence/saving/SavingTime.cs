namespace Framework;

/// <summary>What a storage with changes waits for, the latest moment first.</summary>
public enum SavingTime { None, ApplicationPaused, OneSecond, EndOfFrame }

public interface IDataStorageDirty : IDirtyFlag
{
    /// <summary>Tells the storage and what it waited for before.</summary>
    event Action<IDataStorageDirty, SavingTime>? OnSavingTimeChangeEvent;

    SavingTime CurrentSavingTime { get; }

    /// <summary>Called when the time has come for which the storage waits.</summary>
    void SaveEventHandle(SavingTime savingTime);

    /// <summary>Waits for what another thread does for the storage.</summary>
    void FinishWork();
}
