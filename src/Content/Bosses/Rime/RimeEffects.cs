/*
 * Builds the ice effects as trees of game objects, coloured from Rime and the local Mist. Cold and
 * Shatter are single bursts: ColdPool and ShatterPool point to them, and each carries a
 * ReturnToPool that sends it back after Seconds. Wave, BeamHit, Aura and Snowfall loop and set no
 * end for themselves, so whatever holds them decides how long they run. Burst, Flakes and
 * Splinters are the shared particle recipes, and Splinters reworks a Burst into a steady stream.
 */
using Torvik.Content.Combat;

namespace Torvik.Content.Bosses;

/// <summary>Snow, splinters and breath round Madam Rime.</summary>
[Content]
public static class RimeEffects
{
    private static readonly Color Mist = Color.Hex(0xCFE8FA);
    /// <summary>
    /// A pitch of -90 degrees tips the forward axis of a cone upwards, so that its particles leave
    /// the floor.
    /// </summary>
    private static readonly Vector3 Upwards = new(-90, 0, 0);

    /// <summary>
    /// Delay before either pooled effect goes back. It has to cover the longest particle: Flakes
    /// start at 0 and live up to 2 seconds, so a longer life there without a longer delay here
    /// would cut them off in the air.
    /// </summary>
    private const float Seconds = 2;

    /// <summary>
    /// Hands over Cold as a method without calling it. Cold reads this property for its own
    /// ReturnToPool, so building the object here would go round in circles.
    /// </summary>
    public static PoolData ColdPool => Assets.Asset<PoolData>(pool => pool.Reference = Cold);
    public static PoolData ShatterPool => Assets.Asset<PoolData>(pool => pool.Reference = Shatter);

    /// <summary>A wave that runs over the ice along its front and leaves frost behind.</summary>
    public static GameObject Wave() =>
        new("Frost wave")
        {
            new MeshRenderer { Model = RimeThings.Wave },
            new GameObject("Frost", at: new(0, .12f, 0))
            {
                new Trail
                {
                    // Over 1.1 seconds the frost narrows from 1.9 to 1.2 and fades to nothing,
                    // which leaves no hard edge at its tail.
                    Lifetime = 1.1f,
                    Width = 1.9f,
                    EndWidth = 1.2f,
                    Color = Rime.IceHigh.WithAlpha(.55f),
                    EndColor = Rime.Ice.WithAlpha(0),
                    Added = 0,
                },
            },
            new GameObject("Spray", turn: new(-30, 180, 0))
            {
                new ParticleSystem
                {
                    // At 60 a second and at most .8 seconds of life, up to about 48 puffs exist at
                    // once, which fits under the cap of 50. Raise MaxCount along with rate or
                    // lifetime, or the spray gets gaps.
                    Loops = true,
                    Rate = 60,
                    Shape = new Cone(30, 1.6f),
                    Lifetime = (.4f, .8f),
                    Speed = (1, 4),
                    Drag = 2,
                    Size = (.25f, .6f),
                    SizeOverLife = static age => .5f + age,
                    Color = Mist.WithAlpha(.5f),
                    OtherColor = Rime.Ice.WithAlpha(.4f),
                    Look = new Puff { Hardness = .3f },
                    MaxCount = 50,
                },
            },
            new GameObject("Splinters", turn: new(-50, 180, 0)) { Splinters(rate: 34, new Cone(40, 1.6f), (3, 8), 30) },
        };

    /// <summary>The place where the beam meets the floor, while it burns.</summary>
    public static GameObject BeamHit() =>
        new("Beam hit")
        {
            new Decal
            {
                Size = new(2),
                Color = Rime.IceHigh.WithAlpha(.4f),
                Hardness = .6f,
            },
            new GameObject("Mist")
            {
                new ParticleSystem
                {
                    // Negative gravity makes the mist rise from the floor while drag slows its
                    // outward rush. At most 34 * .8, about 27 puffs, are alive, under the cap of
                    // 36.
                    Loops = true,
                    Rate = 34,
                    Shape = new Ring(.4f),
                    Lifetime = (.4f, .8f),
                    Speed = (2, 5),
                    Drag = 2.4f,
                    Gravity = -1.4f,
                    Size = (.3f, .6f),
                    SizeOverLife = static age => .5f + age,
                    Color = Mist.WithAlpha(.45f),
                    Look = new Puff { Hardness = .3f },
                    MaxCount = 36,
                },
            },
            new GameObject("Splinters", turn: Upwards) { Splinters(rate: 44, new Cone(60, .3f), (3, 9), 40) },
            new PointLight
            {
                Color = Color.Hex(0x5FD4FF),
                Intensity = 3,
                Range = 8,
            },
        };

