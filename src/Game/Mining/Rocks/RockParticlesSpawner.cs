namespace Torvik.Mining;

/// <summary>
/// The dust, sparks and splinters of all rocks. One particle system of each kind serves the whole cave: it moves to
/// where the pickaxe strikes, and emits there.
/// </summary>
public sealed class RockParticlesSpawner : MonoSingleton<RockParticlesSpawner>
{
    /// <summary>Particles for every blow.</summary>
    public IReadOnlyList<RockParticles> Dust { get; set; } = [];

    /// <summary>Particles for every part that breaks.</summary>
    public IReadOnlyList<RockParticles> Shards { get; set; } = [];

    /// <summary>Particles where a part first touches the ground.</summary>
    public IReadOnlyList<RockParticles> Landings { get; set; } = [];

    /// <summary>Particles round a rock of which nothing is left.</summary>
    public IReadOnlyList<RockParticles> Collapses { get; set; } = [];

    /// <param name="color">The colour of the rock's ore.</param>
    public void SpawnDustParticle(Vector3 position, Color color) => GiveOff(Dust, position, color);

    /// <inheritdoc cref="SpawnDustParticle"/>
    public void SpawnShards(Vector3 position, Color color) => GiveOff(Shards, position, color);

    public void SpawnLanding(Vector3 position) => GiveOff(Landings, position, Color.White);

    /// <inheritdoc cref="SpawnDustParticle"/>
    public void SpawnCollapse(Vector3 position, Color color) => GiveOff(Collapses, position, color);

    private static void GiveOff(IReadOnlyList<RockParticles> kinds, Vector3 position, Color color)
    {
        for (var i = 0; i < kinds.Count; i++)
        {
            var (system, count, isOfOre) = kinds[i];
            system.Transform.Position = position;
            if (isOfOre)
                system.Color = color;
            system.Emit(count);
        }
    }
}

/// <param name="IsOfOre">True if the particles have the colour of the ore.</param>
public sealed record RockParticles(ParticleSystem System, int Count, bool IsOfOre = false);
