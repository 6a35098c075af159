namespace Framework;

[JsonTypeName("_OBool")]
public sealed class OBool(bool value = false, ValueChanged<bool>? onValueChange = null) : Observable<bool>(value, onValueChange);

public sealed class OInt(int value = 0, ValueChanged<int>? onValueChange = null) : ObservableNumber<OInt, int>(value, onValueChange);
