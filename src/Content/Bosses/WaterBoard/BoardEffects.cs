/*
 * Builds the effects of the fight as new trees of objects: each public method makes a root, fills
 * it with particle systems and decals and returns it, so callers never share an instance. The
 * larger effects are put together from the private helpers below, which take only what differs
 * between them, such as count, speed and size. Where an effect has several particle systems, each
 * sits on an object of its own under the root. The only state is the four colours.
 */
using Torvik.Content.Combat;
using Torvik.Content.Models;

namespace Torvik.Content.Bosses;

/// <summary>Ink, water and splinters: the minutes of a meeting of the Water Board.</summary>
[Content]
public static class BoardEffects
{
    /// <summary>
    /// The stream and the blots both derive from this ink: the stream varies it up to 1.3 times as
    /// bright, the blots darken it to .7. A change here moves them together.
    /// </summary>
    private static readonly Color Ink = Color.Hex(0x2A2858);
    private static readonly Color InkLight = Color.Hex(0x5A56A8);
    private static readonly Color Water = Color.Hex(0x6CC0E4);
    private static readonly Color Foam = Color.Hex(0xE8F8FF);

    /// <summary>Ink out of a pursed mouth, 20 units far along its front. It flows until it is stopped.</summary>
    public static GameObject InkStream() =>
        new("Ink Stream")
        {
            Jet(255, .2f, (.5f, .75f), Ink, Ink.Times(1.3f), 0),
            new GameObject("Shine") { Jet(110, .1f, (.16f, .28f), InkLight, Color.Hex(0x9A94F0), .25f) },
            new GameObject("Drops")
            {
                new ParticleSystem
                {
                    // At 34 drops a second that live .7 seconds at most, about 24 are in the air
                    // at once, well under the limit of 50. They fly slower than the jet but live
                    // up to twice as long, so they scatter along its way and beyond.
                    Loops = true,
                    Rate = 34,
                    Shape = new Cone(9, .3f),
                    Lifetime = (.3f, .7f),
                    Speed = (24, 50),
                    Gravity = 9,
                    Size = (.09f, .19f),
                    Color = Ink,
                    OtherColor = InkLight,
                    Look = new Puff { Hardness = .9f },
                    MaxCount = 50,
                },
            },
        };

    /// <summary>A blot where the stream has been.</summary>
    public static GameObject InkBlot() =>
        new("Ink Blot")
        {
            Blot(0, 0, 2.2f),
            Blot(1.8f, 1.0f, .6f),
            Blot(-1.6f, 1.4f, .45f),
            Blot(-1.2f, -1.7f, .7f),
            Blot(2.0f, -1.3f, .3f),
        };

    /// <summary>Water where an arm comes out of the lake or goes back into it.</summary>
    public static GameObject Splash() => Fountain("Splash", 34, (4, 9), 1.2f);

    /// <summary>Water that flies all round her when she shakes her head.</summary>
    public static GameObject Spray() =>
        new("Spray")
        {
            new ParticleSystem
            {
                // The last burst comes at .3, so the duration must stay above that. No drop dies
                // before .5 seconds, so all 3 × 50 = 150 are alive together, and the limit of 160
                // has to hold them. More drops per burst need a higher limit.
                Bursts = [new(0, 50), new(.15f, 50), new(.3f, 50)],
                Duration = .4f,
                Shape = new Ball(2.6f),
                Lifetime = (.5f, 1),
                Speed = (8, 17),
                Gravity = 14,
                Size = (.06f, .13f),
                Color = Water,
                OtherColor = Foam,
                Look = new Spark { Length = .05f, Added = .4f },
                MaxCount = 160,
            },
        };

    /// <summary>The end of a raft on which somebody came to complain.</summary>
    public static GameObject RaftExplosion() =>
        new("Raft Explosion")
        {
            Ring(50, (7, 13), (.8f, 1.4f)),
            new GameObject("Column") { Fountain("Water", 80, (9, 20), 2.2f) },
            new GameObject("Planks") { Splinters(26, BoardProps.Splinter, (.5f, 1.1f), (8, 17)) },
        };

    /// <summary>Splinters from a heavy arm on old walnut.</summary>
    public static GameObject SlamSplinters() =>
        new("Slam Splinters")
        {
            Splinters(20, BoardProps.Splinter, (.2f, .5f), (4, 11)),
            new GameObject("Dust") { Dust(26, (4, 8)) },
            new GameObject("Paper") { Splinters(7, LandladyProps.Sheet, (.3f, .45f), (4, 8)) },
        };

