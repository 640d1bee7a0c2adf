using Torvik.Content.Halls;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Bosses;

/// <summary>Madam Rime's rink in what used to be an office. The middle stays free for 15 units.</summary>
[Content]
public static class RimeRink
{
    /// <summary>World units north of the middle. She stands 3.5 in front of the stove when she turns it off.</summary>
    private const float StovePlace = 19.4f;

    /// <summary>The places where icicles come down, in world units from the middle.</summary>
    public static IReadOnlyList<Vector3> IciclePlaces { get; } =
    [.. from drip in IceRink.Drips select new Vector3(drip.X, 0, -drip.Y) * WorldScale.UnitsPerMetre];

    /// <param name="cave">A room with a radius of 24 round the place.</param>
    public static void Furnish(CaveBuilder cave, float x, float z)
    {
        cave.Put(IceRink.Rink, x, z);
        cave.Keep(x, z, 15.5f);
        cave.Root.Add(ArenaLight.Above(x, z, Color.Hex(0xCFE6FF)));
        var snow = RimeEffects.Snowfall();
        snow.Transform.LocalPosition += new Vector3(x, 0, z);
        cave.Root.Add(snow);
        Sweep(cave, x, z);
        Leave(cave, x, z);
        AddCourt(cave, x, z);
    }

    /// <summary>The museum's six plinths stand on both sides of the stove.</summary>
    private static void AddCourt(CaveBuilder cave, float x, float z)
    {
        const float FromStove = 3.5f;

        var court = BossCourt.Zone("rime", HeadOfHeating.Template, at: new(0, 0, StovePlace - FromStove), turn: 180);
        court.Add(HallReveal.Shot(new(0, 16, -9), new(0, 1, 14)).Out(out VirtualCamera view));
        court.Add(new PoseMuseum { Places = [.. Plinths(cave, x, z)], View = view });
        court.Add(Stove());
        cave.Keep(x, z + StovePlace, 2);
        cave.Block(x, z + StovePlace, 1.7f);
        cave.Stand(court, x, z, facing: 180);
    }

    /// <summary>The stove, the only warm thing on the floor.</summary>
    private static GameObject Stove() =>
        new("Stove", at: new(0, 0, StovePlace), turn: new(0, 180, 0))
        {
            new MeshRenderer { Model = ColdOffice.Stove },
            new GameObject("Fire")
            {
                new MeshRenderer { Model = ColdOffice.StoveFire },
                new GameObject("Light", WorldScale.ToObject(new(0, 1.2f, 1.6f)))
                {
                    new FixedLight
                    {
                        Color = Color.Hex(0xFF9A4A),
                        Intensity = 4.5f,
                        Range = 15,
                    },
                    new Halo
                    {
                        Color = Color.Hex(0xFF8A3A),
                        Radius = 2.4f,
                        Flicker = .1f,
                    },
                },
            }.As(out var fire),
            new GameObject("Thawed", at: new(3.2f, 0, 1.4f), turn: new(0, -24, 0), size: new(1.2f), active: false)
            {
                new MeshRenderer { Model = RimeThings.Thawed },
            }.As(out var thawed),
            new RinkStove { Fire = fire, Thawed = thawed },
        };

    /// <summary>Banks of snow along the edge of the ice, lower where the camera looks over them.</summary>
    private static void Sweep(CaveBuilder cave, float x, float z)
    {
        const int Banks = 22;
        const float Radius = 15.8f;

        for (var i = 0; i < Banks; i++)
        {
            var angle = (i + .5f) * 360f / Banks;
            var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
            // The player comes in from the south, and she goes to the stove in the north.
            if (MathF.Abs(sine) * Radius < (cosine < 0 ? 5 : 3))
                continue;
            var bank = IceRink.SnowBanks[i % IceRink.SnowBanks.Count];
            cave.Put(bank, x + sine * Radius, z + cosine * Radius, facing: 180 - angle, scale: cosine > 0 ? 1 : .7f);
        }
    }

    /// <summary>Furniture that is left of the office.</summary>
    private static void Leave(CaveBuilder cave, float x, float z)
    {
        const float Rim = 20.5f;

        foreach (var (angle, index) in ((float, int)[])[(-118, 0), (-88, 1), (88, 0), (118, 1)])
        {
            var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
            cave.PutWide(ColdOffice.Desks[index], x + sine * Rim, z + cosine * Rim, 3.6f, 2, facing: angle * .25f);
            cave.Light(x + sine * 18.4f, 2.2f, z + cosine * 18.4f, CaveStones.ColdFloor.Lamps, 3, 11, flicker: 0);
        }
        foreach (var side in (float[])[-1, 1])
            cave.PutWide(ColdOffice.Radiator, x + side * 4.6f, z + 21.4f, 3.4f, 1, facing: side * 6);
    }

    private static IEnumerable<(IceFigure Statue, GameObject Light)> Plinths(CaveBuilder cave, float x, float z)
    {
        const int Count = 6;
        const float Radius = 18.2f;
        const float Top = .64f * WorldScale.UnitsPerMetre;
        const float StatueSize = 1.2f;

        for (var i = 0; i < Count; i++)
        {
            // From the stove outwards, on both sides in turn.
            var angle = (i % 2 * 2 - 1) * (20.5f + i / 2 * 17);
            var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
            var plinth = cave.Put(
                ColdOffice.Plinth,
                x + sine * Radius,
                z + cosine * Radius,
                room: 1.1f,
                facing: angle * -.5f
            );
            var statue = new IceFigure();
            plinth.Add(new GameObject("Statue", at: new(0, Top, 0), size: new(StatueSize)) { statue });
            var light = Spot();
            plinth.Add(light);
            yield return (statue, light);
        }
    }

    private static GameObject Spot() =>
        new("Spot", at: new(0, 5, .8f), active: false)
        {
            new FixedLight
            {
                Color = Color.Hex(0xFFE6C0),
                Intensity = 1.2f,
                Range = 5,
            },
        };
}
