using Engine;

namespace Framework.Persistence.Remote;

/// <summary>
/// A setting that a remote value can replace. It is asked for once a run; until the answer comes, and when that cannot be read, the
/// game's own value holds.
/// </summary>
public class RemoteSwitch<T>(string key, T otherwise, Func<RemoteConfigValue, T> read)
{
    readonly PerRun<(bool IsAsked, T Value)> _here = new(() => (false, otherwise));

    public T Value
    {
        get
        {
            if (!_here.Value.IsAsked)
            {
                _here.Value.IsAsked = true;
                RemoteConfigFetcher.GetValue(key, Take);
            }
            return _here.Value.Value;
        }
    }

    void Take(RemoteConfigValue value)
    {
        if (!value.HasValue) return;
        try
        {
            _here.Value.Value = read(value);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            GameLog.Warn($"the value \"{value.StringValue}\" of \"{key}\" cannot be used: {e.Message}");
        }
    }

    public static implicit operator T(RemoteSwitch<T> setting) => setting.Value;
}

/// <summary>One that is on or off.</summary>
public sealed class RemoteFlag(string key, bool otherwise) : RemoteSwitch<bool>(key, otherwise, static value => value.BooleanValue);
