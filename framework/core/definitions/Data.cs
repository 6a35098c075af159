namespace Framework;

public static class Data
{
    /// <summary>
    /// A base class for settings. Each run of the game has one settings object per class, even if the content contains no asset of that
    /// class.
    /// </summary>
    /// <typeparam name="T">The settings class itself.</typeparam>
    public abstract class Settings<T> : DataAsset where T : Settings<T>, new()
    {
        static readonly PerRun<T> ThisRun = new(static () => Assets.First<T>() ?? new());

        /// <summary>The game's settings of this class, or an object with default values if the game declares none.</summary>
        public static T Instance => ThisRun.Value;
    }
}
