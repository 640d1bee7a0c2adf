/*
 * Puts one broken object at a time into a small healthy world and checks that a falling stone and
 * a walking agent still get where they should. Objects maps a name to a factory, Kinds turns the
 * names into test cases, and TheOthersGoOn builds the world, adds the odd object, later destroys
 * it and then looks only at the healthy two. Pusher and Walker hand impossible values to the
 * physics from inside the life cycle.
 */
namespace Engine.Tests;

/// <summary>One object with impossible values must not stop the others.</summary>
public sealed class NonsenseTests
{
    /// <summary>
    /// Comparisons such as less than or greater than are false for NaN, so a plain range check lets
    /// it pass. That makes it a different case from infinity.
    /// </summary>
    private const float None = float.NaN;
    private const float Endless = float.PositiveInfinity;

    /// <summary>
    /// Passes only the names to xUnit, which keeps each case readable in the results. A new entry
    /// in Objects becomes a test without further work.
    /// </summary>
    public static TheoryData<string> Kinds => [.. Objects.Keys];

    /// <summary>
    /// Factories instead of finished objects, so that each one is built while the game of its own
    /// test is running. The entries cover bad positions, sizes, masses, speeds and targets,
    /// including a size of zero and a negative one that mirrors the body.
    /// </summary>
    private static readonly Dictionary<string, Func<GameObject>> Objects = new()
    {
        ["body nowhere"] = () => new("X", at: new(None)) { new SphereCollider(), new Rigidbody() },
        ["body endlessly far"] = () => new("X", at: new(Endless)) { new BoxCollider(), new Rigidbody() },
        ["body without size"] = () => new("X", size: default(Vector3)) { new BoxCollider(), new Rigidbody() },
        ["body turned inside out"] = () => new("X", size: new(-1, 2, 1)) { new CapsuleCollider(), new Rigidbody() },
        ["body without mass"] = () =>
            new("X")
            {
                new SphereCollider(),
                new Rigidbody { Mass = 0 },
            },
        ["body pushed beyond all bounds"] = () =>
            new("X")
            {
                new SphereCollider(),
                new Rigidbody(),
                new Pusher { Impulse = new(None, 1e30f, 0) },
            },
        ["trigger nowhere"] = () =>
            new("X", at: new(None))
            {
                new SphereCollider { IsTrigger = true, Radius = None },
            },
        ["walker nowhere"] = () =>
            new("X", at: new(None))
            {
                new CharacterController(),
                new Walker { Way = new(None) },
            },
        ["walker in great haste"] = () =>
            new("X")
            {
                new CharacterController(),
                new Walker { Way = new(1e20f) },
            },
        ["agent without a way"] = () =>
            new("X")
            {
                new NavAgent { Destination = new(None), Speed = None },
            },
        ["agent nowhere"] = () => new("X", at: new(None)) { new NavAgent { Destination = new(1, 0, 1) } },
        ["obstacle of any size"] = () => new("X") { new NavObstacle { Radius = Endless } },
        ["sound nowhere"] = () =>
            new("X", at: new(None))
            {
                new AudioSource
                {
                    // One channel of 4800 silent samples: the clip itself is valid, and only the
                    // place, volume and pitch are not.
                    Clip = new AudioClip("x", [new float[4800]]),
                    PlayOnEnable = true,
                    Volume = None,
                    Pitch = None,
                    SpatialBlend = 1,
                },
            },
        ["camera nowhere"] = () =>
            new("X", at: new(None))
            {
                new Camera { Fov = 0 },
                new CameraRig(),
                new VirtualCamera { Fov = None },
            },
        ["particles without end"] = () =>
            new("X")
            {
                new ParticleSystem
                {
                    // Both the rate and the lifetime are infinite, so MaxCount is the only finite
                    // limit on the number of particles.
                    Rate = Endless,
                    Lifetime = Endless,
                    Speed = None,
                    MaxCount = 10,
                },
            },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void TheOthersGoOn(string kind)
    {
        using var game = new TestGame();
        game.Game.Audio.Output = new SoundLog();
        // The box is 1 high with its centre at -0.5, so the ground's surface lies at height 0.
        game.Add(
            new GameObject("Ground")
            {
                new BoxCollider { Size = new(40, 1, 40), Centre = new(0, -.5f, 0) },
                new NavSurface { Size = new(40, 4, 40) },
            }
        );
        var agent = new NavAgent();
        var body = new Rigidbody();
        game.Add(new GameObject("Agent", at: new(5, 0, 5)) { agent });
        game.Add(new GameObject("Stone", at: new(-5, 4, -5)) { body, new SphereCollider() });
        // The way from (5, 0, 5) to (-5, 0, 5) is 10 long, and the agent has the 3 seconds of both
        // runs for it.
        agent.Destination = new(-5, 0, 5);

        var odd = game.Add(Objects[kind]());
        // The first half runs with the odd object present and the second after its removal, so
        // damage left behind in shared state shows up as well.
        game.RunFor(1.5f);
        odd.Destroy();
        game.RunFor(1.5f);
        // Errors reported by the odd object are allowed here and are taken without being checked.
        game.TakeErrors();

        // The stone falls from height 4 and must lie on the ground: the range suits a sphere with
        // a radius of about 0.5. A NaN position would fail here too.
        Assert.InRange(body.Transform.Position.Y, .3f, .7f);
        Assert.True(agent.HasArrived, $"The agent is at {agent.Transform.Position}.");
    }

    private sealed class Pusher : Component
    {
        public Vector3 Impulse { get; init; }

        /// <summary>
        /// Pushes once, at the start, whereas Walker below repeats its move in each frame.
        /// </summary>
        protected override void OnStart() => Need<Rigidbody>().Impulse(Impulse);
    }

    private sealed class Walker : Component
    {
        public Vector3 Way { get; init; }

        protected override void OnFrame() => Need<CharacterController>().Move(Way);
    }
}
