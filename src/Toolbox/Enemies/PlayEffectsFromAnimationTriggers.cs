namespace Torvik.Enemies;

/// <summary>
/// Lets clips play and stop effects by their numbers, as in <c>Stamp.On(.4f,
/// nameof(PlayEffectsFromAnimationTriggers.PlayParticle), 0)</c>. A number without an effect does nothing.
/// </summary>
public sealed class PlayEffectsFromAnimationTriggers : Component
{
    public required IReadOnlyList<ParticleSystem> Particles { get; init; }

    public void PlayParticle(int particleIndex)
    {
        if (Particles.ElementAtOrDefault(particleIndex) is not { } effect)
            return;

        effect.GameObject.Active = true;
        effect.Play();
    }

    public void StopParticle(int particleIndex) => Particles.ElementAtOrDefault(particleIndex)?.Stop();

    public void StopAndClearParticle(int particleIndex) =>
        Particles.ElementAtOrDefault(particleIndex)?.Stop(clear: true);
}
