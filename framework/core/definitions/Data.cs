namespace Framework;

public static class Data
{
    /// <summary>Settings that need no entry anywhere.</summary>
    /// <typeparam name="T">The settings themselves.</typeparam>
    public abstract class Settings<T> : DataAsset where T : Settings<T>, new()
    {
        static readonly PerRun<T> ThisRun = new(static () => Assets.First<T>() ?? new());

        /// <summary>The first of its type in the content, else a new one that stays for the run.</summary>
        public static T Instance => ThisRun.Value;
    }
}
