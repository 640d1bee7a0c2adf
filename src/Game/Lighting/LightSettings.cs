namespace Torvik.Lighting;

/// <summary>The settings of a lamp.</summary>
public sealed record LightSettings
{
    public bool Enabled { get; init; } = true;

    public Color Color { get; init; } = Color.White;

    /// <inheritdoc cref="PointLight.Intensity"/>
    public float Intensity { get; init; } = 3;
}
