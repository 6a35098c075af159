/*
 * Closes the generic observables over common primitive types, without adding members. OBool to
 * ODouble hand their base class a start value and an optional change callback; OPBool to OPDouble
 * hand theirs a getter and a setter instead. Number types also pass themselves as the first type
 * argument, so that the base can refer to the concrete type.
 */
namespace Framework;

/// <summary>
/// The JSON name is a literal, here with a leading underscore, so renaming the class does not
/// change it.
/// </summary>
[JsonTypeName("_OBool")]
public sealed class OBool(bool value = false, ValueChanged<bool>? onValueChange = null) : Observable<bool>(value, onValueChange);

public sealed class OInt(int value = 0, ValueChanged<int>? onValueChange = null) : ObservableNumber<OInt, int>(value, onValueChange);

public sealed class OLong(long value = 0, ValueChanged<long>? onValueChange = null)
    : ObservableNumber<OLong, long>(value, onValueChange);

[JsonTypeName("OFloat")]
public sealed class OFloat(float value = 0, ValueChanged<float>? onValueChange = null)
    : ObservableNumber<OFloat, float>(value, onValueChange);

[JsonTypeName("ODouble")]
public sealed class ODouble(double value = 0, ValueChanged<double>? onValueChange = null)
    : ObservableNumber<ODouble, double>(value, onValueChange);

public sealed class OPBool(Func<bool>? getter, Action<bool>? setter) : ObservableProperty<bool>(getter, setter);

public sealed class OPInt(Func<int>? getter, Action<int>? setter) : ObservableNumberProperty<OPInt, int>(getter, setter);

public sealed class OPLong(Func<long>? getter, Action<long>? setter) : ObservableNumberProperty<OPLong, long>(getter, setter);

public sealed class OPFloat(Func<float>? getter, Action<float>? setter) : ObservableNumberProperty<OPFloat, float>(getter, setter);

public sealed class OPDouble(Func<double>? getter, Action<double>? setter) : ObservableNumberProperty<OPDouble, double>(getter, setter);
