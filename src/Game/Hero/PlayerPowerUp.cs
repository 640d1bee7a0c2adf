using Oskel;
using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;

namespace Torvik.Hero;

/// <summary>For a while the pickaxe also reaches the second ring of rocks.</summary>
public sealed class PlayerPowerUp : Component
{
    private const float SoundFade = 0.5f;

    private float _totalTime;

    /// <summary>Plays as long as it lasts.</summary>
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>On the player as long as it lasts. An endless one, since its end is told.</summary>
    public required EffectInfo Effect { get; init; }

    /// <summary>Seconds; endless while an offer is still open.</summary>
    [Runtime]
    public float TimeLeft { get; private set; }

    /// <summary>What is left, from 1 to 0.</summary>
    public float Percent => _totalTime > 0 ? Math.Clamp(TimeLeft / _totalTime, 0, 1) : 1;

    public event Action? Activated;
    public event Action? Completed;

    /// <param name="duration">Seconds; 0 ends what runs.</param>
    public void Activate(float duration)
    {
        TimeLeft = duration;
        Sound.OrNull()?.PlaySound();
        Reach(PlayerMining.Range.Medium);
        PlayerParticles.Instance?.PlayPowerUp();
        Enabled = true;
        Activated?.Invoke();
    }

    /// <summary>Begins to count from that many seconds.</summary>
    public void ModifyLeftTime(float newTime) => _totalTime = TimeLeft = newTime;

    protected override void OnCreate() => Enabled = false;

    protected override void OnFrame()
    {
        TimeLeft -= Time.Delta;
        if (TimeLeft > 0)
        {
            // In every frame, because it outlasts a faint and the effect doesn't.
            Get<EffectsHandler>()?.TryAddEffect(Effect);
            return;
        }

        Enabled = false;
        Sound.OrNull()?.StopSound(SoundFade);
        PlayerParticles.Instance?.StopPowerUp();
        Reach(PlayerMining.Range.Close);
        Get<EffectsHandler>()?.TryRemoveEffect(Effect);
        Completed?.Invoke();
    }

    private void Reach(PlayerMining.Range range)
    {
        if (Get<PlayerMining>() is { } mining)
            mining.Reach = range;
    }
}
