/*
 * Runs message calls with Output replaced by a string writer and compares the captured text with
 * the expected content, which the test itself wraps in the ##teamcity frame and ends with a line
 * break.
 */
using static Benchmarks.BuildServerMessages;

namespace Tests;

public class BuildServerTests
{
    /// <summary>
    /// The vertical bar is the escape character, so a bar already in the text is doubled: a, CR,
    /// LF, b|n becomes a|r|nb||n.
    /// </summary>
    public static TheoryData<Action, string> Lines => new()
    {
        { () => MessageLog("it's [done]", ServiceMessageLogType.Warning), "message text='it|'s |[done|]' status='WARNING'" },
        { () => MessageLog("a\r\nb|n"), "message text='a|r|nb||n' status='NORMAL'" },
        { () => MessageException(new InvalidOperationException("no")), "message text='no' errorDetails='' status='ERROR'" },
        { () => BeginMessageProgress("half"), "progressStart 'half'" },
        { () => BeginMessageBlock("Build"), "blockOpened name='Build'" },
        { () => BeginMessageBlock("Build", "all"), "blockOpened name='Build' description='all'" },
        { () => MessageBuildStop("enough", reAddToQueue: true), "buildStop comment='enough' readdToQueue='true'" },
        { () => MessageBuildProblem("slow", "the 'frame'"), "buildProblem description='slow' identity='the |'frame|''" },
        { () => MessageSetParameter("a|b", "1", ParameterType.EnvironmentVariable), "setParameter name='env.a||b' value='1'" },
    };

    [Theory, MemberData(nameof(Lines))]
    public void Build_messages_are_written_in_the_format_of_TeamCity_with_special_characters_escaped(Action write, string content)
    {
        using var written = new StringWriter();
        var usual = Output;
        Output = written;
        write();
        // Output is static, so it must be restored before the assertion, which may throw and would
        // leave it pointing to a disposed writer.
        Output = usual;
        Assert.Equal($"##teamcity[{content}]{Environment.NewLine}", written.ToString());
    }
}
