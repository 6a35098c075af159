using System.Diagnostics.CodeAnalysis;

namespace Framework;

/// <summary>A setting that a remote value can replace.</summary>
public interface IRemoteConfigField
{
    string Key { get; }

    /// <summary>Of the numbers that make sense. A record has them at its members.</summary>
    WithinAttribute Range { get; }

    /// <summary>What holds without a remote value, and wherever that makes no sense.</summary>
    object? DefaultValue { get; }
    object? CurrentValue { get; }
}

/// <summary>
/// The one way to declare a setting that a remote value can replace: a yes or no, a number, a text, a time, or a record, list or table of
/// them. It is asked for once a run. What cannot be read or lies out of range keeps the game's own value, in a record member by member,
/// and the log says so.
/// </summary>
/// <param name="from">The least number that makes sense, in seconds for a time.</param>
/// <param name="to">The greatest.</param>
public class RemoteConfigField<T>(string key, T otherwise, double from = double.MinValue, double to = double.MaxValue) : IRemoteConfigField
{
    readonly PerRun<(bool IsAsked, T Value)> _here = new(() => (false, otherwise));

    public string Key => key;

    /// <summary>Names the way to a part of the value; empty for all of it.</summary>
    public string[] RemoteKeyTree { get; init; } = [];

    public WithinAttribute Range { get; } = new(from, to);
    public object? DefaultValue => otherwise;
    public object? CurrentValue => Value;

    /// <summary>The game's own until the remote values have come.</summary>
    public T Value
    {
        get
        {
            if (_here.Value.IsAsked) return _here.Value.Value;
            _here.Value.IsAsked = true;
            RemoteConfigFetcher.UsedSettings.Add(this);
            if (RemoteConfigFetcher.HasEnded) Take(); // also while it tells that it has
            else RemoteConfigFetcher.DoWhenFetchFinished(Take);
            return _here.Value.Value;
        }
    }

    void Take() => _here.Value.Value = RemoteReader.Read(key, RemoteKeyTree, otherwise, Range);

    /// <summary>The remote text as it is now, whether it makes sense or not.</summary>
    public bool GetJson([NotNullWhen(true)] out string? json)
    {
        json = RemoteConfigFetcher.GetValueImmediately(key).TryGetChildValue(RemoteKeyTree, out var value) && value.HasValue ? value.StringValue : null;
        return json != null;
    }

    public static implicit operator T(RemoteConfigField<T> setting) => setting.Value;
}

/// <summary>One that is on or off.</summary>
public sealed class RemoteFlag(string key, bool otherwise) : RemoteConfigField<bool>(key, otherwise);
