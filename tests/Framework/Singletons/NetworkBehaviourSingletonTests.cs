/*
 * Checks how a network singleton announces its first instance and that instance's end. Callbacks
 * registered before any lantern exists wait for the first one, a later one runs at once, and a
 * second lantern neither takes the first one's place nor sets them off again.
 */
namespace Velmora.Tests;

public sealed class NetworkBehaviourSingletonTests
{
    [Fact]
    public void WaitersAreCalledOnceForTheFirstOneAndForItsEnd()
    {
        using var game = new TestGame();
        var told = new List<string>();
        Lantern.OnInitialized(() => told.Add("waited"));
        Lantern.Initialized += () => told.Add("raised");

        var first = game.Add(new Lantern());
        game.Step();
        var second = game.Add(new Lantern());
        game.Step();
        Lantern.OnInitialized(() => told.Add("at once"));
        Lantern.OnDeinitialized(() => told.Add("gone"));

        Assert.Same(first, Lantern.Instance);
        Assert.True(first.IsLocal && !second.IsLocal);
        Assert.Equal(["waited", "raised", "at once"], told);

        // Destroying the second lantern must leave the first in place. Only the end of the first
        // empties the singleton and calls the waiter.
        second.GameObject.Destroy();
        game.Step();
        Assert.True(Lantern.InstanceExists);
        first.GameObject.Destroy();
        game.Step();
        Assert.False(Lantern.InstanceExists);
        Assert.Equal("gone", told[^1]);
    }

    private sealed class Lantern : NetworkBehaviourSingleton<Lantern>;
}
