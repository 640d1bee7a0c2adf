/*
 * Walks a course of three chunks through LevelChunksManager and checks which chunk is current, how
 * far the level is unlocked and when a finish counts. Build sets up manager, chunks and
 * LevelConfig together; the manager gives the chunks their settings and keeps the unlocked index
 * in the config. A finish only moves the current index on; the next chunk has to be loaded by a
 * call.
 */
using Velmora.Levels;
using Velmora.Levels.LevelChunks;

namespace Velmora.Tests;

public sealed class LevelChunksTests
{
    /// <summary>
    /// The numbers come back as Crowd, so OnChunkLoaded shows whether a chunk got the settings of
    /// its own index.
    /// </summary>
    private static readonly LevelChunkSettings[] Settings = [new(1), new(2), new(3)];

    /// <summary>
    /// From 1 the next is 2; from the last, 2, it wraps to 0, and one step back wraps to 2 again.
    /// Unlocked stays 5 because it is already higher.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 5)]
    [InlineData(2, 0, 5)]
    public void TheNextChunkNeverTakesBackWhatIsUnlocked(int from, int to, int unlocked)
    {
        using var game = new TestGame();
        var (course, level) = Build(game);
        level.UnlockedChunkIndex = 5;
        course.Init(from);

        course.LoadNextChunk();
        Assert.Equal((to, unlocked), (course.CurrentChunkIndex, level.UnlockedChunkIndex));
        course.LoadPreviousChunk();
        Assert.Equal(from, course.CurrentChunkIndex);
    }

    [Fact]
    public void OneChunkAtATimeCanBeFinishedAndOnlyOnce()
    {
        using var game = new TestGame();
        var (course, level) = Build(game);
        List<int> loaded = [];
        var finished = 0;
        course.OnChunkLoaded += (chunk, index) => loaded.Add(index * 10 + chunk.Settings.Crowd);
        course.ChunkFinished += () => finished++;
        // Init brings 7 down to the last index, 2, and raises no OnChunkLoaded: the list checked
        // below starts with chunk 0.
        course.Init(7);
        Assert.Equal(2, course.CurrentChunkIndex);
        course.LoadChunkByIndex(0);
        Assert.Equal([true, false, false], course.Chunks.Select(static chunk => chunk.ChunkFinish.IsActive));

        var runner = game.Add(
            new GameObject("Runner", tag: "Player")
            {
                new Rigidbody { Kinematic = true },
                new SphereCollider { Radius = .5f },
            }
        );
        RunTo(0);
        RunTo(0);
        Assert.Equal(
            (1, 1, 1, false),
            (finished, course.CurrentChunkIndex, level.UnlockedChunkIndex, course.AllChunksCompleted)
        );
        for (var i = 1; i <= 2; i++)
        {
            course.LoadCurrentChunk();
            RunTo(i);
        }

        Assert.Equal([1, 12, 23], loaded);
        Assert.Equal(
            (3, 2, 2, true),
            (finished, course.CurrentChunkIndex, level.UnlockedChunkIndex, course.AllChunksCompleted)
        );

        // The player repeats an earlier part for practice.
        course.LoadChunkByIndex(0);
        RunTo(0);
        // Finishing chunk 0 again counts and leads to 1, but the unlocked index stays 2.
        Assert.Equal((4, 1, 2), (finished, course.CurrentChunkIndex, level.UnlockedChunkIndex));

        void RunTo(int chunk)
        {
            // Leaving for a moment makes the next move a new entry into the trigger; without it a
            // runner already standing there would not enter again.
            runner.Transform.Position = new(-20, 0, 0);
            game.RunFor(.1f);
            runner.Transform.Position = new(0, 0, chunk * 10);
            game.RunFor(.1f);
        }
    }

    private static (LevelChunksManager Course, LevelConfig Level) Build(TestGame game)
    {
        var level = new LevelConfig { SavePrefix = "test", LevelChunksSettings = Settings };
        LevelChunk[] chunks = [.. Settings.Select(static (_, i) => Chunk(i))];
        var course = new LevelChunksManager { Chunks = chunks, LevelConfig = level };
        game.Add(new GameObject("Course") { chunks.Select(static chunk => chunk.GameObject), course });
        return (course, level);
    }

    private static LevelChunk Chunk(int number)
    {
        var finish = new ChunkFinish();
        var chunk = new LevelChunk { ChunkFinish = finish };
        _ = new GameObject("Chunk", at: new(0, 0, number * 10))
        {
            new GameObject("Finish")
            {
                new SphereCollider { IsTrigger = true },
                finish,
            },
            chunk,
        };
        return chunk;
    }
}
