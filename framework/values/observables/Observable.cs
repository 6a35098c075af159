using Newtonsoft.Json;

namespace Framework;

/// <summary>An observable that stores its value itself. Assigning an equal value does not notify the listeners.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class Observable<T>(T value = default!, ValueChanged<T>? onValueChange = null) : AObservable<T>(onValueChange)
{
    [JsonProperty("V")] T _value = value;

    protected override T GetValue() => _value;

    protected override bool SetValue(T newValue)
    {
        if (EqualityComparer<T>.Default.Equals(_value, newValue)) return false;
        _value = newValue;
        return true;
    }

    public override void Dispose()
    {
        base.Dispose();
        _value = default!;
    }
}
