/*
 * Builds a yard of physics objects for the test ground: six stacked crates, a hanging one, a
 * hovering ball, a hot stove and a thrower of pooled balls. Build puts them under one root and
 * gives the thrower back through an out parameter, so that the caller can connect it to its
 * controls. Crate is the common base of the stacked and the hanging crates. The bodies that belong
 * to the yard carry RigidbodyRestorable, while thrown balls go back to their pool instead.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.DevTools.Testing;
using Torvik.Hero;
using Velmora.SceneRestore;

namespace Torvik.Content.DevTools;

/// <summary>
/// Bodies to push about on the test ground: crates to drag, one that hangs until it is torn off, a ball that comes
/// back, and something that throws.
/// </summary>
[Content]
public static class TestYard
{
    private const float CrateSize = 1.2f;

    /// <summary>
    /// The fixed point in the yard from which the crate hangs; the crate itself is placed 2 below.
    /// </summary>
    private static readonly Vector3 Hook = new(6, 3.6f, 5);

    /// <summary>
    /// Ball is handed over as a method, not called. That matters because Ball refers back to this
    /// pool, and building one here would lead round in a circle.
    /// </summary>
    public static PoolData Balls =>
        Assets.Asset<PoolData>(static pool => (pool.Reference, pool.MaxCapacity) = (Ball, 12));

    /// <summary>
    /// The collider's centre is half its height up, so the object's origin is at the bottom of the
    /// barrel.
    /// </summary>
    [Unseen]
    public static GameObject Ball() =>
        new("Ball", size: new(.5f))
        {
            new MeshRenderer { Model = MineProps.Barrel },
            new BoxCollider { Centre = new(0, .65f, 0), Size = new(1.1f, 1.3f, 1.1f) },
            new Rigidbody { AngularDrag = .4f },
            new ReturnToPool { Data = Balls, Delay = 6 },
        };

    public static GameObject Build(out BallThrower thrower)
    {
        // The same Line goes to the thrower and into the scene below, so what the thrower does to
        // it is what is seen.
        var way = new Line
        {
            InWorld = true,
            Color = Color.Hex(0xFFD95C).WithAlpha(.7f),
            Width = .05f,
        };
        thrower = new BallThrower { Balls = Balls, Way = way };
        var yard = new GameObject("Yard")
        {
            Hanging(),
            Hovering(out var ball),
            Stove(),
            // It shines on the ground below the ball, however that tumbles.
            new GameObject("Glow", at: new(-6, 2.2f, 5))
            {
                new PointLight { Color = Color.Hex(0xFFD08A), Range = 7 },
                new ParentChanger { OnStartTransformParent = ball.Transform, TrackParentPosition = true },
            },
            new GameObject("Thrower", at: new(0, 1.4f, 11)) { thrower, way },
        };
        // Three columns and two layers: i = 4 gives crate 5 at x = -2.6 + 1 × 1.4 = -1.2 and y = 1
        // × 1.2. The columns are 1.4 apart, which leaves .2 between crates, and the upper layer
        // rests exactly on the lower.
        for (var i = 0; i < 6; i++)
            yard.Add(Crate($"Crate {i + 1}", new(-2.6f + i % 3 * 1.4f, i / 3 * CrateSize, 7)));
        return yard;
    }

    /// <summary>
    /// A hot stove. A player who comes near burns himself once, and hears it. The key H puts it out and heats it anew.
    /// </summary>
    private static GameObject Stove() =>
        new("Stove", at: new(-8, 0, 0))
        {
            new MeshRenderer { Model = MineProps.Barrel },
            GameSounds.HitMetal.ToObject(out var hiss),
            new GameObject("Heat", at: new(0, 1, 0))
            {
                new PointLight { Color = Color.Hex(0xFF7A3A), Range = 5 },
                new SphereCollider { Radius = 1.8f, IsTrigger = true },
                new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
                new HitTriggerInvoker { Damage = 5, ActiveDuration = float.PositiveInfinity },
                new HitTriggerSoundEffects { Sounds = [hiss] },
            }.As(out var heat),
            new GameObjectActivator { ToggleKey = Key.H, Target = heat },
        };

    private static GameObject Crate(string name, Vector3 place) =>
        new(name, at: place)
        {
            new MeshRenderer { Model = MineProps.Crate },
            new BoxCollider { Centre = new(0, CrateSize / 2, 0), Size = new(CrateSize) },
            new Rigidbody { Mass = 2 },
            new DragByMouse { Offset = new(0, .4f, 0) },
            new RigidbodyRestorable(),
        };

    /// <summary>A crate that hangs. The space bar kicks it; too much force tears the hinge.</summary>
    private static GameObject Hanging()
    {
        // The 2 here, the hinge's anchor and the end of the line belong together: crate at (6,
        // 1.6, 5) plus (0, 2, 0) is the Hook again. Change one and the crate no longer hangs from
        // that point.
        var crate = Crate("Hanging crate", Hook - new Vector3(0, 2, 0));
        // At .3 the kick lands below the crate's middle, which is at .6.
        crate.Add(new GameObject("Kick", at: new(0, .3f, 0)).As(out var kick));
        crate.Add(
            new HingeJoint
            {
                Anchor = new(0, 2, 0),
                Axis = Vector3.UnitX,
                BreakForce = 260,
            }
        );
        crate.Add(new MendableHinge());
        crate.Add(
            new Line
            {
                Points = [new(0, CrateSize, 0), new(0, 2, 0)],
                Color = Color.Hex(0x6B4A2E),
                Added = 0,
                Width = .04f,
            }
        );
        crate.Add(new RigidBodyTests { ForcePoint = kick.Transform, Force = 2 });
        return crate;
    }

    /// <summary>
    /// The assignment is also the returned value, so the caller can add the ball to the yard and
    /// still keep it for the glow to follow.
    /// </summary>
    private static GameObject Hovering(out GameObject ball) =>
        ball = new GameObject("Hovering ball", at: new(-6, 2, 5))
        {
            new MeshRenderer { Model = MineProps.Barrel },
            new BoxCollider { Centre = new(0, .65f, 0), Size = new(1.1f, 1.3f, 1.1f) },
            new Rigidbody { Gravity = false, AngularDrag = .6f },
            new HoversInPlace(),
            new RigidbodyRestorable(),
        };
}
