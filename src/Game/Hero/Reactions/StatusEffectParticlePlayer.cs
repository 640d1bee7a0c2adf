namespace Torvik.Hero.Reactions;

/// <summary>What is seen round the player while something has a hold on it.</summary>
public sealed class StatusEffectParticlePlayer : Component
{
    /// <summary>The stars that a stunned player sees.</summary>
    public required ParticleSystem StunStars { get; init; }

    /// <summary>What a player draws behind it who is quicker than usual.</summary>
    public ParticleSystem? SpeedStreaks { get; init; }

    public void StunPlay() => StunStars.Play();

    public void StunStop()
    {
        StunStars.Stop();
        StunStars.Clear();
    }

    public void PlayZoom()
    {
        SpeedStreaks?.GameObject.Active = true;
        SpeedStreaks?.Play();
    }

    public void StopZoom()
    {
        SpeedStreaks?.Stop();
        SpeedStreaks?.Clear();
        SpeedStreaks?.GameObject.Active = false;
    }
}
