/*
 * Builds the short bursts of particles for blows, pea hits and muzzle flashes, along with the
 * pools that lend them out. A pool and its builder point at each other: the pool keeps the method
 * that makes the object, and the object carries the pool to which it goes back. Build gives every
 * burst the same flash and rays, scaled by size and tinted by one colour, then hangs the stuff
 * peculiar to the weapon beneath. WeaponModels hands the pools to its weapons, and WeaponShots
 * uses the one for peas.
 */
namespace Torvik.Content.Items;

/// <summary>The particles that burst out where a weapon lands: each in its own stuff and colour.</summary>
[Content]
public static class WeaponImpacts
{
    /// <summary>
    /// The time until a burst goes back to its pool. It has to outlast the longest-lived particles,
    /// which are the bits with up to .9 seconds; raise it together with their lifetime, or they
    /// vanish in mid-air.
    /// </summary>
    private const float Seconds = 1.1f;

    /// <summary>
    /// A warm near-white that ties the bursts together: it is mixed into the flash and serves as
    /// second colour of the rays and of the golden strokes in Word.
    /// </summary>
    private static readonly Color Glare = Color.Hex(0xFFF6DC);

    /// <summary>
    /// The method is assigned here, not called. Calling it would ask for this same pool again
    /// before the pool is finished, since Shovel passes ShovelPool to Build. The pools below follow
    /// the same rule.
    /// </summary>
    public static PoolData ShovelPool => Assets.Asset<PoolData>(pool => pool.Reference = Shovel);
    public static PoolData PanPool => Assets.Asset<PoolData>(pool => pool.Reference = Pan);
    public static PoolData RamPool => Assets.Asset<PoolData>(pool => pool.Reference = Ram);
    public static PoolData WordPool => Assets.Asset<PoolData>(pool => pool.Reference = Word);
    /// <summary>
    /// Shared by both ranged weapons, through WeaponModels.Ranged.
    /// </summary>
    public static PoolData MuzzlePool => Assets.Asset<PoolData>(pool => pool.Reference = Muzzle);
    /// <summary>
    /// Used twice by a pea in WeaponShots: when it hits somebody and when it meets an obstacle.
    /// </summary>
    public static PoolData PeaPool => Assets.Asset<PoolData>(pool => pool.Reference = Pea);

    /// <summary>A dull flash and clods of earth.</summary>
    public static GameObject Shovel() =>
        Build(ShovelPool, 1, Color.Hex(0xC9E6F2), Bits(9, Color.Hex(0x8A6A4E), Color.Hex(0x5E4636), (.07f, .15f)));

    /// <summary>A player who is hit with a pan sees stars, and so does everybody else.</summary>
    public static GameObject Pan() =>
        Build(
            PanPool,
            1.15f,
            Color.Hex(0xFFE04A),
            new ParticleSystem
            {
                Bursts = [new(0, (5, 7))],
                Duration = .1f,
                Shape = new Cone(75, .2f),
                Lifetime = (.5f, .8f),
                Speed = (3, 5.5f),
                Drag = 3,
                Size = (.22f, .36f),
                Spin = (-260, 260),
                Look = new Picture(Kits.Icons.Get("star")),
                MaxCount = 30,
            }
        );

    /// <summary>Splinters and a ring of dust.</summary>
    public static GameObject Ram() =>
        Build(
            RamPool,
            1.7f,
            Color.Hex(0xC79BFF),
            Bits(16, Color.Hex(0xC08A54), Color.Hex(0x7D4E2C), (.08f, .2f)),
            new ParticleSystem
            {
                Bursts = [new(0, 18)],
                Duration = .1f,
                Shape = new Ring(.5f),
                Lifetime = (.35f, .6f),
                Speed = (4, 6),
                Drag = 4,
                Size = (.3f, .5f),
                SizeOverLife = static age => .6f + age,
                Color = Color.Hex(0xB9A08C).WithAlpha(.4f),
                MaxCount = 60,
            }
        );

