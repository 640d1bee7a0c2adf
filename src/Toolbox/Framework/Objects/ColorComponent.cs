namespace Velmora;

/// <summary>One colour for several effects.</summary>
public sealed class ColorComponent : Component
{
    public required IReadOnlyList<ParticleSystem> Particles { get; init; }

    /// <summary>The colour of all particles that are still to come.</summary>
    public Color Color
    {
        get;
        set
        {
            field = value;
            foreach (var particles in Particles)
                particles.Color = value;
        }
    } = Color.White;

    protected override void OnStart() => Color = Color;
}
