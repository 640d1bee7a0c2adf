namespace Torvik.Mining;

/// <summary>
/// Dust, sparks and splinters of all rocks. One particle system of each kind serves the whole cave: it goes to where
/// the pickaxe strikes and gives off there.
/// </summary>
public sealed class RockParticlesSpawner : MonoSingleton<RockParticlesSpawner>
{
    /// <summary>Given off at every blow.</summary>
    public IReadOnlyList<RockParticles> Dust { get; set; } = [];

    /// <summary>Given off by every part that breaks.</summary>
    public IReadOnlyList<RockParticles> Shards { get; set; } = [];

    /// <summary>Given off where a part first touches the ground.</summary>
    public IReadOnlyList<RockParticles> Landings { get; set; } = [];

    /// <summary>Given off round a rock of which nothing is left.</summary>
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

/// <param name="IsOfOre">Takes the colour of the ore.</param>
public sealed record RockParticles(ParticleSystem System, int Count, bool IsOfOre = false);
