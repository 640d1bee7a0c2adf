using Torvik.Content.Combat;

namespace Torvik.Content.Bosses;

/// <summary>Dust of centuries, feathers, and what a king says in his sleep.</summary>
[Content]
public static class UbboEffects
{
    private static readonly Color Dust = Color.Hex(0xD8BC93);
    private static readonly Color Down = Color.Hex(0xF6F2FA);

    private static readonly Sprite Letter = new()
    {
        Name = "snore",
        Size = new(64),
        Bleed = 4,
        Paint = canvas =>
        {
            var pen = new Pen(canvas).Fit(.62f, -18, -18);
            pen.Solid("M20 18 H80 V34 L46 66 H80 V84 H20 V68 L54 36 H20 Z", 0xEAF2FF).Finish();
        },
    };

    public static PoolData PunchDustPool => Assets.Asset<PoolData>(pool => pool.Reference = PunchDust);
    public static PoolData FeathersPool => Assets.Asset<PoolData>(pool => pool.Reference = Feathers);
    public static PoolData HeardPool => Assets.Asset<PoolData>(pool => pool.Reference = Heard);

    /// <summary>Dust from an old carpet that a fist or a flat hand strikes.</summary>
    public static GameObject PunchDust() =>
        new("Punch Dust")
        {
            new ParticleReturnToPool { Data = PunchDustPool },
            Cloud(new Ring(.8f), 26, (5, 10), (.5f, 1)),
            new GameObject("Column") { Cloud(new Ball(.7f) { Upwards = true }, 12, (2, 6), (.5f, .9f)) },
            new GameObject("Crumbs")
            {
                Bursts.Chips(
                    18,
                    new Ball(.6f) { Upwards = true },
                    (4, 10),
                    Dust,
                    Color.Hex(0xA08779),
                    new Shard { Glow = 0 },
                    (.07f, .18f)
                ),
            },
        };

    /// <summary>Dust that trickles out of his linen while he is up: hang it on his body's renderer.</summary>
    public static ParticleSystem Trickle(MeshRenderer skin) =>
        new()
        {
            Loops = true,
            Rate = 9,
            Shape = new Skin(skin),
            Lifetime = (.6f, 1.1f),
            Speed = (.1f, .4f),
            Gravity = 5,
            Size = (.04f, .08f),
            Color = Dust,
            OtherColor = Color.Hex(0xF0DDBB),
            Look = new Puff { Hardness = .8f },
            MaxCount = 14,
        };

    /// <summary>
    /// Dust round the whole room when he sits up: nobody leaves now. For a cutscene: it covers much of the picture.
    /// </summary>
    public static GameObject DustWall() =>
        new("Dust Wall")
        {
            new ParticleSystem
            {
                Loops = true,
                Rate = 130,
                Shape = new Ring(17),
                Lifetime = (1, 1.8f),
                Speed = (-.6f, .6f),
                Gravity = -5,
                Drag = .6f,
                Size = (1.2f, 2.2f),
                SizeOverLife = static age => .5f + age,
                Color = Dust.WithAlpha(.75f),
                OtherColor = Color.Hex(0xF0DDBB).WithAlpha(.6f),
                Look = new Puff { Hardness = .3f },
                MaxCount = 220,
            },
        };

    /// <summary>Feathers that fly at each blow, since it hits the pillow, too.</summary>
    public static GameObject Feathers() =>
        new("Feathers")
        {
            new ParticleReturnToPool { Data = FeathersPool },
            new ParticleSystem
            {
                Bursts = [new(0, 16)],
                Duration = .1f,
                Shape = new Ball(.8f),
                Lifetime = (1.2f, 2.4f),
                Speed = (3, 7),
                Drag = 3.2f,
                Gravity = 1.6f,
                Spin = (-160, 160),
                Size = (.22f, .4f),
                Color = Down,
                OtherColor = Color.Hex(0xD5CBE4),
                Look = new Shard { Model = UbboThings.Feather, Glow = .1f },
                MaxCount = 32,
            },
        };

    /// <summary>The whirlwind below a tornado hand, while it flies.</summary>
    public static ParticleSystem Whirlwind() =>
        new()
        {
            Loops = true,
            Rate = 26,
            Shape = new Ring(.5f),
            Lifetime = (.4f, .8f),
            Speed = (1, 3),
            Drag = 1.5f,
            Gravity = -4,
            Size = (.3f, .6f),
            SizeOverLife = static age => .5f + age,
            Color = Dust.WithAlpha(.5f),
            OtherColor = Color.Hex(0xF0DDBB).WithAlpha(.5f),
            Look = new Puff { Hardness = .4f },
            MaxCount = 26,
        };

    /// <summary>Dust that a wave of linen sweeps along in front of it.</summary>
    public static ParticleSystem Sweepings() =>
        new()
        {
            Loops = true,
            Rate = 22,
            Shape = new Box(new(4.6f, .2f, .5f)),
            Lifetime = (.35f, .7f),
            Speed = (.4f, 1.6f),
            Size = (.3f, .6f),
            SizeOverLife = static age => .5f + age,
            Color = Dust.WithAlpha(.55f),
            OtherColor = Color.Hex(0xF0DDBB).WithAlpha(.5f),
            Look = new Puff { Hardness = .35f },
            MaxCount = 18,
        };

    /// <summary>The snore over his head. While it rises, tiptoe.</summary>
    public static GameObject Snore() =>
        new("Snore")
        {
            new ParticleSystem
            {
                Loops = true,
                Rate = .9f,
                Prewarm = 2.4f,
                Shape = new Box(new(.3f, .1f, .3f)),
                Lifetime = 2.6f,
                Speed = (.9f, 1.1f),
                Wind = new(.5f, .35f, 0),
                Size = .62f,
                SizeOverLife = static age => .35f + age * .9f,
                Angle = (-16, 16),
                Spin = (-8, 8),
                ColorOverLife = new((0, Color.Clear), (.15f, Color.White), (.7f, Color.White), (1, Color.Clear)),
                Look = new Picture(Letter),
                MaxCount = 6,
            },
        };

    /// <summary>A ring that runs out to the hands when a step was too loud.</summary>
    public static GameObject Heard() =>
        new("Heard")
        {
            new ReturnToPool { Data = HeardPool, Delay = 1 },
            new NoiseRing(),
        };

    private static ParticleSystem Cloud(ParticleShape shape, int count, Between speed, Between size) =>
        Bursts.Cloud(count, shape, speed, size, Dust.WithAlpha(.6f), Color.Hex(0xEAD8B8).WithAlpha(.5f));
}