    /// <summary>She has turned it down: the cold goes out from her in a ring.</summary>
    public static GameObject Cold() =>
        new("Cold")
        {
            new ReturnToPool { Data = ColdPool, Delay = Seconds },
            new SpreadingRings
            {
                Count = 2,
                Reach = 12,
                Duration = .8f,
                Hole = .72f,
                Color = Rime.IceHigh.WithAlpha(.6f),
                Added = .3f,
            },
            new GameObject("Ring")
            {
                Bursts.Cloud(
                    90,
                    new Ring(1.4f),
                    (15, 17),
                    (.5f, .9f),
                    Mist.WithAlpha(.6f),
                    Rime.Ice.WithAlpha(.5f),
                    drag: 1.6f
                ),
            },
            new GameObject("Splinters") { Burst(46, new Ring(1.4f), (10, 20), (.08f, .2f)) },
            new GameObject("Snow", turn: Upwards) { Flakes(40, new Cone(70, 2), (3, 9)) },
        };

    /// <summary>Cold air about her hem. It goes with her.</summary>
    public static GameObject Aura() =>
        new("Aura")
        {
            new ParticleSystem
            {
                // Twelve a second for at most 1.5 seconds makes 18 puffs, just under the cap of
                // 20.
                Loops = true,
                Rate = 12,
                Prewarm = 1,
                Shape = new Ring(1.9f),
                Lifetime = (.9f, 1.5f),
                Speed = (.3f, .9f),
                Size = (.5f, .9f),
                SizeOverLife = static age => .6f + age * .7f,
                Color = Mist.WithAlpha(.22f),
                ColorOverLife = Gradient.FadeInAndOut,
                MaxCount = 20,
            },
        };

    /// <summary>Splinters of icicles and of figures of ice.</summary>
    public static GameObject Shatter() =>
        new("Shatter")
        {
            new ReturnToPool { Data = ShatterPool, Delay = Seconds },
            new GameObject("Splinters", turn: Upwards) { Burst(34, new Cone(62, .6f), (4, 12), (.10f, .34f)) },
            new GameObject("Mist") { Bursts.Cloud(26, new Ring(.6f), (4, 7), (.4f, .8f), Mist.WithAlpha(.5f)) },
        };

    /// <summary>Snow from somewhere below the roof, 34 units across. Nobody has ever found the window.</summary>
    [Unseen]
    public static GameObject Snowfall() =>
        new("Snowfall", at: new(0, 8, 0))
        {
            new ParticleSystem
            {
                // Flakes start about 8 units up and the wind takes them down 1.6 a second. In 4.4
                // to 5.2 seconds that is some 7 to 8.3 units, so they fade out near the floor;
                // change height, wind and lifetime together. On average 16 * 4.8, about 77 flakes,
                // are alive, close to the cap of 80.
                Loops = true,
                Rate = 16,
                Prewarm = 4.5f,
                Shape = new Box(new(34, 1, 34)),
                Lifetime = (4.4f, 5.2f),
                Speed = .01f,
                Wind = new(.35f, -1.6f, .2f),
                Size = (.03f, .06f),
                Color = Rime.Snow.WithAlpha(.9f),
                ColorOverLife = Gradient.FadeInAndOut,
                Look = new Puff { Hardness = .8f },
                MaxCount = 80,
            },
        };

    /// <summary>
    /// Gives the wave and the beam hit the same splinters as the bursts, but as a stream that lasts
    /// as long as its object does.
    /// </summary>
    private static ParticleSystem Splinters(float rate, ParticleShape shape, Between speed, int most)
    {
        var splinters = Burst(0, shape, speed, (.06f, .16f));
        // Drops the burst of 0, so that Rate alone emits.
        splinters.Bursts = [];
        splinters.Loops = true;
        splinters.Rate = rate;
        // The count passed to Burst was 0, so the cap has to come from the caller. For the wave,
        // 34 a second under a cap of 30 leaves room for splinters that live up to about .88
        // seconds.
        splinters.MaxCount = most;
        return splinters;
    }

    /// <summary>
    /// Throws all its flakes at time 0 and then lets them sink. The cap is twice the count, 80 for
    /// the 40 flakes of Cold, so the whole burst fits.
    /// </summary>
    private static ParticleSystem Flakes(int count, ParticleShape shape, Between speed) =>
        new()
        {
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = shape,
            Lifetime = (1, 2),
            Speed = speed,
            Drag = 2.4f,
            Gravity = 2,
            Size = (.05f, .1f),
            Color = Rime.Snow,
            Look = new Puff { Hardness = .8f },
            MaxCount = count * 2,
        };

    /// <summary>
    /// Fixes the colours and the glow, so that bursts and streams of splinters look alike and
    /// differ only in number, shape, speed and size.
    /// </summary>
    private static ParticleSystem Burst(int count, ParticleShape shape, Between speed, Between size) =>
        Bursts.Chips(count, shape, speed, Rime.IceHigh, Rime.IceLow, new Shard { Glow = .55f }, size);
}