    /// <summary>Glass and water of a full bottle, as it lands.</summary>
    public static GameObject BottleBurst() =>
        new("Bottle Burst")
        {
            Ring(30, (5, 9), (.5f, .9f)),
            new GameObject("Water") { Fountain("Water", 40, (5, 11), .8f) },
            new GameObject("Puddle")
            {
                new Decal
                {
                    Size = new(3.2f),
                    Color = Water.WithAlpha(.35f),
                    Hardness = .8f,
                },
            },
        };

    /// <summary>
    /// The reach of the ink is speed times lifetime: 53 × .34 = 18 units at least, 57 × .37 = 21 at
    /// most. The narrow ranges keep the front of the jet compact; change one of the two and the
    /// reach changes with it. The rate times the lifetime must fit the limit: 255 × .37 is about 94
    /// of 120. Particles swell from .55 to 1.45 times their size on the way and fade only in the
    /// last tenth.
    /// </summary>
    private static ParticleSystem Jet(float rate, float width, Between size, Color color, Color other, float added) =>
        new()
        {
            Loops = true,
            Rate = rate,
            Shape = new Cone(1.6f, width),
            Lifetime = (.34f, .37f),
            Speed = (53, 57),
            Gravity = 6,
            Size = size,
            SizeOverLife = static age => .55f + age * .9f,
            Color = color,
            OtherColor = other,
            ColorOverLife = new((0, Color.White), (.9f, Color.White), (1, Color.Clear)),
            Look = new Puff { Hardness = .92f, Added = added },
            MaxCount = 120,
        };

    /// <summary>
    /// The height grows with the size, so blots of different sizes don't lie in the same plane: 2.2
    /// lies at .164, .3 at .126. Two blots of equal size would share a height.
    /// </summary>
    private static GameObject Blot(float x, float z, float size) =>
        new("Blot", at: new(x, .12f + size * .02f, z))
        {
            new Decal
            {
                Size = new(size, size * .86f),
                Color = Ink.Times(.7f).WithAlpha(.85f),
                Hardness = .95f,
            },
        };

    /// <summary>Drops that go up and come down, and the ring that they leave.</summary>
    private static GameObject Fountain(string name, int count, Between speed, float radius) =>
        new(name)
        {
            new ParticleSystem
            {
                // All drops leave in one burst at the start, so the limit of twice the count
                // leaves room to spare. The foam below gets half the count, rounded down: 34 drops
                // come with 17 flecks.
                Bursts = [new(0, count)],
                Duration = .1f,
                Shape = new Ball(radius) { Upwards = true },
                Lifetime = (.6f, 1.1f),
                Speed = speed,
                Gravity = 19,
                Size = (.16f, .42f),
                SizeOverLife = static age => 1 - age * .5f,
                Color = Water,
                OtherColor = Foam,
                Look = new Puff { Hardness = .8f },
                MaxCount = count * 2,
            },
            new GameObject("Foam") { Ring(count / 2, (3, 6), (.4f, .8f)) },
        };

    /// <summary>
    /// The ring starts with a radius of 1 whatever the effect; only speed and size make it look
    /// larger. The colours are let through at .7, unlike the full ones of the drops.
    /// </summary>
    private static ParticleSystem Ring(int count, Between speed, Between size) =>
        Bursts.Cloud(count, new Ring(1), speed, size, Foam.WithAlpha(.7f), Water.WithAlpha(.7f));

    /// <summary>
    /// Starts from a tighter ring than the foam, .6 instead of 1, and its size is fixed, so callers
    /// choose only how much dust there is and how fast it spreads.
    /// </summary>
    private static ParticleSystem Dust(int count, Between speed) =>
        Bursts.Cloud(count, new Ring(.6f), speed, (.4f, .8f), Color.Hex(0xC09A80).WithAlpha(.55f));

    /// <summary>
    /// The model decides what flies: the same burst serves for wood and for sheets of paper. Pieces
    /// start in the upper half of a ball and live .8 to 1.5 seconds, longer than the water of a
    /// fountain.
    /// </summary>
    private static ParticleSystem Splinters(int count, Model piece, Between size, Between speed) =>
        Bursts.Chips(
            count,
            new Ball(.8f) { Upwards = true },
            speed,
            Color.White,
            Paints.Paper,
            new Shard { Model = piece, Glow = 0 },
            size,
            lifetime: (.8f, 1.5f)
        );
}
