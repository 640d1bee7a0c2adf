/*
 * Makes the effect that is shown when a clerk arrives: a flash, a ring and a shower of folded
 * letters, in three particle systems under one object. Burst builds that object, and BurstPool
 * holds Burst as its reference, so the two point at each other. The letters are drawn with the
 * Summons model, which BuildSummons folds from two mirrored wings and a seal.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Matches;

/// <summary>The arrival of clerks in a match: a summons bursts, and somebody reports for duty.</summary>
[Content]
public static class MatchArrivals
{
    /// <summary>
    /// The delay before the burst goes back to its pool. The letters live longest, up to 1.5
    /// seconds, so a delay below that would cut them off.
    /// </summary>
    private const float Seconds = 2;

    private static readonly Color Light = Color.Hex(0xFFD890);

    /// <summary>A letter folded into an arrow, nose to +z.</summary>
    public static Model Summons { get; } = Modeller.Make(BuildSummons, Shading.None);

    /// <summary>
    /// The method itself is handed over, not its result: Burst reads this property in turn, and
    /// calling it here would run in a circle.
    /// </summary>
    public static PoolData BurstPool => Assets.Asset<PoolData>(pool => pool.Reference = Burst);

    /// <summary>The burst of a summons: a ring on the ground, a flash, and a form in many parts.</summary>
    public static GameObject Burst() =>
        new("Match arrival")
        {
            new ReturnToPool { Data = BurstPool, Delay = Seconds },
            new GameObject("Flash", at: new(0, 1, 0))
            {
                new ParticleSystem
                {
                    // The size follows .4 plus the root of the age, so it grows fast at first: .4
                    // at age 0, .9 at .25 and 1.4 at 1.
                    Bursts = [new(0, 2)],
                    Duration = .1f,
                    Lifetime = (.25f, .4f),
                    Speed = 0,
                    Size = (1.1f, 1.7f),
                    SizeOverLife = static age => .4f + MathF.Sqrt(age),
                    Color = Light.WithAlpha(.5f),
                    Look = new Puff { Added = 1 },
                    MaxCount = 3,
                },
            },
            new GameObject("Ring", at: new(0, .2f, 0))
            {
                new ParticleSystem
                {
                    Bursts = [new(0, 18)],
                    Duration = .1f,
                    Shape = new Ring(.4f),
                    Lifetime = (.3f, .5f),
                    Speed = (7, 9),
                    Drag = 4,
                    Size = (.06f, .11f),
                    Color = Light,
                    Look = new Spark { Length = .2f },
                    MaxCount = 30,
                },
            },
            new GameObject("Forms", turn: new(-90, 0, 0))
            {
                new ParticleSystem
                {
                    // The turn of -90 about x points the local +z upwards. MaxCount stays above
                    // the nine letters of a burst.
                    Bursts = [new(0, 9)],
                    Duration = .1f,
                    Shape = new Cone(46, .4f),
                    Lifetime = (.8f, 1.5f),
                    Speed = (5, 9),
                    Drag = 2,
                    Gravity = 8,
                    Size = (.4f, .6f),
                    Spin = (-360, 360),
                    Look = new Shard { Model = Summons, Glow = .2f },
                    MaxCount = 12,
                },
            },
        };

    private static Geometry BuildSummons()
    {
        var dart = new Geometry();
        // The wings differ in the sign of x. That mirrors the winding of their faces too, so the
        // light tone of the pair below lies on top of one wing and underneath the other.
        foreach (var side in (float[])[-1, 1])
        {
            var wing = new Geometry();
            wing.Points.AddRange([
                new(0, 0, .62f),
                new(side * .42f, .1f, -.45f),
                new(side * .06f, .02f, -.45f),
                new(0, -.2f, -.4f),
            ]);
            // Paper has no thickness here, so the wing and the keel are added in both windings to
            // be seen from either side.
            wing.AddFace(Paints.Paper, 0, 1, 2);
            wing.AddFace(Paints.Paper.Times(.82f), 2, 1, 0);
            wing.AddFace(Paints.Paper.Times(.9f), 0, 2, 3);
            wing.AddFace(Paints.Paper.Times(.76f), 3, 2, 0);
            dart.Add(wing);
        }
        return dart.Add(Cube(.12f, .03f, .12f, Paints.Wax, 0).Turn(0, 45, 0), 0, .04f, -.1f);
    }
}
