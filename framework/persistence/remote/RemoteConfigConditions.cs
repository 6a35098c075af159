using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Framework;

// The conditions in this file depend on remote values. Each condition has a default value, which it uses until the remote values have been
// fetched. After that, it uses the default only if neither the remote value nor its substitute in RemoteConfigGlobalData is usable. Each
// unusable value is logged once per run.

/// <summary>A condition that depends on a remote value. <see cref="RemoteKeyTree"/> can select a part of that value.</summary>
interface IRemoteCondition
{
    string? RemoteId { get; }
    IReadOnlyList<string> RemoteKeyTree { get; }
}

static class RemoteConditions
{
    /// <summary>The names of the remote values whose conditions are being evaluated, to find a condition that refers to itself.</summary>
    static readonly PerRun<HashSet<string>> BeingEvaluated = new(static () => []);

    extension(IRemoteCondition condition)
    {
        public bool HasRemoteId => !string.IsNullOrWhiteSpace(condition.RemoteId);
    }

    static string NameOf(IRemoteCondition condition) => RemoteReader.NameOf(condition.RemoteId!, GetKeyTree(condition));

    /// <summary>
    /// Returns the path to the part of the remote value that the condition uses: the names of nested JSON properties. Empty for the whole
    /// value.
    /// </summary>
    static IReadOnlyList<string> GetKeyTree(IRemoteCondition condition) => condition.RemoteKeyTree ?? [];

    public static T ReadOr<T>(this IRemoteCondition condition, T otherwise) =>
        !condition.HasRemoteId || !RemoteConfigFetcher.HasEnded ? otherwise
        : condition.Try(() => RemoteReader.Read(condition.RemoteId!, GetKeyTree(condition), otherwise, WithinAttribute.AnyNumber), otherwise);

    /// <param name="document">The condition to evaluate. It is the content of the remote value to which <paramref name="condition"/>
    /// refers.</param>
    public static bool EvaluateOr(this IRemoteCondition condition, ICondition document, bool otherwise)
    {
        string name = NameOf(condition);
        if (!BeingEvaluated.Value.Add(name)) throw new InvalidOperationException("it asks for itself");
        bool holds = condition.Try(document.Evaluate, otherwise);
        BeingEvaluated.Value.Remove(name);
        return holds;
    }

    static T Try<T>(this IRemoteCondition condition, Func<T> ask, T otherwise)
    {
        var answer = otherwise;
        if (SafeCall.Catch(() => answer = ask()) is { } error)
            RemoteReader.Refuse(NameOf(condition), RemoteConfigFetcher.GetValueImmediately(condition.RemoteId!), error.Message);
        return answer;
    }
}

[JsonTypeName("RemoteConfigBoolCondition")]
public sealed class RemoteConfigBoolCondition : ABoolCondition, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public bool DefaultValue { get; init; }

    protected override bool GetValue() => this.ReadOr(DefaultValue);
}

[JsonTypeName("RemoteConfigIntCondition")]
public sealed class RemoteConfigIntCondition : AIntCondition, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public int DefaultValue { get; init; }

    protected override bool TryGetValue(out int value)
    {
        value = this.ReadOr(DefaultValue);
        return this.HasRemoteId;
    }
}

[JsonTypeName("RemoteConfigStringCondition")]
public sealed class RemoteConfigStringCondition : AStringCondition, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public string DefaultValue { get; init; } = "";

    protected override string? GetValue() => this.HasRemoteId ? this.ReadOr(DefaultValue) : null;
}

/// <summary>
/// Compares a remote time with the current time if <see cref="UseCurrentTime"/> is set, otherwise with <see cref="FixedValue"/>.
/// </summary>
[JsonTypeName("ConstRemoteConfigDateTimeCondition")]
public sealed class ConstRemoteConfigDateTimeCondition : AComparingCondition<UDateTime>, IRemoteCondition
{
    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultRemoteValue")] public UDateTime DefaultRemoteValue { get; init; } = new();
    [JsonProperty("useCurrentTime")] public bool UseCurrentTime { get; init; }
    [JsonProperty("activationValue")] public UDateTime FixedValue { get; init; } = new();

    protected override UDateTime ActivationValue => UseCurrentTime ? Run.Clock.UtcNow : FixedValue;

    protected override bool TryGetValue([NotNullWhen(true)] out UDateTime? value)
    {
        value = this.ReadOr<DateTimeOffset?>(null)?.UtcDateTime ?? DefaultRemoteValue;
        return this.HasRemoteId;
    }
}

/// <summary>Evaluates another condition, which is stored as JSON in a remote value.</summary>
[JsonTypeName("RemoteConfigCondition")]
public sealed class RemoteConfigCondition : ABoolCondition, IRemoteCondition
{
    ICondition? _currentCondition;
    bool _isRead;

    [JsonProperty("remoteId")] public string? RemoteId { get; init; }
    [JsonProperty("remoteKeyTree")] public IReadOnlyList<string> RemoteKeyTree { get; init; } = [];
    [JsonProperty("defaultValue")] public bool DefaultValue { get; init; }

    protected override bool GetValue()
    {
        if (!_isRead && RemoteConfigFetcher.HasEnded) (_currentCondition, _isRead) = (this.ReadOr<ICondition?>(null), true);
        return _currentCondition == null ? DefaultValue : this.EvaluateOr(_currentCondition, DefaultValue);
    }
}
