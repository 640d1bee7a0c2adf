namespace Torvik.Hero.Reactions;

/// <summary>What is seen round the player while something has a hold on it.</summary>
public sealed class StatusEffectParticlePlayer : Component
{
    /// <summary>The stars that a stunned player sees.</summary>
    public required ParticleSystem StunStars { get; init; }

    public void StunPlay() => StunStars.Play();

    public void StunStop()
    {
        StunStars.Stop();
        StunStars.Clear();
    }
}
