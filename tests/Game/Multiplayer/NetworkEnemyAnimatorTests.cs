/*
 * Checks that NetworkEnemyAnimator carries animator changes from the deciding peer to all others,
 * including one that joins later. Gate builds the networked object, and the test compares the
 * animator states of the original and of its copy on a second peer.
 */
namespace Torvik.Multiplayer.Tests;

public sealed class NetworkEnemyAnimatorTests
{
    private static readonly AnimBool IsOpen = new("Is open");

    private static GameObject Gate() =>
        new("Gate")
        {
            new NetworkObject(),
            new NetworkEnemyAnimator(),
            new GameObject("Wings")
            {
                new Animator
                {
                    Controller = new()
                    {
                        ["Shut"] = new(new Clip("Shut", 1)) { { IsOpen, "Open" } },
                        ["Open"] = new(new Clip("Open", 1)),
                        ["Broken"] = new(new Clip("Broken", 1)),
                    },
                },
            },
        };

    [Fact]
    public void AllGamesSeeWhatTheOneThatDecidesTellsTheAnimatorAndNothingElse()
    {
        using var game = new TestGame();
        var match = NetworkRunner.StartSolo();
        var other = match.AddPeer();
        var gate = match.Spawn(Gate);
        game.RunFor(.2f);
        var copy = other.Find(gate.Id)!;

        // The copy's peer does not decide, so its change must have no effect on either side.
        copy.Need<NetworkEnemyAnimator>().Set(IsOpen, true);
        game.RunFor(.2f);
        Assert.Equal(("Shut", "Shut"), States());

        gate.Need<NetworkEnemyAnimator>().Set(IsOpen, true);
        game.RunFor(.2f);
        Assert.Equal(("Open", "Open"), States());
        // This peer joins after the change and must receive the current state, not just later
        // changes.
        var late = match.AddPeer();
        game.RunFor(.2f);
        Assert.Equal("Open", late.Find(gate.Id)!.GetInChildren<Animator>()!.State);

        gate.Need<NetworkEnemyAnimator>().PlayCustomAnimation("Broken");
        game.RunFor(.2f);
        Assert.Equal(("Broken", "Broken"), States());
        match.Shutdown();

        (string?, string?) States() => (gate.GetInChildren<Animator>()!.State, copy.GetInChildren<Animator>()!.State);
    }
}
