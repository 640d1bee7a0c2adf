namespace Torvik.Combat;

/// <summary>Plays particles when a projectile is fired.</summary>
public sealed class PlayFireParticles : Component, IProjectileFireComponent
{
    public required ParticleSystem FireParticles { get; init; }

    public void OnFire() => FireParticles.Play();
}

/// <summary>Plays particles when it has hit.</summary>
public sealed class PlayHitParticles : Component, IProjectileHitComponent
{
    public required ParticleSystem HitParticles { get; init; }

    public void OnHit() => HitParticles.Play();
}

/// <summary>Stops the particles of its flight.</summary>
public sealed class StopParticles : Component, IProjectileHitComponent
{
    public required ParticleSystem Particles { get; init; }

    public void OnHit() => Particles.Stop();
}
