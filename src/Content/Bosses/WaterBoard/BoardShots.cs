/*
 * Makes the Water Board's bottle, its burst, the ink puddle and the table splinters, each with a
 * pool. A pool property names the method that builds its object, and the built object has a
 * component that names the same pool, so the two have to be changed together. A bottle also names
 * the pool of bursts, which ties its end to the next object.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Sounds;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>The things that the Water Board throws and spits.</summary>
[Content]
public static class BoardShots
{
    /// <summary>
    /// The pool gets the method itself and not a bottle, so the two can name each other without
    /// calling each other in a circle.
    /// </summary>
    public static PoolData Bottles => Assets.Asset<PoolData>(pool => pool.Reference = WaterBottle);
    public static PoolData BottleBursts => Assets.Asset<PoolData>(pool => pool.Reference = WaterBurst);
    public static PoolData Splinters => Assets.Asset<PoolData>(pool => pool.Reference = TableSplinters);

    public static PoolData Blots => Assets.Asset<PoolData>(pool => pool.Reference = InkPuddle);

    /// <summary>Ink on the player's glasses slows him down.</summary>
    public static EffectInfo Ink =>
        Assets.Asset<EffectInfo>(static effect => effect.Slow("board_ink", seconds: .7f, InkSlow));

    public static BuffInfo InkSlow => Assets.Asset<BuffInfo>(static buff => buff.SlowBy("board_ink_slow", .25f));

    /// <summary>
    /// The bottle and the splash have to stand before the shot in this list, because its
    /// initializer uses both.
    /// </summary>
    public static GameObject WaterBottle() =>
        new("Water Bottle")
        {
            StaffShots.Tumbling(BoardMembers.FlyingBottle, size: 1.2f).As(out var bottle),
            GameSounds.Splash.ToObject(out var splash, pitchDeviation: .1f, reach: 40),
            new LobbedShot
            {
                Pool = Bottles,
                Body = bottle,
                Radius = 3.3f,
                BurstPool = BottleBursts,
                OnBurst = { splash.PlaySound },
            },
        };

    public static GameObject InkPuddle()
    {
        var blot = BoardEffects.InkBlot();
        blot.Add(
            new AreaEffects
            {
                Pool = Blots,
                Radius = 2.2f,
                Lifetime = 6,
                Damage = .9f,
                Icon = Icons.Drop,
                NumberColor = Color.Hex(0xB7A0FF),
            }
        );
        return blot;
    }

    public static GameObject WaterBurst()
    {
        var burst = BoardEffects.BottleBurst();
        // This has to be the pool that refers to WaterBurst: with Bottles here, a spent burst
        // would go among the bottles.
        burst.Add(new ReturnToPool { Data = BottleBursts, Delay = 1.4f });
        return burst;
    }

    public static GameObject TableSplinters()
    {
        var splinters = BoardEffects.SlamSplinters();
        splinters.Add(new ReturnToPool { Data = Splinters, Delay = 2 });
        return splinters;
    }
}
