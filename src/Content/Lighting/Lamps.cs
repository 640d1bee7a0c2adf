namespace Torvik.Content.Lighting;

/// <summary>Lights that stay where they are.</summary>
public static class Lamps
{
    /// <summary>Light on the ground, with its glow in the air.</summary>
    /// <param name="brightness">A candle has 3, a torch 8.</param>
    public static GameObject Lamp(Vector3 at, Color color, float brightness, float range, float flicker = .12f) =>
        new("Light", at)
        {
            new FixedLight
            {
                Color = color,
                Intensity = brightness,
                Range = range,
            },
            new Halo
            {
                Color = color,
                Brightness = .1f + brightness * .016f,
                Radius = 1.1f + brightness * .14f,
                Flicker = flicker,
            },
        };

    /// <summary>Light on ground and walls without a visible lamp, such as from water or from far above.</summary>
    /// <inheritdoc cref="Lamp"/>
    public static GameObject Shine(Vector3 at, Color color, float brightness, float range) =>
        new("Shine", at)
        {
            new FixedLight
            {
                Color = color,
                Intensity = brightness,
                Range = range,
            },
        };
}
