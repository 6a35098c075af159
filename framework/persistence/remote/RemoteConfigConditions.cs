using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Framework;

// Conditions that whoever runs the game decides. Until the remote values have come, and wherever one makes no sense, the default holds.
// What is wrong with one is told once in a run.

/// <summary>A remote value, or the part of it that lies at the end of a path.</summary>
interface IRemoteCondition
{
    string? RemoteId { get; }
    IReadOnlyList<string> RemoteKeyTree { get; }
}

static class RemoteConditions
{
    /// <summary>The names of those that are being evaluated.</summary>
    static readonly PerRun<HashSet<string>> Asked = new(static () => []);

    extension(IRemoteCondition condition)
    {
        /// <summary>A blank one is none.</summary>
        public bool HasRemoteId => !string.IsNullOrWhiteSpace(condition.RemoteId);
    }

    static string NameOf(IRemoteCondition condition) => RemoteReader.NameOf(condition.RemoteId!, TreeOf(condition));

    /// <summary>A document can say null.</summary>
    static IReadOnlyList<string> TreeOf(IRemoteCondition condition) => condition.RemoteKeyTree ?? [];

    public static T ReadOr<T>(this IRemoteCondition condition, T otherwise) =>
        !condition.HasRemoteId || !RemoteConfigFetcher.HasEnded ? otherwise
        : condition.Try(() => RemoteReader.Read(condition.RemoteId!, TreeOf(condition), otherwise, WithinAttribute.AnyNumber), otherwise);

    /// <param name="document">What was read for the condition. One that leads back to itself makes no sense.</param>
    public static bool EvaluateOr(this IRemoteCondition condition, ICondition document, bool otherwise)
    {
        string name = NameOf(condition);
        if (!Asked.Value.Add(name)) throw new InvalidOperationException("it asks for itself");
        bool holds = condition.Try(document.Evaluate, otherwise);
        Asked.Value.Remove(name);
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

/// <summary>Holds a remote moment against now, or against a fixed one.</summary>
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

/// <summary>The remote value is itself a condition: a document that names its class.</summary>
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
