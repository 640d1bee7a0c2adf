namespace Torvik.Enemies;

/// <summary>
/// Lets clips play and stop effects by their number:
/// <c>Stamp.On(.4f, nameof(PlayEffectsFromAnimationTriggers.PlayParticle), 0)</c>.
/// </summary>
public sealed class PlayEffectsFromAnimationTriggers : Component
{
    public required IReadOnlyList<ParticleSystem> Particles { get; init; }

    public void PlayParticle(int particleIndex)
    {
        Particles[particleIndex].GameObject.Active = true;
        Particles[particleIndex].Play();
    }

    public void StopParticle(int particleIndex) => Particles[particleIndex].Stop();

    public void StopAndClearParticle(int particleIndex) => Particles[particleIndex].Stop(clear: true);
}
