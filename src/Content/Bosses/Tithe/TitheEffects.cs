/*
 * Builds the objects and particle systems for Lord Tithe's light and paper. Tenth, Receipt and
 * Flurry are short effects with a pool each: the pool holds the method that builds the object, and
 * the object carries a ReturnToPool that names the same pool and sends it back after Seconds.
 * Collector, Swing and Wake have no such timer, so their lifetime is up to whoever uses them.
 * Light ties the glowing effects together, while Papers makes the bursts of sheets and moths for
 * Flurry.
 */
using Torvik.Content.Models;
using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>Paper, and the light that Lord Tithe takes for it.</summary>
[Content]
public static class TitheEffects
{
    /// <summary>
    /// Has to outlast the slowest particle of the three pooled effects, or it vanishes in mid-air.
    /// Tenth emits for .6 and its particles live up to .8, which makes 1.4; the paper of Flurry
    /// leaves at once and lives up to 1.5. A longer lifetime in either needs a longer delay here.
    /// </summary>
    private const float Seconds = 1.6f;

    /// <summary>
    /// One colour for collectors, net trail, glitter and receipt, so that they are seen to belong
    /// together; a change here reaches them all. Trails take it with their own alpha.
    /// </summary>
    private static readonly Color Light = Color.Hex(0xFFD060);

    /// <summary>
    /// Receives the method itself and not its result, so describing the pool builds no object. That
    /// matters because Tenth reads this property in turn for its ReturnToPool; the other two pools
    /// are tied to their methods in the same way.
    /// </summary>
    public static PoolData TenthPool => Assets.Asset<PoolData>(pool => pool.Reference = Tenth);
    public static PoolData FlurryPool => Assets.Asset<PoolData>(pool => pool.Reference = Flurry);
    public static PoolData ReceiptPool => Assets.Asset<PoolData>(pool => pool.Reference = Receipt);

    /// <summary>Three moths that his net lets go, close together, with a coin's worth of light between them.</summary>
    public static GameObject Collector() =>
        new("Collector")
        {
            new MothSwarm { Count = 3, Reach = new(.55f, .4f, .55f) },
            new Halo
            {
                Color = Light,
                Brightness = .4f,
                Radius = 1.3f,
            },
            new PointLight
            {
                Color = Light,
                Intensity = 2.4f,
                Range = 6,
            },
            new Trail
            {
                Lifetime = .35f,
                Width = .16f,
                Color = Light.WithAlpha(.7f),
                EndColor = Paints.Flame.WithAlpha(0),
            },
        };

    /// <summary>
    /// The trail behind the net in a blow: stands below his animator, and draws for the length of the swing.
    /// </summary>
    internal static GameObject Swing() =>
        new("Swing")
        {
            new OnBone { Joint = J.Tool },
            new Trail
            {
                Blade = Tithe.NetPlace,
                Lifetime = .2f,
                Color = Light.WithAlpha(.9f),
                EndColor = Tithe.Velvet.WithAlpha(0),
                IsDrawing = false,
            },
        };

    /// <summary>
    /// A tenth of everything, in coins of light: they leave the player who was hit, along the object's forward axis.
    /// </summary>
    public static GameObject Tenth() =>
        new("Tenth")
        {
            new ReturnToPool { Data = TenthPool, Delay = Seconds },
            new ParticleSystem
            {
                Rate = 20,
                Duration = .6f,
                Shape = new Cone(7, .5f),
                Lifetime = (.6f, .8f),
                Speed = (10, 13),
                Gravity = -2,
                Size = (1.1f, 1.5f),
                Spin = (-400, 400),
                SizeOverLife = static age => MathF.Min(1, age * 8) * (1 - age * .4f),
                ColorOverLife = new((0, Color.White), (1, Color.White)),
                Look = new Shard { Model = TitheThings.LightCoin, Glow = 1 },
                MaxCount = 20,
            },
            new GameObject("Glitter")
            {
                new ParticleSystem
                {
                    // 60 a second for .6 seconds gives about 36 sparks, well under the cap of 60;
                    // the coins above come to about 12 under a cap of 20. If rate or duration goes
                    // up, the cap has to keep pace, or the end of the stream goes missing. The
                    // wider cone scatters the sparks around the tighter stream of coins.
                    Rate = 60,
                    Duration = .6f,
                    Shape = new Cone(20, .7f),
                    Lifetime = (.4f, .8f),
                    Speed = (7, 13),
                    Size = (.035f, .07f),
                    Color = Light,
                    OtherColor = Paints.LampLight,
                    Look = new Spark { Length = .08f },
                    MaxCount = 60,
                },
            },
        };

