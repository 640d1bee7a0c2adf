using Torvik.Combat;

namespace Torvik.Hero.Reactions;

/// <summary>Shows particles round the player while an effect holds him, or makes him faster.</summary>
public sealed class StatusEffectParticlePlayer : Component
{
    private EffectsHandler? _effects;

    /// <summary>The stars that a stunned player sees.</summary>
    public required ParticleSystem StunStars { get; init; }

    /// <summary>The streaks behind a player who is faster than usual, on an object that is inactive.</summary>
    public required ParticleSystem SpeedStreaks { get; init; }

    /// <summary>The effect that makes him faster.</summary>
    public required EffectInfo Haste { get; init; }

    public void StunPlay() => StunStars.Play();

    public void StunStop()
    {
        StunStars.Stop();
        StunStars.Clear();
    }

    public void PlayZoom()
    {
        SpeedStreaks.GameObject.Active = true;
        SpeedStreaks.Play();
    }

    public void StopZoom()
    {
        SpeedStreaks.Stop();
        SpeedStreaks.Clear();
        SpeedStreaks.GameObject.Active = false;
    }

    protected override void OnCreate()
    {
        _effects = GetInParents<EffectsHandler>();
        _effects?.EffectAdded += OnEffectAdded;
        _effects?.EffectRemoved += OnEffectRemoved;
    }

    protected override void OnDestroy()
    {
        _effects?.EffectAdded -= OnEffectAdded;
        _effects?.EffectRemoved -= OnEffectRemoved;
    }

    private void OnEffectAdded(EffectInfo effect)
    {
        if (effect == Haste)
            PlayZoom();
    }

    private void OnEffectRemoved(EffectInfo effect)
    {
        if (effect == Haste)
            StopZoom();
    }
}
