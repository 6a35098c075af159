namespace Framework;

/// <summary>
/// Arrays of listeners that are replaced instead of changed, so that a listener can add or remove others while it is called.
/// </summary>
static class Listeners
{
    public static void Add<T>(ref T[] list, T listener) where T : Delegate
    {
        if (Array.IndexOf(list, listener) < 0) list = [.. list, listener];
    }

    public static void Remove<T>(ref T[] list, T listener) where T : Delegate
    {
        int index = Array.IndexOf(list, listener);
        if (index >= 0) list = [.. list.AsSpan(0, index), .. list.AsSpan(index + 1)];
    }

    public static T[] TakeAll<T>(ref T[] list)
    {
        var all = list;
        if (all.Length > 0) list = [];
        return all;
    }

    public static void Call<T, TArguments>(T[] list, TArguments arguments, Action<T, TArguments> call) where T : Delegate
    {
        foreach (var listener in list) SafeCall.Invoke(listener, arguments, call, "signal", BaseSignal.LogException);
    }
}
