/*
 * Defines the pooled objects of the fight: falling rocks, paper shots that split, burning floor
 * and short effects. Each PoolData property names the method that builds its objects, and each
 * built object keeps that same pool so that it can go back there. Shots name further pools for
 * what follows when they burst, so a rock leads to Shatters and a Surcharge to Clauses and Flares.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>The things that come down round the Landlady, and the floor that burns.</summary>
[Content]
public static class LandladyShots
{
    private const float Size = .9f;
    private static readonly Color Flame = Color.Hex(0xFF8A3A);

    /// <summary>
    /// The builder is handed over without being called. OverdueRent asks for Rocks itself, so a
    /// call here would go round in circles.
    /// </summary>
    public static PoolData Rocks => Assets.Asset<PoolData>(pool => pool.Reference = OverdueRent);
    public static PoolData Shatters => Assets.Asset<PoolData>(pool => pool.Reference = RentShatters);
    public static PoolData BigShatters => Assets.Asset<PoolData>(pool => pool.Reference = BigRentShatters);
    public static PoolData Flames => Assets.Asset<PoolData>(pool => pool.Reference = BurningContracts);
    public static PoolData Shockwaves => Assets.Asset<PoolData>(pool => pool.Reference = LandladysVoice);
    public static PoolData Flares => Assets.Asset<PoolData>(pool => pool.Reference = BurningShare);
    public static PoolData Landings => Assets.Asset<PoolData>(pool => pool.Reference = LandladyLands);

    public static PoolData Surcharges => Assets.Asset<PoolData>(pool => pool.Reference = Surcharge);
    public static PoolData Clauses => Assets.Asset<PoolData>(pool => pool.Reference = Clause);

    /// <summary>
    /// Flies at 13 for at most 1.1, about 14 units, and splits into Clauses. A Clause has no
    /// Splinters, so the splitting ends there.
    /// </summary>
    public static GameObject Surcharge()
    {
        var shot = Paper("Surcharge", size: 2.3f, out var body);
        shot.Add(GameSounds.Fireball.ToObject(out var flame, pitchDeviation: .1f, reach: 40));
        shot.Add(
            new EnemyShot
            {
                Pool = Surcharges,
                Body = body,
                Speed = 13,
                FirstHeight = 7,
                Lifetime = 1.1f,
                BurstRadius = 3.2f,
                Splinters = Clauses,
                BurstPool = Flares,
                OnBurst = { flame.PlaySound, static () => CameraRig.Main?.Shake(2, .3f) },
            }
        );
        return shot;
    }

    public static GameObject Clause()
    {
        var shot = Paper("Clause", size: 1.3f, out var body);
        shot.Add(
            new EnemyShot
            {
                Pool = Clauses,
                Body = body,
                Speed = 7.5f,
                Lifetime = 1.7f,
            }
        );
        return shot;
    }

    private static GameObject Paper(string name, float size, out GameObject body)
    {
        var shot = BossParts.Shot(name, LandladyProps.Sheet, Flame, Flame, out body);
        // Scale and spin go on the body alone, so the shot that carries it keeps its own size and
        // direction.
        body.Transform.LocalScale = new(size);
        body.Add(new ObjectRotator { Speed = new(300, 420, 0) });
        return shot;
    }

    public static GameObject OverdueRent() =>
        new("Overdue Rent")
        {
            new GameObject("Body", size: new(Size))
            {
                // The models of LandladyProps, not the pool of the same name above.
                new MeshRenderer { Model = LandladyProps.Rocks[0] },
                new ObjectRotator { Speed = new(0, 90, 0) },
            }.As(out var body),
            GameSounds.Shatter.ToObject(out var shatter, volume: .6f, pitchDeviation: .1f, reach: 34),
            new LobbedShot
            {
                Pool = Rocks,
                Body = body,
                Radius = 3,
                BurstPool = Shatters,
                OnBurst = { shatter.PlaySound, static () => CameraRig.Main?.Shake(1, .3f) },
            },
        };

    public static GameObject RentShatters() => Brief(LandladyEffects.RockShatter(), Shatters);

    public static GameObject BigRentShatters()
    {
        // The builder makes a new tree, so doubling it leaves the small shatter alone. It needs
        // its own pool, or doubled copies would turn up for small rocks.
        var shatter = Brief(LandladyEffects.RockShatter(), BigShatters);
        shatter.Transform.LocalScale = new(2);
        return shatter;
    }

    public static GameObject LandladysVoice() => Brief(LandladyEffects.Shockwave(), Shockwaves);

    public static GameObject BurningShare() => Brief(LandladyEffects.Flare(), Flares);

    public static GameObject LandladyLands() => Brief(LandladyEffects.Landing(), Landings);

    public static GameObject BurningContracts()
    {
        var flames = LandladyEffects.FlameArea();
        // FlameArea loops, so it gets a Lifetime here and not a Brief delay. Radius 2.9 matches
        // the model: 3.6 metres at .62 to the unit is 5.8 across.
        flames.Add(
            new AreaEffects
            {
                Pool = Flames,
                Radius = 2.9f,
                Lifetime = 5,
                Damage = .7f,
                Icon = Icons.Fire,
            }
        );
        return flames;
    }

    private static GameObject Brief(GameObject effect, PoolData pool)
    {
        // The delay has to outlast the slowest particles, which are sheets of paper that live up
        // to 2.8.
        effect.Add(new ReturnToPool { Data = pool, Delay = 3 });
        return effect;
    }
}
