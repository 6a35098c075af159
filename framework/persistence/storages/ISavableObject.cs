namespace Framework;

public interface ISavableObject
{
    /// <returns>Whether the object was written to the disk.</returns>
    bool Save();

    /// <param name="callback">Called on the main thread when writing has ended, whether it succeeded or not.</param>
    /// <returns>False if writing could not begin. The callback is never called then.</returns>
    bool SaveAsync(Action<ASaveObject>? callback = null);
}
