/*
 * Checks that a PerRun variable keeps one value per game, across games in the same process and
 * across threads. The first two tests share the static Count, which is possible because each test
 * has a game of its own. The other two let many threads write or create values at once, to reveal
 * lost writes and values created twice.
 */
namespace Tests;

/// <summary>Tests that several games in one process have separate static variables, see <see cref="PerRun{T}"/>.</summary>
public class RunTests : GameTest
{
    static readonly PerRun<int> Count = new(() => 1);

    [Fact]
    public void Each_run_of_the_game_has_its_own_value_of_a_PerRun_variable()
    {
        Count.Value++;
        // The new game becomes the current one and starts from the initial value 1. Its increment
        // must not show in the first game, which has to be made current again afterwards.
        using (new Run(new RunOptions { DataFolder = Folder })) Assert.Equal(1, Count.Value++);
        Run.MakeCurrent();
        Assert.Equal(2, Count.Value);
    }

    [Fact]
    public async Task In_a_worker_thread_a_PerRun_variable_has_the_value_of_the_game_instance_that_started_the_thread()
    {
        Count.Value = 7;
        Assert.Equal(7, await Task.Run(() => Count.Value, TestContext.Current.CancellationToken));
        int seen = 0;
        var thread = new Thread(() =>
        {
            seen = Count.Value;
            // The posted action waits for the next frame, so the value is still 7 after Join and
            // becomes 8 only in Frame.
            Run.Post(() => Count.Value++);
        });
        thread.Start();
        thread.Join();
        Assert.Equal((7, 7), (seen, Count.Value));
        Frame();
        Assert.Equal(8, Count.Value);
    }

    [Fact]
    public void All_values_are_kept_if_several_threads_write_to_new_PerRun_variables_at_the_same_time()
    {
        var many = Enumerable.Range(0, 2_000).Select(_ => new PerRun<int>()).ToArray();
        Parallel.For(0, many.Length, i => many[i].Value = i);
        Assert.Equal(Enumerable.Range(0, many.Length), many.Select(one => one.Value));

        const int workers = 4;
        var shared = many.Select(_ => new PerRun<int>()).ToArray();
        // Value is returned by reference, so the increment changes the stored value itself. Four
        // workers add 1 to each variable, which makes 4.
        Parallel.For(0, workers, _ => Array.ForEach(shared, one => Interlocked.Increment(ref one.Value)));
        Assert.All(shared, one => Assert.Equal(workers, one.Value));
    }

    [Fact]
    public void The_initial_value_of_a_PerRun_variable_is_created_once_even_if_several_threads_read_it_at_the_same_time()
    {
        var values = new PerRun<string>[2];
        int made = 0;
        for (int i = 0; i < values.Length; i++)
        {
            int other = 1 - i;
            values[i] = new(() =>
            {
                Interlocked.Increment(ref made);
                // Keeps the creation going long enough for the other threads to arrive in the
                // middle of it.
                Thread.Sleep(20);
                // Both variables read each other. The inner read returns null, because the outer variable is still being created.
                return values[other].Value == null ? "inner" : "outer";
            });
        }
        var seen = new string[8];
        Thread[] threads = [.. seen.Select((_, i) => new Thread(() => seen[i] = values[i % 2].Value))];
        Array.ForEach(threads, thread => thread.Start());
        Array.ForEach(threads, thread => thread.Join());
        Assert.Equal(2, made);
        // Sorted, because it depends on timing which of the two variables is created first and
        // becomes "outer".
        Assert.Equal(["inner", "outer"], seen.Distinct().Order());
    }
}
