/*
 * Builds a pooled flash of a shield with sparks around it. Shields gives the pool the Shield
 * method as its recipe, and what Shield builds carries a ReturnToPool that points back to Shields.
 * The two name each other, so a change to one has to suit the other.
 */
namespace Torvik.Content.Combat;

/// <summary>What players see of a hit that was warded off.</summary>
[Content]
public static class BlockEffects
{
    /// <summary>
    /// Has to outlast the particles: a shield born at 0 lives for .4 and a spark for .3 at the
    /// longest, so both are gone before the object returns at .6.
    /// </summary>
    private const float Seconds = .6f;

    public static PoolData Shields => Assets.Asset<PoolData>(pool => pool.Reference = Shield);

    /// <summary>A shield that flares up in front of its owner.</summary>
    public static GameObject Shield() =>
        new("Shield")
        {
            new ReturnToPool { Data = Shields, Delay = Seconds },
            new ParticleSystem
            {
                Bursts = [new(0, 1)],
                Duration = .1f,
                Lifetime = .4f,
                Speed = 0,
                Size = 1.7f,
                Angle = 0,
                SizeOverLife = static age => age < .25f ? .5f + age * 2.4f : 1.1f - (age - .25f) * .2f,
                Look = new Picture(Kits.Icons.Get("shield")),
                MaxCount = 2,
            },
            new GameObject("Sparks")
            {
                new ParticleSystem
                {
                    // Two bursts of 14 make 28, which still fits under the MaxCount of 30.
                    Bursts = [new(0, 14)],
                    Duration = .1f,
                    Shape = new Ball(.5f),
                    Lifetime = (.15f, .3f),
                    Speed = (4, 9),
                    Drag = 4,
                    Size = (.035f, .06f),
                    Color = Color.Hex(0xBFE4F2),
                    OtherColor = Color.White,
                    Look = new Spark { Length = .07f },
                    MaxCount = 30,
                },
            },
        };
}
