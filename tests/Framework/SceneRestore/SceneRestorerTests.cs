/*
 * Checks that SceneRestorer returns a scene to its snapshot. Snapshot notes the state of the
 * restorable components, and Restore puts back places, parents and bodies. Bodies are held still
 * until OnRestoreCompleted is raised and then move freely again. Other things can take part by
 * implementing ISceneRestorable and calling Register.
 */
using Velmora.SceneRestore;

namespace Velmora.Tests;

public sealed class SceneRestorerTests
{
    [Fact]
    public void EverythingIsPutBackAndBodiesFallAgainOnceAllAreThere()
    {
        using var game = new TestGame();
        var restorer = game.Add(new SceneRestorer());
        var shelf = game.Add(new GameObject("Shelf", at: new(0, 5, 0)));
        var cup = new GameObject("Cup", at: new(1, 0, 0)) { new TransformRestorable() };
        shelf.Add(cup);
        var ball = game.Add(
            new GameObject("Ball", at: new(0, 9, 0))
            {
                new SphereCollider(),
                new Rigidbody { Mass = 3 },
                new RigidbodyRestorable(),
            }
        );
        var body = ball.Need<Rigidbody>();

        // Without a snapshot there is nothing to go back to, so this call must not disturb the
        // scene.
        restorer.Restore();
        restorer.Snapshot();
        cup.Transform.SetParent(null);
        cup.Transform.Position = new(7, 7, 7);
        body.Mass = 1;
        game.RunFor(1);
        Assert.True(ball.Transform.Position.Y < 8);

        var isDone = false;
        restorer.OnRestoreCompleted += () => isDone = true;
        restorer.Restore();
        Assert.Same(shelf, cup.Parent);
        // Under the shelf at (0, 5, 0), the cup's local (1, 0, 0) is (1, 5, 0) in the world.
        Assert.Equal(new Vector3(1, 5, 0), cup.Transform.Position);
        // The body is held at first; its own setting, false, comes back only with the completion.
        Assert.True(body.Kinematic);
        game.WaitFor(() => isDone, 1);
        Assert.Equal((false, 3f), (body.Kinematic, body.Mass));
        Assert.Equal(9, ball.Transform.Position.Y, .1f);
        game.RunFor(1);
        Assert.True(ball.Transform.Position.Y < 8);
    }

    [Fact]
    public void BodiesFallAgainAlsoAfterASnapshotThatFoundThemHeld()
    {
        using var game = new TestGame();
        var restorer = game.Add(new SceneRestorer());
        var ball = game.Add(
            new GameObject("Ball", at: new(0, 9, 0))
            {
                new SphereCollider(),
                new Rigidbody(),
                new RigidbodyRestorable(),
            }
        );
        restorer.Snapshot();
        restorer.Restore();
        // The body is still held by the restore. Recording that as its own state would leave it
        // kinematic for good.
        restorer.Snapshot();

        game.RunFor(1);

        Assert.True(ball.Transform.Position.Y < 8);
    }

    [Fact]
    public void OthersPutThemselvesBack()
    {
        using var game = new TestGame();
        // With RefreshOnSnapshot off, the TransformRestorable in the scene is not gathered, so the
        // clock is the only entry and the list is empty after Unregister.
        var restorer = game.Add(new SceneRestorer { RefreshOnSnapshot = false, PhysicsSettleTicks = 0 });
        var clock = new Clock();
        restorer.Register(clock);
        game.Add(new TransformRestorable());

        restorer.Snapshot();
        restorer.Restore();
        restorer.Unregister(clock);
        restorer.Restore();

        Assert.Empty(restorer.Restorables);
        Assert.Equal(1, clock.Restored);
    }

    private sealed class Clock : ISceneRestorable
    {
        public int Restored;

        public void Restore() => Restored++;
    }

    [Fact]
    public void AnObjectWhoseParentIsGoneStaysWhereItIs()
    {
        using var game = new TestGame();
        var restorer = game.Add(new SceneRestorer());
        var shelf = game.Add(new GameObject("Shelf", at: new(0, 2, 0)));
        var cup = new GameObject("Cup", at: new(1, 0, 0)) { new TransformRestorable() };
        shelf.Add(cup);
        restorer.Snapshot();

        cup.Transform.SetParent(null);
        shelf.Destroy();
        game.Step();
        // The noted parent no longer exists, so the cup must keep its world place (1, 2, 0) and
        // stay active.
        restorer.Restore();
        game.RunFor(.2f);

        Assert.True(cup.IsActive);
        Assert.Equal(new Vector3(1, 2, 0), cup.Transform.Position);
    }
}
