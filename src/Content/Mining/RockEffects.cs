/*
 * Builds the particle systems for blows, landings and collapses of rocks, and one spawner that
 * knows them all. Particles creates each system, hangs it under an object of its own and lists it
 * in the spawner by occasion, with a number for how much to emit. None of them plays at once, so
 * nothing is seen until it is asked for. One set of systems serves all rocks, which is why some
 * have a MaxCount.
 */
using Torvik.Mining;

namespace Torvik.Content.Mining;

/// <summary>Dust, sparks and splinters of all rocks.</summary>
internal static class RockEffects
{
    /// <summary>
    /// Dust, Landing and Cloud share this colour and differ in their alpha: .4, .3 and .42.
    /// </summary>
    private static readonly Color DustColor = Color.Hex(0xBC9C84);
    /// <summary>
    /// With OldStone, the two tones of plain stone that Chips and Rubble mix whatever the ore.
    /// </summary>
    private static readonly Color FreshStone = Color.Hex(0xB49A8C);
    private static readonly Color OldStone = Color.Hex(0x8A7C8C);

    /// <summary>Seen until it is nearly over, and then fades.</summary>
    private static readonly Gradient Late = new((0, Color.White), (.85f, Color.White), (1, Color.Clear));

    public static GameObject Particles()
    {
        // Held in variables because each system is needed twice, in its object and in the spawner.
        // Splinters even serve two occasions: 3 for shards and 8 for a collapse.
        var (dust, sparks, splinters) = (Dust(), Sparks(), Splinters());
        var (chips, rubble) = (Chips(), Rubble());
        var (landing, cloud) = (Landing(), Cloud());
        return new GameObject("Rock Particles")
        {
            new GameObject("Dust") { dust },
            new GameObject("Sparks") { sparks },
            new GameObject("Chips") { chips },
            new GameObject("Splinters") { splinters },
            new GameObject("Rubble") { rubble },
            new GameObject("Landing") { landing },
            new GameObject("Cloud") { cloud },
            new RockParticlesSpawner
            {
                Dust = [new(dust, 4), new(sparks, 14, IsOfOre: true)],
                Shards = [new(chips, 3), new(splinters, 3, IsOfOre: true)],
                Landings = [new(landing, 2)],
                Collapses = [new(cloud, 12), new(splinters, 8, IsOfOre: true), new(rubble, 5)],
            },
        };
    }

    /// <summary>
    /// Each puff grows from .6 to 1.5 of its size as its age goes from 0 to 1, while the drag slows
    /// it and the negative gravity lets it rise.
    /// </summary>
    private static ParticleSystem Dust() =>
        new()
        {
            PlaysAtOnce = false,
            Shape = new Ball { Radius = .7f },
            Lifetime = (.5f, 1f),
            Speed = (.8f, 2.6f),
            Drag = 2.5f,
            Gravity = -.6f,
            Size = (.35f, .8f),
            Color = DustColor.WithAlpha(.4f),
            SizeOverLife = static age => .6f + age * .9f,
        };

    /// <summary>
    /// Sets no colour, since its entry in the spawner is marked IsOfOre; the same holds for
    /// Splinters.
    /// </summary>
    private static ParticleSystem Sparks() =>
        new()
        {
            PlaysAtOnce = false,
            Shape = new Ball { Upwards = true },
            Lifetime = (.2f, .5f),
            Speed = (5, 14),
            Gravity = 16,
            Size = (.03f, .055f),
            Look = new Spark { Length = .07f },
        };

    /// <summary>
    /// Heavy and without glow, so that they read as plain stone beside the glowing splinters of
    /// ore.
    /// </summary>
    private static ParticleSystem Chips() =>
        new()
        {
            PlaysAtOnce = false,
            Lifetime = (.4f, .9f),
            Speed = (2.5f, 7),
            Gravity = 19,
            Bounce = .35f,
            Spin = (-500, 500),
            Size = (.08f, .2f),
            Color = OldStone,
            OtherColor = FreshStone,
            Look = new Shard { Glow = 0 },
        };

    private static ParticleSystem Splinters() =>
        new()
        {
            PlaysAtOnce = false,
            Shape = new Ball { Upwards = true },
            Lifetime = (.35f, .8f),
            Speed = (3, 8),
            Gravity = 17,
            Bounce = .4f,
            Spin = (-600, 600),
            Size = (.05f, .11f),
            Look = new Shard { Glow = 1 },
        };

    /// <summary>Small stones that lie about for a while, to show where somebody has worked.</summary>
    private static ParticleSystem Rubble() =>
        new()
        {
            PlaysAtOnce = false,
            Shape = new Ball { Radius = .4f, Upwards = true },
            Lifetime = (5, 9),
            Speed = (1.5f, 4.5f),
            Gravity = 19,
            Bounce = .25f,
            Spin = (-400, 400),
            Size = (.07f, .21f),
            Color = OldStone,
            OtherColor = FreshStone,
            ColorOverLife = Late,
            Look = new Shard { Glow = 0 },
            MaxCount = 110,
        };

    /// <summary>
    /// A ring keeps the dust round the spot of the landing. It is fainter and smaller than that of
    /// a blow, as many pieces may land together; the limit of 120 leaves room for 60 landings of 2.
    /// </summary>
    private static ParticleSystem Landing() =>
        new()
        {
            PlaysAtOnce = false,
            Shape = new Ring(.25f),
            Lifetime = (.3f, .55f),
            Speed = (.6f, 1.5f),
            Drag = 3,
            Gravity = -.4f,
            Size = (.14f, .3f),
            Color = DustColor.WithAlpha(.3f),
            SizeOverLife = static age => .6f + age,
            MaxCount = 120,
        };

    /// <summary>Dust that rolls outwards over the floor.</summary>
    private static ParticleSystem Cloud() =>
        new()
        {
            PlaysAtOnce = false,
            Shape = new Ring(.5f),
            Lifetime = (.5f, .95f),
            Speed = (2.2f, 4.2f),
            Drag = 4,
            Gravity = -1,
            Size = (.35f, .7f),
            Color = DustColor.WithAlpha(.42f),
            SizeOverLife = static age => .55f + age,
            MaxCount = 240,
        };
}
