namespace Benchmarks;

/// <summary>Writes messages in the format that a build server reads from the console.</summary>
public static class BuildServerMessages
{
    public static TextWriter Output { get; set; } = Console.Out;

    public enum ServiceMessageLogType { Normal, Warning, Failure }

    public enum ParameterType { ConfigurationParameter, EnvironmentVariable, SystemProperty }

    public static void MessageLog(string text, ServiceMessageLogType type = ServiceMessageLogType.Normal) =>
        Write("message", ("text", text), ("status", type.ToString().ToUpperInvariant()));

    public static void MessageException(Exception exception) =>
        Write("message", ("text", exception.Message), ("errorDetails", exception.StackTrace ?? ""), ("status", "ERROR"));

    public static void MessageProgressSingle(string message) => Write("progressMessage", message);
    public static void BeginMessageProgress(string message) => Write("progressStart", message);
    public static void EndMessageProgress(string message) => Write("progressFinish", message);

    public static void BeginMessageBlock(string name, string? description = null) =>
        Write("blockOpened", ("name", name), ("description", description));

    public static void EndMessageBlock(string name) => Write("blockClosed", ("name", name));

    public static void MessageBuildStop(string comment, bool reAddToQueue) =>
        Write("buildStop", ("comment", comment), ("readdToQueue", reAddToQueue ? "true" : "false"));

    /// <param name="identity">Problems with the same identity count as the same problem in later builds.</param>
    public static void MessageBuildProblem(string description, string? identity = null) =>
        Write("buildProblem", ("description", description), ("identity", identity));

    public static void MessageSetParameter(string name, string value, ParameterType type) => Write("setParameter", ("name", type switch
    {
        ParameterType.ConfigurationParameter => name,
        ParameterType.EnvironmentVariable => "env." + name,
        ParameterType.SystemProperty => "system." + name,
    }), ("value", value));

    static void Write(string kind, string text) => Output.WriteLine($"##teamcity[{kind} '{ReformatText(text)}']");

    /// <param name="values">The values of the message. Those whose text is null are omitted.</param>
    static void Write(string kind, params (string Name, string? Text)[] values)
    {
        var known = values.Where(static value => value.Text != null).Select(static value => $" {value.Name}='{ReformatText(value.Text!)}'");
        Output.WriteLine($"##teamcity[{kind}{string.Concat(known)}]");
    }

    /// <summary>Escapes the characters that have a special meaning in messages to the build server.</summary>
    static string ReformatText(string text) => text // "|" first, because the other replacements insert "|", too
        .Replace("|", "||").Replace("'", "|'").Replace("[", "|[").Replace("]", "|]").Replace("\n", "|n").Replace("\r", "|r");
}
