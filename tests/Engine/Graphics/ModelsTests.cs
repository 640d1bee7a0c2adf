namespace Engine.Tests;

public sealed class ModelsTests
{
    [Fact]
    public void WhatThePlayerWaitsForIsBuiltBeforeWhatIsOnlySeen()
    {
        using var game = new TestGame();
        var built = 0;
        var builtBeforeDoor = int.MaxValue;
        var seen = Enumerable.Range(0, Environment.ProcessorCount * 20).Select(_ => new Model("Tree", Build)).ToList();
        foreach (var tree in seen)
            Assert.Null(tree.GetIfReady(Display.Current.Detail));

        var door = new Model("Door", BuildDoor);
        var broken = new Model("Broken", _ => throw new InvalidDataException());
        var waiting = Models.PrepareAsync([door, broken, door]);

        game.WaitFor(() => Pause(waiting.IsCompletedSuccessfully));
        Assert.NotNull(door.GetIfReady(Display.Current.Detail));
        Assert.Throws<InvalidDataException>(() => broken.GetIfReady(Display.Current.Detail));
        Assert.InRange(builtBeforeDoor, 0, seen.Count / 2);
        game.WaitFor(() => Pause(seen.TrueForAll(tree => tree.GetIfReady(Display.Current.Detail) != null)));

        Mesh BuildDoor(Detail detail)
        {
            builtBeforeDoor = Volatile.Read(ref built);
            return new Mesh("Door", [], []);
        }

        Mesh Build(Detail detail)
        {
            Thread.Sleep(5);
            Interlocked.Increment(ref built);
            return new Mesh("Tree", [], []);
        }
    }

    /// <summary>Frames of a test take no real time, but building does.</summary>
    private static bool Pause(bool isDone)
    {
        if (!isDone)
            Thread.Sleep(1);
        return isDone;
    }
}
