using Torvik.Content.Lighting;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Bosses;

/// <summary>Miss Tangle's desk, which is the whole floor: a web over the hub, tied to her cabinets.</summary>
[Content]
public static class TangleHub
{
    private const int Sides = 10;

    /// <summary>Her thread with what trickles down it. Switch it on over the spot where she is going to land.</summary>
    public static GameObject Thread() =>
        new("Thread")
        {
            new RedThread(),
            new GameObject("Glow", at: new(0, 1.6f, 0))
            {
                new PointLight
                {
                    Color = Color.Hex(0xFF4058),
                    Intensity = 2.6f,
                    Range = 7,
                },
            },
            new GameObject("Trickle", at: new(0, 9, 0)) { TangleEffects.Trickle() },
        };

    /// <param name="cave">A room with a radius of 24 round the place.</param>
    /// <returns>All lamps of the hub.</returns>
    public static ReadingLamps Furnish(CaveBuilder cave, float x, float z)
    {
        const float Rim = 20;
        const float Tied = 1.9f;

        var lamps = new ReadingLamps();
        cave.Root.Add(lamps);
        var above = SumpBath.FromAbove(x, z, Color.Hex(0xE6E2FF));
        cave.Root.Add(above);
        lamps.Add(null, above);
        // Red that glows on the floor is danger; this is only old.
        cave.Put(TangleThings.Web, x, z, scale: 1.2f).Need<MeshRenderer>().Tint = new Color(.34f, .3f, .4f);
        cave.Keep(x, z, 15);
        for (var i = 0; i < Sides; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) / Sides * MathF.Tau);
            var facing = MathF.Atan2(-sine, cosine) * 180 / MathF.PI;
            // Those in front of the camera are missing: nobody would see past them.
            if (cosine > -.6f)
            {
                var (atX, atZ) = (x + sine * Rim, z + cosine * Rim);
                cave.PutWide(TangleThings.Cabinets[i % 3], atX, atZ, 2.7f, 1.3f, facing);
                cave.Put(TangleThings.Strand, atX - sine * Tied, atZ - cosine * Tied, facing: facing, scale: 1.3f);
            }
            if (i % 2 == 0)
                AddLamp(cave, lamps, x + sine * 16.6f, z + cosine * 16.6f, facing);
            else if (cosine > 0)
                cave.Put(TangleThings.Cocoons[i / 2 % 3], x + sine * 17, z + cosine * 17, facing: facing + 12);
        }
        return lamps;
    }

    private static void AddLamp(CaveBuilder cave, ReadingLamps lamps, float x, float z, float facing)
    {
        var lamp = cave.Put(TangleThings.ReadingLamp, x, z, room: .5f, facing: facing);
        var light = Lamps.Lamp(new(0, 2.9f, .6f), Color.Hex(0xFFDCB4), 5, 14, flicker: .03f);
        lamp.Add(light);
        lamps.Add(lamp.Need<MeshRenderer>(), light);
    }
}
