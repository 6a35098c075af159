namespace Framework;

/// <summary>Switches of the saves, for a scene that comes before the first load.</summary>
public sealed class SavingOptions : Component
{
    /// <inheritdoc cref="JsonDataStorageUtils.WarnAboutMissingMember"/>
    public bool WarnAboutMissingMember { get; init; }

    /// <inheritdoc cref="JsonDataStorageUtils.IgnoreMissingTypeInBinder"/>
    public bool IgnoreMissingTypeInBinder { get; init; } = true;

    protected override void OnCreated()
    {
        JsonDataStorageUtils.WarnAboutMissingMember = WarnAboutMissingMember;
        JsonDataStorageUtils.IgnoreMissingTypeInBinder = IgnoreMissingTypeInBinder;
    }
}

public readonly record struct AliasName(string Alias, string ExistingName);

/// <summary>Lets old files say an old name of a class. They are written with its present one.</summary>
public sealed class JsonTypeBinderFixer : Component
{
    public IReadOnlyList<AliasName> NameToTypeBinds { get; init; } = [];

    protected override void OnCreated()
    {
        var binder = JsonDataStorageUtils.SerializationBinder;
        foreach (var (alias, existingName) in NameToTypeBinds)
        {
            if (binder.BindToType(existingName) is { } type) binder.BindNameToTypeOnly(alias, type);
            else GameLog.Error($"\"{alias}\" cannot stand for \"{existingName}\": no class has that name.");
        }
    }
}
