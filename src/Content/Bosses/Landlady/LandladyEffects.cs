/*
 * Builds the particles, lights and decals for the Landlady's fire, smoke, dust, paper and petals.
 * The public methods put together a new GameObject tree on each call, and the private ones turn
 * the few numbers that differ into a single ParticleSystem. Breath and FlameArea loop, so whoever
 * creates them also has to end them, as LandladyShots does for FlameArea with a lifetime. Flare,
 * Shockwave, Landing and RockShatter fire once, and LandladyShots returns them to their pools
 * after a delay of 3, so their particles have to be gone by then.
 */
using Torvik.Content.Combat;
using Torvik.Content.Models;

namespace Torvik.Content.Bosses;

/// <summary>Fire, paper and petals: what the Landlady stirs up.</summary>
[Content]
public static class LandladyEffects
{
    /// <summary>
    /// The palest fire colour. The inner stream of the breath and the sparks of three effects share
    /// it, so a change here shifts them together.
    /// </summary>
    private static readonly Color Heart = Color.Hex(0xFFF0B8);
    private static readonly Color Flame = Color.Hex(0xFF9A3A);
    private static readonly Color Edge = Color.Hex(0xE0485E);
    /// <summary>
    /// Roll replaces the alpha through WithAlpha on each call, so only the hue counts here.
    /// </summary>
    private static readonly Color Dust = Color.Hex(0xD8B4AC);

    /// <summary>
    /// Colours a puff of Stream or Flare over its life. It stays white up to .55, then darkens
    /// through red to alpha 0 at age 1, so that a puff fades out and does not vanish at full
    /// strength.
    /// </summary>
    private static readonly Gradient Burning = new(
        (0, Color.White),
        (.55f, Color.White),
        (.85f, Color.Hex(0xC87068)),
        (1, Color.Hex(0x8A3A50).WithAlpha(0))
    );

    /// <summary>Her breath of fire. It reaches 13 units along its front and burns until it is stopped.</summary>
    public static GameObject Breath() =>
        new("Breath")
        {
            Stream(220, (.44f, .56f), (22, 29), (.8f, 1.15f), Flame, Edge, added: .08f),
            new GameObject("Heart")
            {
                Stream(125, (.32f, .44f), (24, 30), (.42f, .66f), Heart, Color.Hex(0xFFC24A), added: .4f),
            },
            new GameObject("Sparks")
            {
                new ParticleSystem
                {
                    // At 30 a second and a life of at most 1.1, about 33 sparks are alive at once,
                    // well under the cap of 60. Check the cap again when rate or lifetime goes up.
                    Loops = true,
                    Rate = 30,
                    Shape = new Cone(16, .3f),
                    Lifetime = (.5f, 1.1f),
                    Speed = (9, 18),
                    Drag = .8f,
                    Gravity = -3,
                    Size = (.05f, .09f),
                    Color = Heart,
                    OtherColor = Flame,
                    Look = new Spark(),
                    MaxCount = 60,
                },
            },
            new GameObject("Paper") { Papers(rate: 9, new Cone(12, .3f), (8, 13), burnt: true) },
            new GameObject("Light", at: new(0, 0, 8))
            {
                new PointLight
                {
                    // The light hangs 8 units along the front, past the middle of the 13 that the
                    // fire reaches, and its range of 15 covers both ends.
                    Color = Flame,
                    Intensity = 6,
                    Range = 15,
                },
            },
        };

    /// <summary>Three rings of smoke that get wider.</summary>
    public static GameObject Sigh() =>
        new("Sigh")
        {
            // Its rings lie across its front.
            new GameObject("Rings", turn: new(90, 0, 0))
            {
                // With InWorld false the rings live in the space of this turned object and follow
                // it when it moves.
                new ParticleSystem
                {
                    // The rings start .42 apart and live 1.6, so the first is still there when the
                    // last one starts: 3 times 46 makes 138 particles under the cap of 150.
                    // Duration has to stay above .84, or the last ring would not come. Each puff
                    // grows from .8 to 2.4 times its size, about .14 to .41.
                    Bursts = [new(0, 46), new(.42f, 46), new(.84f, 46)],
                    Duration = 1,
                    Shape = new Ring(.45f),
                    InWorld = false,
                    Lifetime = 1.6f,
                    Speed = .8f,
                    Gravity = -6,
                    Drag = .4f,
                    Size = .17f,
                    SizeOverLife = static age => .8f + age * 1.6f,
                    Color = Color.Hex(0xE9DDE6).WithAlpha(.75f),
                    OtherColor = Color.Hex(0xC9B4C8).WithAlpha(.75f),
                    Look = new Puff { Hardness = .5f },
                    MaxCount = 150,
                },
            },
        };

