/*
 * Builds the sparks, dust, lights and flying tickets of the Borrik fight; each builder returns a
 * new object tree. Voice, Clang and Landing are pooled: each carries a ReturnToPool that names its
 * own pool, and that pool refers back to the builder. Cut, GettingUp and Embers carry none, so
 * whoever creates them decides how long they stay. Sparks, Roll and Tickets make the bare particle
 * systems that the builders share; a parent object supplies the direction where one is needed.
 */
using Torvik.Content.Combat;
using Torvik.Content.Models;

namespace Torvik.Content.Bosses;

/// <summary>Sparks, dust and tickets: what Borrik sets in motion once he has got up.</summary>
[Content]
public static class BorrikEffects
{
    private static readonly Color Dust = Color.Hex(0xC9A08C);
    private static readonly Color Hot = Color.Hex(0xFF7A2E);
    /// <summary>
    /// A turn in degrees, not a direction: it tips a child's front from level to straight up, so
    /// that a cone which would fire forwards fires at the ceiling.
    /// </summary>
    private static readonly Vector3 Upwards = new(-90, 0, 0);

    /// <summary>
    /// How long a pooled effect lives before it goes back. It has to outlast the slowest particle:
    /// tickets burst at 0 and live for up to 2.2 seconds, which leaves .2 to spare. Lengthen their
    /// lifetime and this must grow too.
    /// </summary>
    private const float Seconds = 2.4f;

    /// <summary>
    /// Hands over the method itself and does not call it. Voice reads this property while it
    /// builds, so a call here would send the two round in a circle; the same holds for the two
    /// pools below.
    /// </summary>
    public static PoolData VoicePool => Assets.Asset<PoolData>(pool => pool.Reference = Voice);
    public static PoolData ClangPool => Assets.Asset<PoolData>(pool => pool.Reference = Clang);
    public static PoolData LandingPool => Assets.Asset<PoolData>(pool => pool.Reference = Landing);

    /// <summary>One of the two crescents that he cuts out of the air. It flies along its front, for 30 units.</summary>
    public static GameObject Cut() =>
        new("Cut", at: new(0, 1.6f, 0))
        {
            new MeshRenderer { Model = QueuePosts.Crescent, CastsShadow = false },
            new PointLight
            {
                Color = Hot,
                Intensity = 4,
                Range = 8,
            },
            new GameObject("Sparks", turn: new(0, 180, 0))
            {
                new ParticleSystem
                {
                    // The parent is turned by 180 degrees, so the sparks stream out behind the
                    // flying crescent. At 60 a second and .45 seconds at most, about 27 are alive
                    // at once, well under the limit of 40.
                    Loops = true,
                    Rate = 60,
                    Shape = new Cone(20, 1.5f),
                    Lifetime = (.2f, .45f),
                    Speed = (1, 5),
                    Gravity = 3,
                    Size = (.04f, .08f),
                    Color = Paints.FlameHigh,
                    OtherColor = Hot,
                    Look = new Spark(),
                    MaxCount = 40,
                },
            },
        };

    /// <summary>"NEXT!" It comes out of his mouth, over every head, and takes the tickets along.</summary>
    public static GameObject Voice() =>
        new("Voice")
        {
            new ReturnToPool { Data = VoicePool, Delay = Seconds },
            new SpreadingRings { Color = Color.Hex(0xFFE6C4).WithAlpha(.5f) },
            new GameObject("Tickets") { Tickets(26, new Ring(1.5f), (7, 13)) },
        };

    /// <summary>Years of dust, and the things on which he was sitting.</summary>
    public static GameObject GettingUp() =>
        new("Getting up")
        {
            Roll(40, (2, 5), (.6f, 1.1f), .62f),
            new GameObject("Crumbs", turn: Upwards)
            {
                Bursts.Chips(22, new Cone(50, 1.2f), (3, 8), Color.Hex(0xE8C890), Dust, new Shard { Glow = 0 }),
            },
            new GameObject("Tickets", turn: Upwards) { Tickets(12, new Cone(50, 1), (5, 9)) },
        };

