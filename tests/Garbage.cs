namespace Tests;

/// <summary>Measures how much memory some code allocates.</summary>
static class Garbage
{
    /// <summary>
    /// Returns the number of bytes that several calls allocate. The call that allocates most does not count, because the runtime sometimes
    /// needs memory for itself. Calls during a garbage collection do not count either, since the runtime then reports too much.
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