    /// <summary>A patch of burning floor, 6 units across.</summary>
    public static GameObject FlameArea() =>
        new("Flame Area")
        {
            new MeshRenderer { Model = LandladyProps.BurningFloor, CastsShadow = false },
            new Decal
            {
                Size = new(3.4f),
                Color = Color.Hex(0x3A1A24).WithAlpha(.6f),
                Hardness = .3f,
            },
            new ParticleSystem
            {
                Loops = true,
                Rate = 26,
                Shape = new Box(new(5, .4f, 5)),
                Lifetime = (.5f, 1.1f),
                Speed = (1.5f, 4),
                Size = (.05f, .09f),
                Color = Heart,
                OtherColor = Flame,
                Look = new Spark(),
                MaxCount = 40,
            },
            new PointLight
            {
                Color = Flame,
                Intensity = 5,
                Range = 8,
            },
        };

    /// <summary>Her voice as it goes through a room full of contracts.</summary>
    public static GameObject Shockwave() =>
        new("Shockwave")
        {
            Roll(70, (13, 17), (.8f, 1.3f), .7f),
            new GameObject("Light")
            {
                new ParticleSystem
                {
                    // One burst, with a Duration just long enough to let it out. The sparks fly
                    // between 22 × .35 = 7.7 and 26 × .5 = 13 units from where they start.
                    Bursts = [new(0, 90)],
                    Duration = .1f,
                    Shape = new Ring(1),
                    Lifetime = (.35f, .5f),
                    Speed = (22, 26),
                    Size = (.09f, .14f),
                    Color = Heart,
                    OtherColor = Flame,
                    Look = new Spark { Length = .09f },
                    MaxCount = 100,
                },
            },
            new GameObject("Paper") { Papers(count: 26, new Ring(2), (6, 12)) },
            new GameObject("Petals") { Petals(40, new Ring(2), (7, 15)) },
        };

    /// <summary>Dust and paper for the moment when she sits down.</summary>
    public static GameObject Landing() =>
        new("Landing")
        {
            Roll(46, (6, 11), (.7f, 1.2f), .75f),
            new GameObject("Stones") { Stones(18, (.12f, .3f)) },
            new GameObject("Paper") { Papers(count: 18, new Ball(1.5f) { Upwards = true }, (6, 11)) },
        };

    /// <summary>A flame that shoots up where a part of the floor burns.</summary>
    public static GameObject Flare() =>
        new("Flare")
        {
            new ParticleSystem
            {
                // Seven puffs at once. Each shrinks to .3 of its first size, so one of 1.3 ends at
                // .39.
                Bursts = [new(0, 7)],
                Duration = .1f,
                Shape = new Ball(1.3f) { Upwards = true },
                Lifetime = (.35f, .75f),
                Speed = (1.5f, 6),
                Gravity = -6,
                Size = (.6f, 1.3f),
                SizeOverLife = static age => 1 - age * .7f,
                Color = Flame,
                ColorOverLife = Burning,
                Look = new Puff { Added = .1f, Hardness = .8f },
                MaxCount = 14,
            },
        };

    /// <summary>The dust of a fallen rock. Scale it by 2 for the big one.</summary>
    public static GameObject RockShatter() =>
        new("Rock Shatter")
        {
            Roll(20, (3, 6), (.45f, .8f), .6f),
            new GameObject("Stones") { Stones(22, (.14f, .42f)) },
            new GameObject("Paper") { Papers(count: 5, new Ball(.4f) { Upwards = true }, (4, 8)) },
        };

