/*
 * Checks that models someone awaits are built before those that were merely asked for. The trees
 * block on a semaphore, so they occupy the builders until the test lets one go, and the door notes
 * how many trees were finished when its turn came.
 */
namespace Engine.Tests;

public sealed class ModelsTests
{
    [Fact]
    public void WhatThePlayerWaitsForIsBuiltBeforeWhatIsOnlySeen()
    {
        using var game = new TestGame();
        var mayBuild = new SemaphoreSlim(0);
        var built = 0;
        var builtBeforeDoor = int.MaxValue;
        // Twenty trees for each processor, so that many still queue when the door is requested.
        var seen = Enumerable.Range(0, Environment.ProcessorCount * 20).Select(_ => new Model("Tree", Build)).ToList();
        foreach (var tree in seen)
            Assert.Null(tree.GetIfReady(Display.Current.Detail));

        var door = new Model("Door", BuildDoor);
        var broken = new Model("Broken", _ => throw new InvalidDataException());
        // The door is listed twice and one model fails, yet the task has to complete successfully.
        // The failure shows when the broken model is read.
        var waiting = Models.PrepareAsync([door, broken, door]);

        // One builder becomes free. It must not turn to another tree.
        mayBuild.Release();
        try
        {
            game.Await(() => waiting.IsCompletedSuccessfully);
        }
        finally
        {
            // Also runs when the wait fails, or builders would stay blocked in Build.
            mayBuild.Release(seen.Count);
        }
        Assert.NotNull(door.GetIfReady(Display.Current.Detail));
        Assert.Throws<InvalidDataException>(() => broken.GetIfReady(Display.Current.Detail));
        // A single permit was given, so one tree at most can precede the door. A door that was
        // never built leaves int.MaxValue and fails.
        Assert.InRange(builtBeforeDoor, 0, 1);
        game.Await(() => seen.TrueForAll(tree => tree.GetIfReady(Display.Current.Detail) != null));

        Mesh BuildDoor(Detail detail)
        {
            builtBeforeDoor = Volatile.Read(ref built);
            return new Mesh("Door", [], []);
        }

        Mesh Build(Detail detail)
        {
            mayBuild.Wait();
            Interlocked.Increment(ref built);
            return new Mesh("Tree", [], []);
        }
    }
}
