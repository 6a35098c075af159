namespace Benchmarks;

/// <summary>Lines that a build server understands when a build writes them.</summary>
public static class BuildServerMessages
{
    public enum ServiceMessageLogType { Normal, Warning, Failure }

    public enum ParameterType { ConfigurationParameter, EnvironmentVariable, SystemProperty }

    public static string MessageLog(string text, ServiceMessageLogType type = ServiceMessageLogType.Normal) =>
        Message("message", ("text", text), ("status", type.ToString().ToUpperInvariant()));

    public static string MessageException(Exception exception) =>
        Message("message", ("text", exception.Message), ("errorDetails", exception.StackTrace ?? ""), ("status", "ERROR"));

    public static string MessageProgressSingle(string message) => Message("progressMessage", message);
    public static string BeginMessageProgress(string message) => Message("progressStart", message);
    public static string EndMessageProgress(string message) => Message("progressFinish", message);

    public static string BeginMessageBlock(string name, string? description = null) =>
        Message("blockOpened", ("name", name), ("description", description));

    public static string EndMessageBlock(string name) => Message("blockClosed", ("name", name));

    public static string MessageBuildStop(string comment, bool reAddToQueue) =>
        Message("buildStop", ("comment", comment), ("readdToQueue", reAddToQueue ? "true" : "false"));

    /// <param name="identity">Problems that share one count as the same from build to build.</param>
    public static string MessageBuildProblem(string description, string? identity = null) =>
        Message("buildProblem", ("description", description), ("identity", identity));

    public static string MessageSetParameter(string name, string value, ParameterType type) => Message("setParameter", ("name", type switch
    {
        ParameterType.ConfigurationParameter => name,
        ParameterType.EnvironmentVariable => "env." + name,
        ParameterType.SystemProperty => "system." + name,
    }), ("value", value));

    static string Message(string kind, string text) => $"##teamcity[{kind} '{ReformatText(text)}']";

    /// <param name="values">Those without a text are left out.</param>
    static string Message(string kind, params (string Name, string? Text)[] values) =>
        $"##teamcity[{kind}{string.Concat(values.Where(value => value.Text != null).Select(value => $" {value.Name}='{ReformatText(value.Text!)}'"))}]";

    /// <summary>The bar comes first, or those that the others bring would be doubled.</summary>
    static string ReformatText(string text) => text
        .Replace("|", "||").Replace("'", "|'").Replace("[", "|[").Replace("]", "|]").Replace("\n", "|n").Replace("\r", "|r");
}
