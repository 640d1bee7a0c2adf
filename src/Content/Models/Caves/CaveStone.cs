namespace Torvik.Content.Models;

/// <summary>The stone of one cave in its own colours. Walls, corners and floors are put together from it.</summary>
public sealed class CaveStone
{
    private readonly StonePaint _wall;
    private readonly StonePaint _floor;

    internal CaveStone(string name, uint dark, uint middle, uint light, uint floor, uint lamps, uint accent)
    {
        _wall = new(Color.Hex(dark), Color.Hex(middle), Color.Hex(light));
        Rock = Color.Hex(middle);
        Floor = Color.Hex(floor);
        Lamps = Color.Hex(lamps);
        Accent = Color.Hex(accent);
        _floor = new(Floor.Times(.8f), Floor, Floor.Times(1.16f));

        Walls = Variants($"{name} wall", 4, BuildWall, new(.8f, 1.2f, true));
        Pillars = Variants($"{name} pillar", 3, BuildPillar, new(.8f, .8f, true));
        Spikes = Variants($"{name} spike", 3, BuildSpikes);
        Slabs = Variants($"{name} slab", 4, BuildSlab, new(.5f, .3f));
        Pebbles = Variants($"{name} pebbles", 3, BuildPebbles, new(.7f, .2f, true));
    }

    /// <summary>The colour of the walls.</summary>
    public Color Rock { get; }

    /// <summary>The colour of the ground, for <see cref="Ground"/>.</summary>
    public Color Floor { get; }

    /// <summary>The colour of the cave's lamps.</summary>
    public Color Lamps { get; }

    /// <summary>The one strong colour for carpets, seals and signs.</summary>
    public Color Accent { get; }

    /// <summary>Massive rocks, 2.5 metres across and high: stand them in rows, scaled upwards.</summary>
    public IReadOnlyList<Model> Walls { get; }

    /// <summary>Slender rocks for corners and gates.</summary>
    public IReadOnlyList<Model> Pillars { get; }

    public IReadOnlyList<Model> Spikes { get; }

    /// <summary>Flat stones let into the ground.</summary>
    public IReadOnlyList<Model> Slabs { get; }

    public IReadOnlyList<Model> Pebbles { get; }

    private static Model[] Variants(string name, int count, Func<int, Geometry> build, Shading? shading = null) =>
        [.. Enumerable.Range(0, count).Select(seed => Modeller.Make(() => build(seed), shading, $"{name} {seed}"))];

    private Geometry BuildWall(int seed)
    {
        var height = 2.3f + .25f * seed;
        var rock = Solid
            .Rock(new(1.25f, height * .62f, 1.19f), 17, seed * 5 + 2, .13f)
            .Move(new(0, height * .42f, 0))
            .Cut(-Vector3.UnitY, 0)
            .Bevel(.11f, 20, edge => edge.Y > .4f);
        return Shade(_wall.Paint(rock, height), height);
    }

    private Geometry BuildPillar(int seed)
    {
        const float Height = 3.2f;
        var pillar = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            var width = .78f - .13f * i;
            var block = Solid
                .Rock(new(width, .78f, width * .92f), 13, seed * 7 + i, .1f)
                .Move(new(Noise.Hash(seed, i) * .2f - .1f, .45f + i * 1.02f, Noise.Hash(seed, i, 2) * .2f - .1f))
                .Cut(-Vector3.UnitY, 0)
                .Bevel(.07f, 20);
            pillar.Add(_wall.Paint(block, Height));
        }
        return Shade(pillar, Height);
    }

    /// <summary>Blunt cones with rings, as dripping water builds them.</summary>
    private Geometry BuildSpikes(int seed)
    {
        var spikes = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            var height = i == 0 ? 1.35f : .85f - .25f * i;
            var radius = i == 0 ? .40f : .30f - .04f * i;
            var cone = Solid.Box(new(-radius, 0, -radius), new(radius, height, radius));
            for (var side = 0; side < 7; side++)
            {
                var (sine, cosine) = MathF.SinCos((side + Noise.Hash(side, seed, i) * .4f) / 7 * MathF.Tau);
                var foot = new Vector3(cosine * radius, 0, sine * radius);
                cone = cone.CutThrough(foot, new(cosine, radius / height * .78f, sine));
                cone = cone.CutThrough(foot * .62f + new Vector3(0, height * .55f, 0), new(cosine, .22f, sine));
            }
            var angle = i * 2.1f + seed;
            var away = i == 0 ? 0 : .48f;
            spikes.Add(_wall.Paint(cone.Bevel(.035f, 20), height), MathF.Cos(angle) * away, 0, MathF.Sin(angle) * away);
        }
        return spikes;
    }

    private Geometry BuildSlab(int seed) =>
        // Its widest part lies below the ground, so that no dark side shows. With its tip it looked like a rock in the
        // way.
        _floor
            .Paint(Solid.Rock(new(.8f, .3f, .66f), 10, seed + 3, .12f).Cut(Vector3.UnitY, .22f), .35f)
            .Move(0, -.16f, 0);

    private Geometry BuildPebbles(int seed)
    {
        var pebbles = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            var size = .05f + Noise.Hash(seed, i, 1) * .09f;
            var pebble = _floor.Paint(Solid.Rock(new(size, size * .7f, size), 8, i + seed * 9), .2f);
            pebbles.Add(
                pebble,
                (Noise.Hash(seed, i, 2) - .5f) * 1.1f,
                size * .25f,
                (Noise.Hash(seed, i, 3) - .5f) * 1.1f
            );
        }
        return pebbles;
    }

    private static Geometry Shade(Geometry rock, float height) =>
        rock.Paint((point, _, color) => color.Times(.72f + .28f * Math.Clamp(point.Y / height, 0, 1)));
}
