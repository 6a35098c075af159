namespace Framework;

/// <summary>Configures how saves are read. Belongs in a scene that is loaded before any save file is read.</summary>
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

/// <summary>Lets older files refer to a class by a former short name. New files contain the current name.</summary>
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
