/*
 * Checks that the registries give objects and bodies back the state they had when first
 * registered. The tests register things, disturb them and then call RestoreAll. A body also gets
 * its old parent and place back when withPlace asks for it.
 */
namespace Velmora.Tests;

public sealed class RegistryTests
{
    [Fact]
    public void EverythingComesBackAsItWasAtFirst()
    {
        using var game = new TestGame();
        var (on, off, lost) = (new GameObject("On"), new GameObject("Off", active: false), new GameObject("Lost"));
        foreach (var thing in (GameObject[])[on, off, lost])
            game.Add(thing);
        var registry = new GameObjectRegistry();

        registry.Register(on, off, lost);
        on.Active = false;
        // The object is inactive by now, and this second registration must not replace the active
        // state noted the first time.
        registry.Register(on);
        registry.DisableAll();
        // A destroyed object is still registered, so RestoreAll has to pass over it.
        lost.Destroy();
        game.Step();
        registry.RestoreAll();

        Assert.True(on.Active);
        Assert.False(off.Active);
    }

    [Fact]
    public void FallenPartsStandAgainWhereTheyStood()
    {
        using var game = new TestGame();
        var house = game.Add(new GameObject("House", at: new(5, 0, 0)));
        var body = new Rigidbody { Kinematic = true };
        house.Add(new GameObject("Brick", at: new(0, 1, 0)) { new BoxCollider(), body });
        var registry = new RigidbodyRegistry();
        registry.Register(body);

        body.Transform.SetParent(null);
        body.Kinematic = false;
        game.RunFor(1);
        Assert.NotEqual(1, body.Transform.Position.Y, 0.5f);
        Assert.True(registry.GetSavedData(body)!.Kinematic);
        registry.RestoreAll(withPlace: true);
        game.RunFor(0.1f);

        Assert.True(body.Kinematic);
        Assert.Same(house, body.GameObject.Parent);
        Assert.Equal(new Vector3(5, 1, 0), body.Transform.Position);
    }
}
