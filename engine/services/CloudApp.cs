namespace Engine;

/// <summary>Simulates the check whether the game's online services can be used.</summary>
public static class CloudApp
{
    static readonly PerRun<Outcome> ThisRun = new();

    /// <summary>The result that each check of the online services reports. Tests set it to let the check fail.</summary>
    public static Outcome Next
    {
        get => ThisRun.Value;
        set => ThisRun.Value = value;
    }

    /// <summary>
    /// Simulates a check of everything that the online services need. The callback gets <see cref="Next"/> on a later frame.
    /// </summary>
    public static void CheckDependencies(Action<Outcome> callback) =>
        ServiceCall.Answer(ServiceSettings.Current.CheckSeconds, Next, callback);
}
