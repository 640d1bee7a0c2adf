/*
 * Checks when triggers report that a collider has come in or gone out, and to which components.
 * Most tests start from Scene.In, which places a visitor inside a zone, then change something and
 * advance the game, since reports are made during steps. Log components turn the callbacks into
 * text such as "+Visitor" or "-Visitor". Take empties a log as it reads it, so each assertion
 * covers what has happened since the previous Take.
 */
namespace Engine.Tests;

public sealed class TriggerTests
{
    /// <summary>
    /// The length of frame with which the tests expect one call to be enough for a change to be
    /// reported.
    /// </summary>
    private const float Step = 0.02f;

    private sealed class Log : Component
    {
        public readonly List<string> Lines = [];

        /// <summary>
        /// Joins the entries in the order of arrival and clears them. A repeated report shows up as
        /// "+Visitor +Visitor" and fails the comparison; with no reports the result is an empty
        /// string.
        /// </summary>
        public string Take()
        {
            var lines = string.Join(' ', Lines);
            Lines.Clear();
            return lines;
        }

        protected override void OnTriggerEnter(Collider other) => Lines.Add("+" + other.Name);

        protected override void OnTriggerExit(Collider other) => Lines.Add("-" + other.Name);
    }

    /// <summary>
    /// Body is the visitor's collider; its Rigidbody is reached through Body.Body.
    /// </summary>
    private sealed record Scene(Log Zone, SphereCollider Trigger, Log Visitor, SphereCollider Body)
    {
        /// <summary>
        /// The visitor's centre is 1 from that of the trigger, whose radius is 2, so they overlap
        /// from the first step. The visitor has a rigid body because two colliders without one do
        /// not report each other, and it is kinematic so that it does not fall out of the zone.
        /// </summary>
        public static Scene In(TestGame game)
        {
            var trigger = new SphereCollider { Radius = 2, IsTrigger = true };
            var body = new SphereCollider();
            var zone = new Log();
            var visitor = new Log();
            game.Add(new GameObject("Zone") { trigger, zone });
            game.Add(
                new GameObject("Visitor", at: new(1, 0, 0))
                {
                    new Rigidbody { Kinematic = true },
                    body,
                    visitor,
                }
            );
            return new Scene(zone, trigger, visitor, body);
        }
    }

    [Fact]
    public void BothSidesAreToldOnceOnTheWayInAndOut()
    {
        using var game = new TestGame();
        var scene = Scene.In(game);

        // The run is longer than one step, so a report repeated while the visitor stays inside
        // would be caught.
        game.RunFor(0.1f);
        Assert.Equal("+Visitor", scene.Zone.Take());
        Assert.Equal("+Zone", scene.Visitor.Take());

        scene.Body.Transform.Position = new(5, 0, 0);
        game.RunFor(0.1f);
        Assert.Equal("-Visitor", scene.Zone.Take());
        Assert.Equal("-Zone", scene.Visitor.Take());
    }

    /// <summary>
    /// The rows show three outcomes. Switching a collider off, deactivating or destroying it ends
    /// the overlap without a report, so switching it on again gives a fresh enter with no exit
    /// before it. Losing contact through layers or DetectCollisions is reported as an exit. A
    /// disabled zone component still hears that the visitor leaves.
    /// </summary>
    [Theory]
    [InlineData("trigger off and on", "+Visitor")]
    [InlineData("body off and on", "+Visitor")]
    [InlineData("trigger off", "")]
    [InlineData("body off", "")]
    [InlineData("body object inactive", "")]
    [InlineData("body destroyed", "")]
    [InlineData("layer out of contact", "-Visitor")]
    [InlineData("body on a layer out of contact", "-Visitor")]
    [InlineData("body without collisions", "-Visitor")]
    [InlineData("zone component disabled, body leaves", "-Visitor")]
    public void WhatHappensInsideATrigger(string change, string reported)
    {
        using var game = new TestGame();
        var scene = Scene.In(game);
        // This has no effect on the scene at first; it matters once a row moves the visitor to
        // layer 6. The row for layer 5 does it the other way round and forbids the pair after the
        // move.
        game.Game.Physics.Layers.SetTouch(0, 6, false);
        game.Step(Step);
        // Drops the first "+Visitor" so that the comparison below sees the effects of the change
        // alone.
        scene.Zone.Take();

        switch (change)
        {
            case "body on a layer out of contact":
                scene.Body.GameObject.Layer = 6;
                break;
            case "body without collisions":
                scene.Body.Body!.DetectCollisions = false;
                break;
            case "trigger off and on":
                scene.Trigger.Enabled = false;
                scene.Trigger.Enabled = true;
                break;
            case "body off and on":
                scene.Body.Enabled = false;
                scene.Body.Enabled = true;
                break;
            case "trigger off":
                scene.Trigger.Enabled = false;
                break;
            case "body off":
                scene.Body.Enabled = false;
                break;
            case "body object inactive":
                scene.Body.GameObject.Active = false;
                break;
            case "body destroyed":
                scene.Body.GameObject.Destroy();
                break;
            case "layer out of contact":
                scene.Body.GameObject.Layer = 5;
                game.Game.Physics.Layers.SetTouch(0, 5, false);
                break;
            // Serves the row with the disabled zone component. A row text that matches no case
            // above would also end up here.
            default:
                scene.Zone.Enabled = false;
                scene.Body.Transform.Position = new(9, 0, 0);
                break;
        }
        // The second step would expose a report that comes late or twice.
        game.Step(Step);
        game.Step(Step);

        Assert.Equal(reported, scene.Zone.Take());
    }

