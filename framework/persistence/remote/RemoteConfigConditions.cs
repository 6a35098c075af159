using System.Diagnostics.CodeAnalysis;
using Engine;
using Framework.Persistence.Json;
using Framework.Values.Conditions;
using Framework.Values.Small;
using Newtonsoft.Json;

namespace Framework.Persistence.Remote;

// Conditions that whoever runs the game decides. Until the remote values have come, and wherever one makes no sense, the default holds.

/// <summary>A remote value, or the part of it that lies at the end of a path.</summary>
interface IRemoteCondition
{
    string? RemoteId { get; }
    IReadOnlyList<string> RemoteKeyTree { get; }
}

static class RemoteConditions
{
    public static T ReadOr<T>(this IRemoteCondition condition, T otherwise)
    {
        if (condition.RemoteId is not { } id || !RemoteConfigFetcher.HasEnded) return otherwise;
        var value = RemoteConfigFetcher.GetValueImmediately(id);
        string path = string.Join('.', condition.RemoteKeyTree);
        if (value.TryGetChildValue(path, out var child))
            return child!.HasValue ? RemoteReader.Read(path == "" ? id : $"{id}.{path}", child, otherwise, WithinAttribute.AnyNumber) : otherwise;
        if (value.HasValue && value.JsonTokenValue == null) RemoteReader.Refuse(id, value, "it has no parts");
        return otherwise;
    }
}

[JsonTypeName("RemoteConfigBoolCondition")]
public sealed class RemoteConfigBoolCondition : ABoolCondition, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public bool DefaultValue { private get; init; }

    protected override bool GetValue() => this.ReadOr(DefaultValue);
}

[JsonTypeName("RemoteConfigIntCondition")]
public sealed class RemoteConfigIntCondition : AIntCondition, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public int DefaultValue { private get; init; }

    protected override bool TryGetValue(out int value)
    {
        value = this.ReadOr(DefaultValue);
        return RemoteId != null;
    }
}

[JsonTypeName("RemoteConfigStringCondition")]
public sealed class RemoteConfigStringCondition : AStringCondition, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public string DefaultValue { private get; init; } = "";

    protected override string? GetValue() => RemoteId == null ? null : this.ReadOr(DefaultValue);
}

/// <summary>Holds a remote moment against now, or against a fixed one.</summary>
[JsonTypeName("ConstRemoteConfigDateTimeCondition")]
public sealed class ConstRemoteConfigDateTimeCondition : AComparingCondition<UDateTime>, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultRemoteValue")] public UDateTime DefaultRemoteValue { private get; init; } = new();
    [JsonProperty("useCurrentTime")] public bool UseCurrentTime { private get; init; }
    [JsonProperty("activationValue")] public UDateTime FixedValue { private get; init; } = new();

    protected override UDateTime ActivationValue => UseCurrentTime ? Run.Clock.UtcNow : FixedValue;

    protected override bool TryGetValue([NotNullWhen(true)] out UDateTime? value)
    {
        value = this.ReadOr<DateTimeOffset?>(null)?.UtcDateTime ?? DefaultRemoteValue;
        return RemoteId != null;
    }
}

/// <summary>The remote value is itself a condition: a document that names its class.</summary>
[JsonTypeName("RemoteConfigCondition")]
public sealed class RemoteConfigCondition : ABoolCondition, IRemoteCondition
{
    ICondition? _currentCondition;
    bool _isRead;

    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public bool DefaultValue { private get; init; }

    protected override bool GetValue()
    {
        if (!_isRead && RemoteConfigFetcher.HasEnded) (_currentCondition, _isRead) = (this.ReadOr<ICondition?>(null), true);
        return _currentCondition?.Evaluate() ?? DefaultValue;
    }
}
