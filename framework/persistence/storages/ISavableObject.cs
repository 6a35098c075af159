namespace Framework;

public interface ISavableObject
{
    /// <returns>Whether it is on the disk.</returns>
    bool Save();

    /// <param name="callback">Called on the main thread when the writing has ended, well or not.</param>
    /// <returns>False if nothing was started; then the callback is never called.</returns>
    bool SaveAsync(Action<ASaveObject>? callback = null);
}
