namespace Framework;

/// <summary>The time at which a changed storage is saved. Higher values are earlier times.</summary>
public enum SavingTime { None, ApplicationPaused, OneSecond, EndOfFrame }

public interface IDataStorageDirty : IDirtyFlag
{
    /// <summary>Dispatched when <see cref="CurrentSavingTime"/> has changed, with the storage and the previous value.</summary>
    event Action<IDataStorageDirty, SavingTime>? OnSavingTimeChangeEvent;

    SavingTime CurrentSavingTime { get; }

    /// <summary>Saves the storage. Called at its <see cref="CurrentSavingTime"/>, or earlier if other storages are saved.</summary>
    void SaveEventHandle(SavingTime savingTime);

    /// <summary>Blocks until the storage has finished its asynchronous loading or saving. Returns at once if neither is running.</summary>
    void FinishWork();
}
