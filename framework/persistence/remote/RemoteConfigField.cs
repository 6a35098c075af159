using System.Diagnostics.CodeAnalysis;

namespace Framework;

/// <summary>A setting that a remote value can replace.</summary>
public interface IRemoteConfigField
{
    string Key { get; }

    /// <summary>
    /// The valid range of the setting. A time is measured in seconds. In a list or table, the range applies to each entry. Members of a
    /// record have ranges of their own.
    /// </summary>
    WithinAttribute Range { get; }

    /// <summary>
    /// The value in the source code. It applies if neither the remote value nor the one in <see cref="RemoteConfigGlobalData"/> can be
    /// used.
    /// </summary>
    object? DefaultValue { get; }
    object? CurrentValue { get; }
}

/// <summary>
/// A setting that a remote value can replace. The remote value is read once per run. If a part of it is invalid, the fault is logged and
/// the whole setting keeps the game's own value.
/// </summary>
/// <typeparam name="T">The type of the setting, such as a bool, a number, a text, a time, an enum, a record, an array or a
/// dictionary.</typeparam>
/// <param name="from">The smallest valid number; in seconds for a time.</param>
/// <param name="to">The greatest valid number; in seconds for a time.</param>
public class RemoteConfigField<T>(string key, T otherwise, double from = double.MinValue, double to = double.MaxValue) : IRemoteConfigField
{
    readonly PerRun<(bool IsRequested, T Value)> _thisRun = new(() => (false, otherwise));

    public string Key => key;

    /// <summary>
    /// The path to this setting in the JSON of the remote value: the names of nested properties. Empty if the setting is the whole value.
    /// </summary>
    public string[] RemoteKeyTree { get; init; } = [];

    public WithinAttribute Range { get; } = new(from, to);
    public object? DefaultValue => otherwise;
    public object? CurrentValue => Value;

    /// <summary>The value of the setting. Until the fetch of the remote values has ended, this is the value in the source code.</summary>
    public T Value
    {
        get
        {
            if (_thisRun.Value.IsRequested) return _thisRun.Value.Value;
            _thisRun.Value.IsRequested = true;
            RemoteConfigFetcher.UsedSettings.Add(this);
            if (RemoteConfigFetcher.HasEnded) ReadRemoteValue(); // read here, because a callback might run only after this getter has returned
            else RemoteConfigFetcher.DoWhenFetchFinished(ReadRemoteValue);
            return _thisRun.Value.Value;
        }
    }

    void ReadRemoteValue() => _thisRun.Value.Value = RemoteReader.Read(key, RemoteKeyTree, otherwise, Range);

    /// <summary>
    /// Gets the text of this setting, even if that text cannot be used. It comes from the remote value, or from the value that is built
    /// into the game if there is no remote one. Returns false if the text is missing.
    /// </summary>
    public bool GetJson([NotNullWhen(true)] out string? json)
    {
        json = RemoteConfigFetcher.GetValueImmediately(key).TryGetChildValue(RemoteKeyTree, out var value) && value.HasValue ? value.StringValue : null;
        return json != null;
    }

    public static implicit operator T(RemoteConfigField<T> setting) => setting.Value;
}

/// <summary>A setting that is on or off, and that a remote value can replace.</summary>
public sealed class RemoteFlag(string key, bool otherwise) : RemoteConfigField<bool>(key, otherwise);