    /// <summary>Long golden strokes: nothing is left to say.</summary>
    public static GameObject Word() =>
        Build(
            WordPool,
            1.6f,
            Color.Hex(0xFFC23A),
            new ParticleSystem
            {
                Bursts = [new(0, 14)],
                Duration = .1f,
                Shape = new Ball(.1f),
                Lifetime = (.2f, .34f),
                Speed = (9, 15),
                Drag = 5,
                Size = (.05f, .08f),
                Color = Color.Hex(0xFFB02E),
                OtherColor = Glare,
                Look = new Spark { Length = .11f },
                MaxCount = 60,
            }
        );

    /// <summary>Green spots.</summary>
    public static GameObject Pea() =>
        Build(PeaPool, .8f, Color.Hex(0xA6F06A), Bits(7, Color.Hex(0x8BE052), Color.Hex(0x5CA832), (.06f, .12f)));

    /// <summary>The flash at the mouth of a weapon that shoots.</summary>
    public static GameObject Muzzle() =>
        Build(
            MuzzlePool,
            .7f,
            Color.Hex(0xFFE2A0),
            new ParticleSystem
            {
                Bursts = [new(0, 7)],
                Duration = .1f,
                Shape = new Cone(24, .1f),
                Lifetime = (.2f, .45f),
                Speed = (1.5f, 4.5f),
                Drag = 5,
                Size = (.18f, .34f),
                SizeOverLife = static age => .6f + age,
                Color = Color.Hex(0xE9E2EC).WithAlpha(.5f),
                MaxCount = 30,
            }
        );

    /// <param name="size">1 is a plain blow.</param>
    private static GameObject Build(PoolData pool, float size, Color light, params ParticleSystem[] stuff)
    {
        // The flash sits on the root and the rays on a child, so that each particle system has an
        // object of its own. ReturnToPool is on the root too, as the whole burst is lent out and
        // given back as one.
        var root = new GameObject("Impact")
        {
            new ReturnToPool { Data = pool, Delay = Seconds },
            Flash(size, light),
            new GameObject("Rays") { Rays(size, light) },
        };
        // A burst may bring several kinds of stuff: the ram has splinters and dust, the shovel
        // just clods.
        foreach (var part in stuff)
            root.Add(new GameObject("Stuff") { part });
        return root;
    }

    /// <summary>
    /// A single puff that swells quickly, from .7 of its size at age 0 to 1.2 at age 1. The size of
    /// the blow scales it: the ram with 1.7 gets 1.02, the muzzle with .7 gets .42. Half of its
    /// colour is Glare, so it looks paler than the rays.
    /// </summary>
    private static ParticleSystem Flash(float size, Color light) =>
        new()
        {
            Bursts = [new(0, 1)],
            Duration = .1f,
            Lifetime = .11f,
            Speed = 0,
            Size = size * .6f,
            SizeOverLife = static age => .7f + age * .5f,
            Color = Color.Lerp(light, Glare, .5f).WithAlpha(.9f),
            Look = new Puff { Added = 1, Hardness = .35f },
            MaxCount = 4,
        };

    /// <summary>
    /// The size of the blow changes how fast the rays fly, not how thick or how many they are. A
    /// plain blow throws them at 5 to 11, the ram at 8.5 to 18.7, so heavier blows reach further in
    /// the same time.
    /// </summary>
    private static ParticleSystem Rays(float size, Color light) =>
        new()
        {
            Bursts = [new(0, (9, 12))],
            Duration = .1f,
            Shape = new Cone(80, .1f),
            Lifetime = (.12f, .24f),
            Speed = (5 * size, 11 * size),
            Drag = 3,
            Size = (.035f, .06f),
            Color = light,
            OtherColor = Glare,
            Look = new Spark { Length = .07f },
            MaxCount = 40,
        };

    /// <summary>
    /// Solid pieces that fall, bounce and tumble, coloured from one and other. The number of pieces
    /// is the caller's choice and does not follow the size passed to Build. MaxCount grows with it
    /// and leaves room for four bursts: 9 clods allow 36 particles.
    /// </summary>
    private static ParticleSystem Bits(int count, Color one, Color other, Between size) =>
        new()
        {
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = new Cone(62, .2f),
            Lifetime = (.45f, .9f),
            Speed = (3, 7.5f),
            Gravity = 20,
            Bounce = .35f,
            Size = size,
            Spin = (-500, 500),
            Color = one,
            OtherColor = other,
            Look = new Shard { Glow = .2f },
            MaxCount = count * 4,
        };
}
