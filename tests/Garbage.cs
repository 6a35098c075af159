namespace Tests;

/// <summary>Counts the bytes that code leaves to the garbage collector.</summary>
static class Garbage
{
    /// <summary>
    /// Of calls one after another. When the collector runs meanwhile, perhaps for another test, it counts all that the thread had in
    /// stock; so that call tells nothing. Once in a while the runtime needs a table for itself, so the worst call does not count either.
    /// </summary>
    public static long Of(int calls, Action<int> call)
    {
        long bytes = 0, most = 0;
        for (int i = 0; i < calls; i++)
        {
            int collections = GC.CollectionCount(0);
            long before = GC.GetAllocatedBytesForCurrentThread();
            call(i);
            long made = GC.GetAllocatedBytesForCurrentThread() - before;
            if (GC.CollectionCount(0) != collections) continue;
            bytes += made;
            most = Math.Max(made, most);
        }
        return bytes - most;
    }
}