    /// <summary>Dust for when he comes down from the throne, or strikes the floor with both posts.</summary>
    public static GameObject Landing() =>
        new("Landing")
        {
            new ReturnToPool { Data = LandingPool, Delay = Seconds },
            Roll(48, (7, 11), (.6f, 1.1f), .6f),
            new GameObject("Plates", turn: Upwards)
            {
                Bursts.Chips(
                    18,
                    new Cone(55, 1),
                    (5, 11),
                    Color.Hex(0x5A4448),
                    Color.Hex(0x8A6458),
                    new Shard { Glow = 0 }
                ),
            },
            new GameObject("Sparks", turn: Upwards) { Sparks(40, new Cone(76, 1.2f), (7, 15)) },
        };

    /// <summary>Sparks for a blow of post on post.</summary>
    public static GameObject Clang() =>
        new("Clang")
        {
            new ReturnToPool { Data = ClangPool, Delay = Seconds },
            Sparks(34, new Engine.Ball(.1f), (5, 12)),
            new GameObject("Flash")
            {
                new ParticleSystem
                {
                    // A single particle without speed: one glow that stands still for .16 seconds
                    // where the posts meet.
                    Bursts = [new(0, 1)],
                    Duration = .1f,
                    Lifetime = .16f,
                    Speed = 0,
                    Size = 1.5f,
                    Color = Paints.FlameHigh.WithAlpha(.7f),
                    Look = new Puff { Added = 1 },
                },
            },
        };

    /// <summary>Embers that rise through the floor, 30 units across.</summary>
    public static GameObject Embers() =>
        new("Embers")
        {
            new ParticleSystem
            {
                // With 16 a second and 2.5 seconds of life on average, about 40 embers are in the
                // air. The limit of 46 leaves little room, so a higher rate or a longer life needs
                // a higher limit as well.
                Loops = true,
                Rate = 16,
                Prewarm = 3,
                Shape = new Box(new(28, .2f, 28)),
                Lifetime = (1.8f, 3.2f),
                Speed = (.5f, 1.6f),
                Wind = new(.3f, 0, .2f),
                Size = (.03f, .06f),
                Color = Paints.FlameHigh,
                OtherColor = Hot,
                ColorOverLife = Gradient.FadeInAndOut,
                Look = new Puff { Added = 1, Hardness = .6f },
                MaxCount = 46,
            },
        };

    /// <summary>
    /// Throws all its sparks at time 0, along whatever the shape and the parent's turn give: Clang
    /// passes a ball and needs no turn, Landing turns a cone upwards. The limit is twice the count,
    /// 68 for a count of 34, so a second burst still finds room.
    /// </summary>
    private static ParticleSystem Sparks(int count, ParticleShape shape, Between speed) =>
        new()
        {
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = shape,
            Lifetime = (.25f, .6f),
            Speed = speed,
            Gravity = 16,
            Size = (.035f, .07f),
            Color = Paints.FlameHigh,
            OtherColor = Hot,
            Look = new Spark(),
            MaxCount = count * 2,
        };

    /// <summary>Dust that rolls outwards over the floor.</summary>
    private static ParticleSystem Roll(int count, Between speed, Between size, float opacity) =>
        Bursts.Cloud(
            count,
            new Ring(1.2f),
            speed,
            size,
            Dust.WithAlpha(opacity),
            Color.Hex(0x8A6A68).WithAlpha(opacity)
        );

    /// <summary>
    /// Drag, weak gravity and an upward wind let the tickets flutter, where Sparks drop under a
    /// gravity of 16. Their longest life is tied to Seconds, because Voice goes back to its pool
    /// after that time.
    /// </summary>
    private static ParticleSystem Tickets(int count, ParticleShape shape, Between speed) =>
        new()
        {
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = shape,
            Lifetime = (1.2f, 2.2f),
            Speed = speed,
            Drag = 2.2f,
            Gravity = 2.4f,
            Wind = new(0, 1.4f, 0),
            Spin = (-300, 300),
            Size = (.3f, .45f),
            Look = new Shard { Model = QueueNumbers.Ticket, Glow = 0 },
            MaxCount = count * 2,
        };
}