    /// <summary>
    /// One layer of the breath. The cone, drag and gravity are fixed here so that the layers keep
    /// one shape. Reach follows from speed times lifetime: the outer layer averages 25.5 × .5 =
    /// 12.75 units before drag. Size grows with the root of the age and falls after .7: .22 at 0,
    /// about 1.01 at .7 and .69 at 1. Rate times the longest life has to stay under MaxCount; 220 ×
    /// .56 is about 123 of 130.
    /// </summary>
    private static ParticleSystem Stream(
        float rate,
        Between lifetime,
        Between speed,
        Between size,
        Color color,
        Color other,
        float added
    ) =>
        new()
        {
            Loops = true,
            Rate = rate,
            Shape = new Cone(8, .12f),
            Lifetime = lifetime,
            Speed = speed,
            Drag = .55f,
            Gravity = -6.4f,
            Size = size,
            SizeOverLife = static age => .22f + MathF.Sqrt(age) * .95f - MathF.Max(0, age - .7f) * 1.6f,
            Color = color,
            OtherColor = other,
            ColorOverLife = Burning,
            Look = new Puff { Added = added, Hardness = .8f },
            MaxCount = 130,
        };

    /// <summary>Dust that rolls outwards over the floor.</summary>
    private static ParticleSystem Roll(int count, Between speed, Between size, float opacity) =>
        Bursts.Cloud(
            count,
            new Ring(1),
            speed,
            size,
            Dust.WithAlpha(opacity),
            Color.Hex(0xB08C98).WithAlpha(opacity),
            drag: 2.6f
        );

    /// <summary>
    /// Landing and RockShatter choose only number and size, so their stones match in colour and
    /// flight.
    /// </summary>
    private static ParticleSystem Stones(int count, Between size) =>
        Bursts.Chips(
            count,
            new Ball(.8f) { Upwards = true },
            (4, 11),
            Color.Hex(0x9A7084),
            Color.Hex(0xD0A6A8),
            new Shard { Glow = 0 },
            size,
            lifetime: (.6f, 1.3f)
        );

    /// <summary>
    /// One burst at time 0 and no rate. The longest life, 2.8, lies just under the delay of 3 after
    /// which LandladyShots takes the effect back, so sheets that lived longer would vanish in the
    /// air.
    /// </summary>
    private static ParticleSystem Papers(int count, ParticleShape shape, Between speed) =>
        Flutter(shape, speed, LandladyProps.Sheet, (.28f, .42f), Paints.Paper, [new(0, count)], 0, (1.6f, 2.8f));

    /// <summary>
    /// The empty burst list is what makes Flutter loop. These sheets are smaller and live 1.2 at
    /// most, so a rate of 9 keeps about 11 in the air.
    /// </summary>
    private static ParticleSystem Papers(float rate, ParticleShape shape, Between speed, bool burnt) =>
        Flutter(shape, speed, LandladyProps.Sheet, (.2f, .32f), burnt ? Flame : Paints.Paper, [], rate, (.7f, 1.2f));

    /// <summary>
    /// Shockwave asks for 40 petals, and Flutter caps at 60, so a much larger count needs a higher
    /// cap.
    /// </summary>
    private static ParticleSystem Petals(int count, ParticleShape shape, Between speed) =>
        Flutter(shape, speed, LandladyProps.Petal, (.10f, .18f), Color.Hex(0xF28AA6), [new(0, count)], 0, (1.4f, 2.6f));

    /// <summary>
    /// An empty burst list chooses the steady mode: a loop with negative gravity and no wind, for
    /// paper that goes along with the breath. A filled list chooses a single shot of .1 with
    /// gravity 2.2 and a wind of 1.2 along Y. Pass either bursts or a rate: with both, the single
    /// shot wins.
    /// </summary>
    private static ParticleSystem Flutter(
        ParticleShape shape,
        Between speed,
        Model piece,
        Between size,
        Color color,
        List<Burst> bursts,
        Between rate,
        Between lifetime
    ) =>
        new()
        {
            Bursts = bursts,
            Rate = rate,
            Loops = bursts.Count == 0,
            Duration = bursts.Count == 0 ? 1 : .1f,
            Shape = shape,
            Lifetime = lifetime,
            Speed = speed,
            Drag = 2.4f,
            Gravity = bursts.Count == 0 ? -2 : 2.2f,
            Wind = new(0, bursts.Count == 0 ? 0 : 1.2f, 0),
            Spin = (-260, 260),
            Size = size,
            Color = color,
            OtherColor = color.Times(.8f),
            Look = new Shard { Model = piece, Glow = 0 },
            MaxCount = 60,
        };
}
