using Oskel;
using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;

namespace Torvik.Hero;

/// <summary>
/// Lets the pickaxe also reach the second ring of rocks for a while. Time in which the player is shown something
/// doesn't count.
/// </summary>
public sealed class PlayerPowerUp : Component
{
    private const float SoundFade = 0.5f;

    private float _totalTime;

    /// <summary>A sound that plays as long as it lasts.</summary>
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>
    /// The effect that the player has as long as it lasts. It has to be an endless one, since this class ends it.
    /// </summary>
    public required EffectInfo Effect { get; init; }

    /// <summary>Seconds that are left; infinite while an offer is still open.</summary>
    [Runtime]
    public float TimeLeft { get; private set; }

    /// <summary>The part of the time that is left, from 1 to 0.</summary>
    public float Percent => _totalTime > 0 ? Math.Clamp(TimeLeft / _totalTime, 0, 1) : 1;

    public event Action? Activated;
    public event Action? Completed;

    /// <param name="duration">Seconds for which it lasts; 0 ends it.</param>
    public void Activate(float duration)
    {
        TimeLeft = duration;
        Sound.OrNull()?.PlaySound();
        Reach(PlayerMining.Range.Medium);
        PlayerParticles.Instance?.PlayPowerUp();
        Enabled = true;
        Activated?.Invoke();
    }

    /// <summary>Starts counting down from that many seconds.</summary>
    public void ModifyLeftTime(float newTime) => _totalTime = TimeLeft = newTime;

    protected override void OnCreate() => Enabled = false;

    protected override void OnFrame()
    {
        if (Get<PlayerFacade>() is not { Films.IsLocked: true })
            TimeLeft -= Time.Delta;
        if (TimeLeft > 0)
        {
            // This happens in every frame, because the power-up outlasts a faint and the effect doesn't.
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