    [Fact]
    public void ATriggerThatGetsAnotherParentTellsOnlyWhatHasChanged()
    {
        using var game = new TestGame();
        var scene = Scene.In(game);
        game.Step(Step);
        scene.Zone.Take();

        // Cart stands at the origin, so the zone stays where it was. Registering the trigger anew
        // under its parent must produce neither an exit nor a second enter.
        scene.Trigger.Transform.SetParent(game.Add(new GameObject("Cart")).Transform);
        game.Step(Step);
        game.Step(Step);
        Assert.Equal("", scene.Zone.Take());

        // With keepWorld off the zone keeps its local position and lands at x = 50, far from the
        // visitor, so this time there is an exit to tell.
        scene.Trigger.Transform.SetParent(
            game.Add(new GameObject("Far", at: new(50, 0, 0))).Transform,
            keepWorld: false
        );
        game.Step(Step);
        Assert.Equal("-Visitor", scene.Zone.Take());
    }

    [Fact]
    public void ATriggerSwitchedOnOverASleepingBodyReportsItAtTheNextStep()
    {
        using var game = new TestGame();
        var scene = Scene.In(game);
        scene.Trigger.Enabled = false;
        game.RunFor(3);
        Assert.Equal("", scene.Zone.Take());

        // Enabling the trigger reports nothing by itself; the overlap is found in the following
        // step, although the visitor has not moved for 3 s.
        scene.Trigger.Enabled = true;
        Assert.Equal("", scene.Zone.Take());
        game.Step(Step);
        Assert.Equal("+Visitor", scene.Zone.Take());
    }

    /// <summary>
    /// Rock and Zone overlap at the origin, but neither has a rigid body. Hunter's box and the
    /// trigger on its child overlap too, but belong to the same body. Hunter stands at x = 50 so
    /// that the two cases do not mix.
    /// </summary>
    [Fact]
    public void CollidersThatStandStillOrShareABodyDoNotReportEachOther()
    {
        using var game = new TestGame();
        var log = new Log();
        game.Add(new GameObject("Rock") { new SphereCollider() });
        game.Add(
            new GameObject("Zone")
            {
                new SphereCollider { IsTrigger = true },
                log,
            }
        );
        var eyes = new Log();
        game.Add(
            new GameObject("Hunter", at: new(50, 0, 0))
            {
                new Rigidbody { Kinematic = true },
                new BoxCollider(),
                new GameObject("Eyes")
                {
                    new SphereCollider { IsTrigger = true, Radius = 3 },
                    eyes,
                },
            }
        );
        game.RunFor(0.1f);

        Assert.Equal("", log.Take());
        Assert.Equal("", eyes.Take());
    }

    /// <summary>
    /// The rock's near face is at x = 1.5, inside the radius of 3. The trigger sits on the child,
    /// yet the log beside the Rigidbody must hear of it as well as the child's own.
    /// </summary>
    [Fact]
    public void TheObjectOfTheRigidBodyIsToldOfItsChildrensTriggers()
    {
        using var game = new TestGame();
        var owner = new Log();
        var eyes = new Log();
        game.Add(new GameObject("Rock", at: new(2, 0, 0)) { new BoxCollider() });
        game.Add(
            new GameObject("Hunter")
            {
                new Rigidbody { Kinematic = true },
                owner,
                new GameObject("Eyes")
                {
                    new SphereCollider { IsTrigger = true, Radius = 3 },
                    eyes,
                },
            }
        );
        game.RunFor(0.1f);

        Assert.Equal("+Rock", owner.Take());
        Assert.Equal("+Rock", eyes.Take());
    }

    /// <summary>
    /// The walls are 4 from the middle, so the small controller touches no triangle at the start
    /// and is reported just because the inside counts. At x = 5 it is 0.7 clear of the wall.
    /// </summary>
    [Fact]
    public void AMeshTriggerHasAnInside()
    {
        using var game = new TestGame();
        var log = new Log();
        game.Add(
            new GameObject("Hall")
            {
                new MeshCollider { Mesh = Meshes.Box(new(8)), IsTrigger = true },
                log,
            }
        );
        var visitor = game.Add(
            new GameObject("Visitor")
            {
                new CharacterController { Radius = 0.3f, Height = 1 },
            }
        );
        game.Step(Step);
        Assert.Equal("+Visitor", log.Take());
        visitor.Transform.Position = new(5, 0, 0);
        game.Step(Step);
        Assert.Equal("-Visitor", log.Take());
    }

    [Fact]
    public void SizeChangesCountAtTheNextStep()
    {
        using var game = new TestGame();
        var scene = Scene.In(game);
        // The radius shrinks before the first step, so the original 2 is not seen. The visitor's
        // sphere begins at x = 0.5: a radius of 0.2 misses it and a radius of 1 reaches it.
        scene.Trigger.Radius = 0.2f;
        game.Step(Step);
        Assert.Equal("", scene.Zone.Take());

        scene.Trigger.Radius = 1;
        game.Step(Step);
        Assert.Equal("+Visitor", scene.Zone.Take());

        // The centres are now sqrt(1 + 16) = 4.1 apart, more than the radii of 1 and 0.5 together,
        // so the move of the centre counts as leaving.
        scene.Trigger.Centre = new(0, 4, 0);
        game.Step(Step);
        Assert.Equal("-Visitor", scene.Zone.Take());
    }
}
