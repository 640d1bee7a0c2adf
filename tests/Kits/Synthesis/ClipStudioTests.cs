/*
 * Tests how ClipStudio loads, caches and schedules computed sounds. Recipe makes tiny recipes that
 * log each computation in _rendered, and Load waits for a clip with a time limit. By counting
 * computations and the files in a temporary folder, the tests tell whether a clip came from
 * memory, from disk or was computed anew. The scheduling tests hold one recipe back with an event,
 * so that the order of work does not depend on the speed of the machine.
 */
namespace Kits.Tests;

public sealed class ClipStudioTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("clips").FullName;
    private readonly List<string> _rendered = [];

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private ClipRecipe Recipe(string name, Action? during = null) =>
        new(
            name,
            () =>
            {
                // Recipes may run on several threads at once, and a List does not allow that
                // without a lock.
                lock (_rendered)
                    _rendered.Add(name);
                // Runs after the name was logged, so a computation that blocks or throws here
                // still counts.
                during?.Invoke();
                return [.1f, .2f, -.3f];
            }
        );

    /// <summary>
    /// The time limit turns a load that never ends into a failed test instead of a hanging run.
    /// </summary>
    private static Task<AudioClip> Load(ClipStudio studio, ClipRecipe recipe) =>
        studio.LoadAsync(recipe).WaitAsync(TimeSpan.FromMinutes(2));

    /// <param name="damage">What happens to the file between two starts.</param>
    [Theory]
    [InlineData("nothing", 1)]
    [InlineData("gone", 2)]
    [InlineData("cut short", 2)]
    [InlineData("one bit", 2)]
    [InlineData("empty", 2)]
    public async Task ClipsAreKeptOnDiskAndComputedAnewWhenDamaged(string damage, int expected)
    {
        var recipe = Recipe("click");
        // Each load uses a new studio, so the clip cannot come from the memory of an earlier one
        // and the file has to decide.
        var first = await Load(new ClipStudio { Cache = new ClipCache(_folder) }, recipe);

        string file = Directory.GetFiles(_folder).Single();
        byte[] bytes = File.ReadAllBytes(file);
        switch (damage)
        {
            case "gone":
                File.Delete(file);
                break;
            case "cut short":
                File.WriteAllBytes(file, bytes[..^1]);
                break;
            case "one bit":
                // Flips a single bit and keeps the length, so a check of the size alone would not
                // notice it.
                bytes[^2] ^= 4;
                File.WriteAllBytes(file, bytes);
                break;
            case "empty":
                File.WriteAllBytes(file, []);
                break;
        }

        // Two starts show that the damage is also repaired: the first may compute the clip again,
        // but the second must find a good file, or the count would reach 3.
        for (int start = 0; start < 2; start++)
        {
            var again = await Load(new ClipStudio { Cache = new ClipCache(_folder) }, recipe);
            Assert.Equal(first.Data.ToArray(), again.Data.ToArray());
        }
        Assert.Equal(expected, _rendered.Count);
    }

    [Fact]
    public async Task MusicStaysOnTheDiskAndIsReadFromThere()
    {
        // Ten samples more than may be kept in memory, so this clip has to stay on disk.
        var recipe = new ClipRecipe(
            "tune",
            static () => [.. Enumerable.Range(0, AudioClip.MostInMemory + 10).Select(static i => i % 100 / 100f)]
        );
        var studio = new ClipStudio { Cache = new ClipCache(_folder) };

        var clip = await Load(studio, recipe);
        var piece = new short[100];
        clip.Read(clip.Samples - 100, piece);

        Assert.True(clip.Data.IsEmpty);
        // Computes the tune again directly from the recipe, so the samples read from disk are
        // compared with an independent result.
        Assert.Equal(recipe.Render().Data[^100..].ToArray(), piece);
    }

    [Fact]
    public async Task AFolderThatCannotBeWrittenCostsNothingButTime()
    {
        // A plain file stands where the cache expects its folder, so nothing can be stored there.
        // The clip must load all the same.
        string file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");
        var studio = new ClipStudio { Cache = new ClipCache(file) };

        Assert.Equal(3, (await Load(studio, Recipe("click"))).Samples);
    }

    [Fact]
    public async Task WhatIsWantedComesBeforeWhatIsPrepared()
    {
        using var gate = new ManualResetEventSlim();
        var studio = new ClipStudio { Cache = new ClipCache(_folder) };
        var slow = Recipe("slow", gate.Wait);
        var others = Enumerable.Range(0, 5).Select(i => Recipe($"other {i}")).ToArray();
        // The slow recipe comes first and blocks at the gate, which holds up the preparation of
        // those behind it.
        studio.Prepare([slow, .. others]);

        // Both loads must finish while the gate is still closed: one clip was prepared last, the
        // other not at all. That "other 0" has not been computed shows that they really overtook
        // it.
        await Load(studio, others[4]);
        await Load(studio, Recipe("click"));
        Assert.DoesNotContain("other 0", _rendered);

        gate.Set();
        await Load(studio, others[3]);
        // Seven files are the slow one, the five others and "click". Only when all are there can
        // the check for double work below cover everything.
        Assert.True(
            SpinWait.SpinUntil(() => Directory.GetFiles(_folder, "*.clip").Length == 7, TimeSpan.FromMinutes(2))
        );
        Assert.Equal(_rendered.Count, _rendered.Distinct().Count());
    }

    /// <summary>Each loop needs a hundred megabytes while it is computed.</summary>
    [Fact]
    public async Task OneLoopIsComputedAtATimeAndGivesWayToThoseThatAreWanted()
    {
        using var begun = new ManualResetEventSlim();
        var studio = new ClipStudio { Cache = new ClipCache(_folder) };
        var (running, most) = (0, 0);
        ClipRecipe Loop(string name, Action<CancellationToken> work) =>
            new(
                name,
                stop =>
                {
                    // Counts the loops running at this moment and remembers the highest number,
                    // which must be 1 at the end.
                    most = Math.Max(most, Interlocked.Increment(ref running));
                    try
                    {
                        work(stop);
                        return new StereoSound(3, isLoop: true);
                    }
                    finally
                    {
                        // In a finally block because a cancelled loop leaves by an exception and
                        // must be counted out as well.
                        Interlocked.Decrement(ref running);
                    }
                },
                isSeamless: true
            );
        var later = Loop(
            "later",
            stop =>
            {
                // The first run reports that it has begun and then waits to be cancelled; the run
                // after that finds the event set and finishes at once.
                if (begun.IsSet)
                    return;
                begun.Set();
                stop.WaitHandle.WaitOne(TimeSpan.FromMinutes(2));
                stop.ThrowIfCancellationRequested();
            }
        );
        studio.Prepare(later);
        // Waits until the prepared loop is really running; otherwise there would be nothing to
        // give way.
        Assert.True(begun.Wait(TimeSpan.FromMinutes(2)));

        // Three loops are wanted at the same time, and each sleeps a little so that any overlap
        // would show in the count.
        await Task.WhenAll("abc".Select(name => Load(studio, Loop($"{name}", static _ => Thread.Sleep(20)))));
        // The loop that was interrupted must still be obtainable afterwards.
        Assert.Equal(3, (await Load(studio, later)).Samples);

        Assert.Equal(1, most);
    }

    [Fact]
    public async Task ALoadedClipIsThereAtOnceAndAFailureIsReportedAndMayBeTriedAgain()
    {
        var studio = new ClipStudio();
        var recipe = Recipe("click");
        var clip = await Load(studio, recipe);
        // There is no cache folder here, so the second load can only be answered from memory. It
        // has to be complete on return and give the same object.
        var again = studio.LoadAsync(recipe);
        Assert.True(again.IsCompletedSuccessfully);
        Assert.Same(clip, await again);

        bool isBroken = true;
        var fragile = Recipe(
            "fragile",
            () =>
            {
                if (isBroken)
                    throw new InvalidOperationException("no strings");
            }
        );
        var error = await Assert.ThrowsAsync<InvalidOperationException>(() => Load(studio, fragile));
        Assert.Equal("no strings", error.Message);
        // The recipe captures this variable, so the same recipe now succeeds. The load below
        // passes only if the earlier failure was not kept as the answer.
        isBroken = false;
        Assert.Equal(3, (await Load(studio, fragile)).Samples);
    }
}
