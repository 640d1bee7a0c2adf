using Torvik.Content.PlaceKit;

namespace Torvik.Content.Bosses;

/// <summary>
/// King Ubbo's tomb, which he has never stopped living in. Nothing stands within 14 units of its middle.
/// </summary>
[Content]
public static class RoyalBedroom
{
    private static readonly Color Gold = Color.Hex(0xFFCF8A);

    /// <param name="cave">A room with a radius of 24 round the place.</param>
    /// <returns>The place in front of his bed where <see cref="UbboClips.Rises"/> begins.</returns>
    public static Vector3 Furnish(CaveBuilder cave, float x, float z)
    {
        const float BedAway = 16.5f;
        const float BedLength = 4.5f * WorldScale.UnitsPerMetre;

        cave.Put(BedroomProps.Rug, x, z);
        cave.Keep(x, z, 14);
        cave.PutWide(BedroomProps.Bed, x, z + BedAway, 5, 7.6f);
        cave.Put(BedroomProps.AlarmGlass, x + 5.4f, z + BedAway + 1.4f, room: .8f, scale: 1.25f);
        cave.Put(BedroomProps.NightLight, x - 5.2f, z + BedAway + 1.2f, room: .8f, scale: 1.4f);
        cave.Put(BedroomProps.Slippers, x - 4.6f, z + BedAway - 3.4f, facing: 16);
        // A beam of light to wake him, which it never has.
        AddBeam(cave, x - .5f, z + BedAway, brightness: 3.4f);
        AddBeam(cave, x - 11, z + 3, brightness: .8f);
        AddBeam(cave, x + 12, z - 3, brightness: .8f);
        AddSheep(cave, x, z);
        AddLights(cave, x, z);
        return new(x, 0, z + BedAway - BedLength / 2 - .3f);
    }

    /// <summary>Counted from the left. The sixth has never been reached.</summary>
    private static void AddSheep(CaveBuilder cave, float x, float z)
    {
        (float Angle, float Away)[] places = [(-104, 19), (-72, 19.5f), (-42, 19.5f), (42, 19.5f), (72, 19.5f)];
        for (var i = 0; i < places.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(places[i].Angle * MathF.PI / 180);
            var (atX, atZ) = (x + sine * places[i].Away, z + cosine * places[i].Away);
            cave.PutWide(BedroomProps.Sheep[i], atX, atZ, 3.4f, 2, facing: -places[i].Angle * .2f, scale: 1.2f);
        }
        cave.Put(BedroomProps.Pillows, x + 18.5f, z - 5, room: 1.6f, scale: 1.2f);
        cave.Put(BedroomProps.Pillows, x - 17, z - 10, room: 1.6f, facing: 70, scale: 1.1f);
    }

    /// <summary>The sun finds its way down here once it has turned to dust.</summary>
    private static void AddBeam(CaveBuilder cave, float x, float z, float brightness)
    {
        cave.DayShaft(x, z, brightness, Gold, haze: 8 / brightness);
        cave.Root.Add(
            new GameObject("Motes", at: new(x - 1, 4, z + .8f))
            {
                new ParticleSystem
                {
                    Loops = true,
                    Rate = 7,
                    Prewarm = 4,
                    Shape = new Box(new(3.4f, 7, 3.4f)),
                    Lifetime = (3, 5),
                    Speed = (.1f, .35f),
                    Size = (.035f, .07f),
                    Color = Gold.WithAlpha(.8f),
                    ColorOverLife = new((0, Color.Clear), (.3f, Color.White), (.7f, Color.White), (1, Color.Clear)),
                    Look = new Puff { Added = .8f },
                    MaxCount = 36,
                },
            }
        );
    }

    private static void AddLights(CaveBuilder cave, float x, float z)
    {
        const int Jars = 6;

        for (var i = 0; i < Jars; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) / Jars * MathF.Tau);
            var (atX, atZ) = (x + sine * 16.2f, z + cosine * 16.2f);
            if (MathF.Abs(sine) > .3f)
                cave.Put(BedroomProps.NightLight, atX, atZ, room: .7f, facing: i * 50);
            cave.Light(atX, 2.9f, atZ, Gold, 3.6f, 13, flicker: .08f);
        }
        cave.Root.Add(
            new GameObject("Light from above", at: new(x, 14, z))
            {
                new FixedLight
                {
                    Color = Color.Hex(0xFFE6C4),
                    Intensity = 3.6f,
                    Range = 25,
                },
            }
        );
    }
}
