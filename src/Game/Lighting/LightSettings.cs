namespace Torvik.Lighting;

/// <summary>What a lamp shall be like.</summary>
public sealed record LightSettings
{
    public bool Enabled { get; init; } = true;

    public Color Color { get; init; } = Color.White;

    /// <inheritdoc cref="PointLight.Intensity"/>
    public float Intensity { get; init; } = 3;
}
