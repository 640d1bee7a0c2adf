using Torvik.Hero;
using Torvik.Lighting;

namespace Torvik.Content.Hero;

/// <summary>
/// The lamp on the helmet lights the digger and the ground in front of it. Each place lights or dims it.
/// </summary>
public static class HelmetLamp
{
    private static readonly Color Warm = Color.Hex(0xFFE0A8);

    /// <summary>For places underground, where the lamp shows the way.</summary>
    public static readonly PlayerLight.Settings On = new()
    {
        HeadLight = new() { Color = Warm, Intensity = 2.7f },
    };

    /// <summary>For places where ice, sand or daylight throws the light back.</summary>
    public static readonly PlayerLight.Settings Low = new()
    {
        HeadLight = new() { Color = Color.Hex(0xFFC890), Intensity = 1.1f },
    };

    public static readonly PlayerLight.Settings Off = new();

    public static void AddTo(GameObject player)
    {
        player.Add(Glare().Out(out Halo glare));
        player.Add(
            new GameObject("Lamp", at: new(0, 3.4f, 1.1f))
            {
                new PointLight
                {
                    Color = Warm,
                    Intensity = 2.7f,
                    Range = 10.5f,
                },
                new LightManipulator().As(out var light),
                new PlayerLight
                {
                    HeadLight = light,
                    Flare = glare,
                    InitSettings = On,
                },
            }
        );
    }

    private static GameObject Glare() =>
        new("Glare")
        {
            new OnBone { Joint = J.Head, Place = new(0, .74f, .56f) },
            new Halo { Color = Color.Hex(0xFFE9B8), Radius = .55f },
        };
}
