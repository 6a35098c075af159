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