    /// <summary>The light on him when the coins have come home.</summary>
    public static GameObject Receipt() =>
        new("Receipt")
        {
            new ReturnToPool { Data = ReceiptPool, Delay = Seconds },
            new ParticleSystem
            {
                Bursts = [new(0, 26)],
                Duration = .1f,
                Shape = new Ring(1.2f),
                Lifetime = (.5f, 1),
                Speed = (.5f, 1.5f),
                Gravity = -7,
                Size = (.05f, .09f),
                Color = Light,
                OtherColor = Paints.LampLight,
                Look = new Spark { Length = .12f },
                MaxCount = 40,
            },
            new Halo
            {
                Color = Light,
                Brightness = .25f,
                Radius = 3,
            },
        };

    /// <summary>Paper that flies where he falls apart, where he comes together, and where a copy ends.</summary>
    public static GameObject Flurry() =>
        new("Flurry")
        {
            new ReturnToPool { Data = FlurryPool, Delay = Seconds },
            Papers(TitheThings.Sheet, 20, (.7f, 1.1f), (4, 10)),
            new GameObject("Moths") { Papers(TitheThings.Moth, 14, (.8f, 1.3f), (3, 8)) },
            new GameObject("Dust")
            {
                new ParticleSystem
                {
                    // All 16 puffs start at once and are gone after .6 at the latest, so the dust
                    // clears while the paper is still falling. Each grows from .6 to 1.4 of its
                    // size as its age runs from 0 to 1.
                    Bursts = [new(0, 16)],
                    Duration = .1f,
                    Shape = new Ball(1.2f),
                    Lifetime = (.3f, .6f),
                    Speed = (2, 5),
                    Drag = 3,
                    Size = (.5f, 1),
                    SizeOverLife = static age => .6f + age * .8f,
                    Color = Tithe.Page.WithAlpha(.35f),
                    OtherColor = Tithe.Velvet.WithAlpha(.3f),
                    Look = new Puff { Hardness = .25f },
                    MaxCount = 30,
                },
            },
        };

    /// <summary>Paper that a swarm of his loses on the way.</summary>
    public static ParticleSystem Wake() =>
        new()
        {
            Loops = true,
            RateByWay = 1.3f,
            Shape = new Ball(1.2f),
            Lifetime = (.9f, 1.4f),
            Speed = (.2f, 1),
            Gravity = 2.6f,
            Drag = 1,
            Size = (.6f, .9f),
            Spin = (-200, 200),
            Look = new Shard { Model = TitheThings.Sheet, Glow = 0 },
            MaxCount = 30,
        };

    /// <summary>
    /// Throws the whole count in one burst, from a ball around the object, and lets drag and
    /// gravity bring it down. The cap follows the count, 40 for 20 sheets and 28 for 14 moths, so a
    /// larger burst isn't cut short. Lifetime is fixed here for both and has to stay below Seconds,
    /// as Flurry goes back to its pool by then; size and speed are left to the caller, which lets
    /// the moths be larger and slower than the sheets.
    /// </summary>
    private static ParticleSystem Papers(Model model, int count, Between size, Between speed) =>
        new()
        {
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = new Ball(1.1f),
            Lifetime = (.8f, 1.5f),
            Speed = speed,
            Drag = 2.2f,
            Gravity = 3.2f,
            Size = size,
            Spin = (-260, 260),
            Look = new Shard { Model = model, Glow = 0 },
            MaxCount = count * 2,
        };
}
