/*
 * A milestone of one of the upgrades starts a routine in two stretches: a buildup, then a reveal
 * with its afterglow. Both bend the time scale and the camera's view along curves from the
 * reward's config. The routine and its time scale request are shared state that End clears,
 * whether the ceremony runs out, gives way to the next or is cut off by disabling.
 */
using Oskel;
using Torvik.Economy;

namespace Torvik.Hero.Presence;

/// <summary>Celebrates the milestones of the player's upgrades. It belongs on the player's object.</summary>
public sealed class MilestoneCeremony : Component
{
    private Routine? _running;
    private TimeScaleRequest? _slowness;

    public required IReadOnlyList<UpgradeNode> Upgrades { get; init; }

    /// <summary>Particles that are played twice.</summary>
    public required ParticleSystem Burst { get; init; }
    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    protected override void OnEnable()
    {
        foreach (var upgrade in Upgrades)
            upgrade.MilestoneReached += Celebrate;
    }

    protected override void OnDisable()
    {
        foreach (var upgrade in Upgrades)
            upgrade.MilestoneReached -= Celebrate;
        End();
    }

    private void Celebrate(UpgradeNode upgrade)
    {
        if (upgrade.Milestones?.Reward.RewardConfig is not { } choreography)
            return;

        // Ends a ceremony that is still running, so that two never steer the view at once and the
        // old time scale request is released before its field is overwritten.
        End();
        _running = Run(Play(choreography));
    }

    private IEnumerator<Wait> Play(UpgradeRewardConfig config)
    {
        _slowness = Time.RequestScale(1);
        var start = Time.RealNow;
        // Measured on the real clock, since the routine slows game time itself. With a buildup of
        // 2 seconds, part is .25 after half a second.
        for (var part = 0f; part < 1; part = (float)(Time.RealNow - start) / config.BuildupDuration)
        {
            Slow(config, config.BuildupTimeScaleCurve.At(part));
            Widen(config.BuildupFovOffset * config.FovBuildupCurve.At(part));
            yield return Wait.Frame;
        }

        start = Time.RealNow;
        Reveal(config);
        var hasSecondWave = false;
        for (var part = 0f; part < 1; part = (float)(Time.RealNow - start) / config.AfterglowDuration)
        {
            Slow(config, config.AfterglowTimeScaleCurve.At(part));
            Widen(config.RevealFovOffset * (1 - config.FovAfterglowCurve.At(part)));
            // The second burst comes once, and only if its delay runs out before the afterglow
            // does.
            if (!hasSecondWave && Time.RealNow - start > config.SecondWaveVFXDelay)
            {
                hasSecondWave = true;
                Burst.Play();
            }
            yield return Wait.Frame;
        }
        End();
    }

    private void Reveal(UpgradeRewardConfig config)
    {
        Looks
            .Change(look => look with { Exposure = look.Exposure * config.BloomPeakIntensity })
            .Undo(config.FlashDuration);
        CameraRig.Main?.Shake(config.RevealImpulseForce, config.FlashDuration, unscaled: true);
        Burst.Play();
        Sound.PlaySound();
    }

    private void Slow(UpgradeRewardConfig config, float speed)
    {
        // A curve value of 1 means normal speed and 0 the full slow motion: with a slow motion
        // scale of .2, a value of .5 gives .6.
        if (_slowness is { IsHeld: true } request)
            request.Scale = float.Lerp(config.SlowMotionTimeScale, 1, speed);
    }

    private static void Widen(float degrees) => CameraRig.Main?.Widening = degrees;

    private void End()
    {
        _running?.Stop();
        _running = null;
        _slowness?.Release();
        _slowness = null;
        Widen(0);
    }
}
