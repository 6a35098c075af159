namespace Engine;

/// <summary>What all online services lean on.</summary>
public static class CloudApp
{
    static readonly PerRun<Outcome> Script = new();

    /// <summary>For tests: how checks end.</summary>
    public static Outcome Next
    {
        get => Script.Value;
        set => Script.Value = value;
    }

    /// <summary>Whether everything that the services need is there.</summary>
    public static void CheckDependencies(Action<Outcome> callback) =>
        ServiceCall.Answer(ServiceSettings.Current.CheckSeconds, Next, callback);
}
