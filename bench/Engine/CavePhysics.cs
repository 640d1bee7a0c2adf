/*
 * Runs the same cave twice, once with the engine's objects and once in PlainCave with the bare
 * physics library, and compares their steps. Both take their places from RockAt and MoverAt and
 * advance a clock of their own by the same 0.02, so the movers walk the same paths on both sides.
 * What a mover sees is counted in two ways: Watcher adds and subtracts as triggers report,
 * PlainCave counts afresh after each step. A change to sizes, places or timing has to be made on
 * both sides.
 */
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Bench.Engine;

/// <summary>Measures a cave full of rocks in which fifty characters walk and look around.</summary>
internal sealed class CavePhysics : Section
{
    private const int RocksAcross = 64;
    private const int MoverCount = 50;
    private const float Sight = 13;

    private readonly Transform[] _movers = new Transform[MoverCount];
    private float _time;

    public override void Run(Game game)
    {
        for (int i = 0; i < RocksAcross * RocksAcross; i++)
            game.Scenes.Active.Add(new GameObject("rock", at: RockAt(i)) { new SphereCollider { Radius = 0.9f } });
        for (int i = 0; i < MoverCount; i++)
            _movers[i] = game.Scenes.Active.Add(MakeMover()).Transform;
        using var plain = new PlainCave();

        Compare("a physics step: 4,096 rocks, 50 movers that see 13 units", () => Step(game), plain.Step);
        MeasureGarbage("garbage of such a step", () => Step(game));
        Measure("1,000 rays down on the rocks", () => CastRays(game));
    }

    private static GameObject MakeMover() =>
        new("mover")
        {
            new Rigidbody { Kinematic = true },
            new CapsuleCollider { Radius = 0.65f, Height = 2.6f },
            new GameObject("eyes")
            {
                new SphereCollider { Radius = Sight, IsTrigger = true },
                new Watcher(),
            },
        };

    /// <summary>
    /// Rocks stand 2 units apart in rows of 64: i = 65 lies at (2, 0.5, 2), and the last one at
    /// (126, 0.5, 126).
    /// </summary>
    private static Vector3 RockAt(int i) => new(i % RocksAcross * 2, 0.5f, i / RocksAcross * 2);

    /// <summary>
    /// Movers sway by 50 around the middle, from 14 to 114 on both axes, so even with a sight of 13
    /// they stay over the field. Adding i spreads them out, and the unequal speeds keep the paths
    /// from being plain circles.
    /// </summary>
    private static Vector3 MoverAt(int i, float time) =>
        new(64 + 50 * MathF.Sin(time * 0.1f + i), 1.3f, 64 + 50 * MathF.Cos(time * 0.13f + i * 1.7f));

    private void Step(Game game)
    {
        _time += 0.02f;
        for (int i = 0; i < MoverCount; i++)
            _movers[i].Position = MoverAt(i, _time);
        game.Step(0.02f);
    }

    private static void CastRays(Game game)
    {
        // Rays start 5 units above a rock and about 0.36 beside its centre. That is well within
        // the radius of 0.9, so each has a rock below it.
        for (int i = 0; i < 1000; i++)
            game.Physics.Ray(RockAt(i) + new Vector3(0.3f, 5, 0.2f), -Vector3.UnitY);
    }

    private sealed class Watcher : Component
    {
        public int Seen { get; private set; }

        protected override void OnTriggerEnter(Collider other) => Seen++;

        protected override void OnTriggerExit(Collider other) => Seen--;
    }

    /// <summary>The same cave with nothing but the physics library: no objects, no layers, no reports.</summary>
    private sealed class PlainCave : IDisposable
    {
        private readonly World _world = new();
        private readonly RigidBody[] _bodies = new RigidBody[MoverCount];
        /// <summary>
        /// Never added to the world: it serves only as the shape for the overlap test, so it pushes
        /// nothing.
        /// </summary>
        private readonly SphereShape _sight = new(Sight);
        private readonly List<IDynamicTreeProxy> _near = [];
        private float _time;

        public int Seen { get; private set; }

        public PlainCave()
        {
            for (int i = 0; i < RocksAcross * RocksAcross; i++)
                Add(new SphereShape(0.9f), RockAt(i)).MotionType = MotionType.Static;
            for (int i = 0; i < MoverCount; i++)
            {
                // The library wants the length of the straight part alone: 1.3 plus two caps of
                // 0.65 makes 2.6, the height given to the engine's capsule.
                _bodies[i] = Add(new CapsuleShape(0.65f, 1.3f), default);
                _bodies[i].MotionType = MotionType.Kinematic;
            }
        }

        public void Step()
        {
            _time += 0.02f;
            for (int i = 0; i < MoverCount; i++)
                _bodies[i].Position = MoverAt(i, _time);
            // The false keeps the step on this one thread.
            _world.Step(0.02f, false);
            Seen = 0;
            foreach (var body in _bodies)
                Look(body);
        }

        public void Dispose() => _world.Dispose();

        private void Look(RigidBody body)
        {
            // The query adds to the list and does not empty it, so hits of the mover before would
            // be counted again.
            _near.Clear();
            var reach = new JVector(Sight);
            // The tree compares boxes only. A corner of this one is about 22.5 units away although
            // sight ends at 13, hence the exact test of the shapes below.
            _world.DynamicTree.Query(_near, new JBoundingBox(body.Position - reach, body.Position + reach));
            foreach (var proxy in _near)
            {
                var shape = (RigidBodyShape)proxy;
                // Shapes get into this world only through Add, which gives each a body, so there
                // is one here.
                var other = shape.RigidBody!;
                bool isSeen = NarrowPhase.Overlap(
                    _sight,
                    shape,
                    body.Orientation,
                    other.Orientation,
                    body.Position,
                    other.Position
                );
                if (isSeen)
                    Seen++;
            }
        }

        private RigidBody Add(RigidBodyShape shape, Vector3 at)
        {
            var body = _world.CreateRigidBody();
            body.AddShape(shape);
            body.Position = at;
            return body;
        }
    }
}
