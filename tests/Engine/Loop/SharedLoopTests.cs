using System.Diagnostics;

namespace Engine.Tests;

public sealed class SharedLoopTests
{
    [Fact]
    public void ItEndsWhileAllOtherThreadsAreBusy()
    {
        ThreadPool.GetMinThreads(out var threads, out _);
        var free = new ManualResetEventSlim();
        // Beyond its least number of threads, the pool adds only one or two a second. So help would come after half a
        // minute.
        for (int i = 0; i < threads + 60; i++)
            ThreadPool.QueueUserWorkItem(_ => free.Wait());
        var calls = new int[100];
        var watch = Stopwatch.StartNew();

        SharedLoop.Run(10, 100, i => Interlocked.Increment(ref calls[i]));

        free.Set();
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 15);
        Assert.All(calls[..10], count => Assert.Equal(0, count));
        Assert.All(calls[10..], count => Assert.Equal(1, count));
    }

    [Fact]
    public void AFailedCallStopsNoOther()
    {
        var calls = 0;

        Assert.Throws<IOException>(() => SharedLoop.Run(0, 50, CountOrFail));
        Assert.Equal(50, calls);

        void CountOrFail(int number)
        {
            Interlocked.Increment(ref calls);
            if (number == 7)
                throw new IOException();
        }
    }
}
