namespace Velmora;

/// <summary>Gives several effects the same colour.</summary>
public sealed class ColorComponent : Component
{
    public required IReadOnlyList<ParticleSystem> Particles { get; init; }

    /// <summary>The colour of all particles that appear from now on.</summary>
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
