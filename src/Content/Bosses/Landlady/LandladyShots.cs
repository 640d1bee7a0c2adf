using Torvik.Content.Places;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>What comes down round the Landlady, and what burns.</summary>
[Content]
public static class LandladyShots
{
    const float Size = .9f;

    public static PoolData Rocks => Assets.Asset<PoolData>(pool => pool.Reference = OverdueRent);
    public static PoolData Shatters => Assets.Asset<PoolData>(pool => pool.Reference = RentShatters);
    public static PoolData BigShatters => Assets.Asset<PoolData>(pool => pool.Reference = BigRentShatters);
    public static PoolData Flames => Assets.Asset<PoolData>(pool => pool.Reference = BurningContracts);
    public static PoolData Shockwaves => Assets.Asset<PoolData>(pool => pool.Reference = LandladysVoice);
    public static PoolData Landings => Assets.Asset<PoolData>(pool => pool.Reference = LandladyLands);

    public static GameObject OverdueRent() =>
        new("Overdue Rent")
        {
            new GameObject("Body", size: new(Size))
            {
                new MeshRenderer { Model = LandladyProps.Rocks[0] },
                new Spinning { Speed = new(0, 90, 0) },
            }.As(out var body),
            new LobbedShot
            {
                Pool = Rocks,
                Body = body,
                Radius = 3,
                BurstPool = Shatters,
            },
        };

    public static GameObject RentShatters() => Brief(LandladyEffects.RockShatter(), Shatters);

    public static GameObject BigRentShatters()
    {
        var shatter = Brief(LandladyEffects.RockShatter(), BigShatters);
        shatter.Transform.LocalScale = new(2);
        return shatter;
    }

    public static GameObject LandladysVoice() => Brief(LandladyEffects.Shockwave(), Shockwaves);

    public static GameObject LandladyLands() => Brief(LandladyEffects.Landing(), Landings);

    public static GameObject BurningContracts()
    {
        var flames = LandladyEffects.FlameArea();
        flames.Add(
            new HazardArea
            {
                Pool = Flames,
                Radius = 2.9f,
                Lifetime = 5,
                Damage = .7f,
            }
        );
        return flames;
    }

    static GameObject Brief(GameObject effect, PoolData pool)
    {
        effect.Add(new ReturnToPool { Data = pool, Delay = 3 });
        return effect;
    }
}
