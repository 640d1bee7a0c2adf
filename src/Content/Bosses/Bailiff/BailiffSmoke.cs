/*
 * Makes the smoke burst, either as a bare particle system for a caller to start, or wrapped in a
 * pooled Cloud that plays at once and returns itself.
 */
namespace Torvik.Content.Bosses;

/// <summary>The smoke in which the Bailiff comes and goes.</summary>
[Content]
public static class BailiffSmoke
{
    /// <summary>
    /// Longer than a burst can last: .3 of emission and at most 1.2 of life make 1.5.
    /// </summary>
    private const float Seconds = 1.6f;

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Cloud);

    public static GameObject Cloud() =>
        new("Smoke")
        {
            new ReturnToPool { Data = Pool, Delay = Seconds },
            new GameObject("Burst", at: new(0, 1.5f, 0)) { Burst(playsAtOnce: true) },
        };

    public static ParticleSystem Burst(bool playsAtOnce) =>
        new()
        {
            PlaysAtOnce = playsAtOnce,
            Bursts = [new(0, 40)],
            Duration = .3f,
            Lifetime = (.5f, 1.2f),
            Speed = (1, 5),
            Drag = 2,
            Size = (.6f, 1.5f),
            Color = Color.Hex(0x3A3358).WithAlpha(.8f),
            Shape = new Ball(1.2f),
        };
}
