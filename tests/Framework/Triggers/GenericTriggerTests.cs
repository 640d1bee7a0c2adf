/*
 * Checks which objects a trigger counts as inside, which one it calls the nearest, and that it can
 * look for them anew. Body builds the visitors, and the game runs for a moment after each change
 * so that the trigger can take notice.
 */
namespace Velmora.Tests;

public sealed class GenericTriggerTests
{
    private static GameObject Body(string name, Vector3 at, int layer = 0) =>
        new(name, at, layer: layer)
        {
            new SphereCollider { Radius = .5f },
            new Rigidbody { Kinematic = true },
        };

    [Fact]
    public void ItKnowsWhichObjectsAreInsideAndWhichIsNearest()
    {
        using var game = new TestGame();
        // The mask lets only layer 3 through. The body on layer 0 stands right at the centre and
        // would be the nearest if it were counted.
        var trigger = new GenericTrigger { LayerMask = 1u << 3 };
        game.Add(
            new GameObject("Yard")
            {
                new SphereCollider { Radius = 5, IsTrigger = true },
                trigger,
            }
        );
        var far = game.Add(Body("Far", new(3, 0, 0), layer: 3));
        var near = game.Add(Body("Near", new(0, 0, 1), layer: 3));
        game.Add(Body("Other layer", new(0, 0, 0)));

        game.RunFor(.1f);
        Assert.Equal(2, trigger.AllDetected.Count);
        Assert.Same(near, trigger.GetClosestXZ());

        // A destroyed object must not be given as the nearest any more.
        near.Destroy();
        game.RunFor(.1f);
        Assert.Same(far, trigger.GetClosestXZ());
    }

    [Fact]
    public void ARefreshFindsThemAgain()
    {
        using var game = new TestGame();
        var trigger = new GenericTrigger();
        game.Add(
            new GameObject("Yard")
            {
                new SphereCollider { Radius = 5, IsTrigger = true },
                trigger,
            }
        );
        game.Add(Body("Guest", default));
        game.RunFor(.1f);
        // The guest is forgotten here though it still stands inside, so only the refresh can bring
        // it back.
        trigger.Clear();
        var isDone = false;

        trigger.Refresh(() => isDone = true);
        game.RunFor(.2f);

        Assert.True(isDone && trigger.IsAnyDetected);
    }
}
