/*
 * Turns the Died event of a health into a short film made of two routines that run side by side.
 * HoldTime shakes the camera, stops time and then slows it, while Zoom writes the narrowing that
 * PlayerViewDistance subtracts from the camera's angle of view. Both count real seconds, since
 * game time stands still or crawls meanwhile.
 */
using Torvik.Combat;
using Torvik.Hero.Presence;

namespace Torvik.Cameras;

/// <summary>Shows the death of the health beside it as a great moment.</summary>
public sealed class HealthDeadEffects : Component
{
    private IHealth _health = null!;
    private TimeScaleRequest? _pace;

    public required HealthDeadEffectSetting Setting { get; init; }

    /// <summary>False if time only stops for a moment.</summary>
    public bool SlowMotion { get; set; } = true;

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _health.Died += Show;
    }

    /// <summary>Ends the effects if the object goes in the middle of them: time runs as usual again.</summary>
    protected override void OnDisable()
    {
        SetPace(null);
        if (Setting.ZoomValue != 0 && PlayerCameraHolder.Instance is { } holder)
            holder.Narrowed = 0;
    }

    protected override void OnDestroy() => _health.Died -= Show;

    private void Show(IHealth health)
    {
        // A further death starts the film anew; otherwise two routines would compete for the pace
        // and the narrowing.
        StopRoutines();
        Run(HoldTime());
        if (Setting.ZoomValue != 0 && PlayerCameraHolder.Instance is { } holder)
            Run(Zoom(holder));
    }

    private IEnumerator<Wait> HoldTime()
    {
        if (Setting.ShakeDuration > 0)
            CameraRig.Main?.Shake(Setting.ShakeIntensity, Setting.ShakeDuration);
        if (Setting.StopMotionDuration > 0)
        {
            SetPace(0);
            yield return Wait.RealSeconds(Setting.StopMotionDuration);
        }
        if (SlowMotion && Setting.SlowMotionDuration > 0)
        {
            SetPace(Setting.SlowMotionTimeScale);
            yield return Wait.RealSeconds(Setting.SlowMotionDuration);
        }
        SetPace(null);
    }

    private IEnumerator<Wait> Zoom(PlayerCameraHolder holder)
    {
        var start = Time.RealNow;
        var end = Setting.ZoomStayDuration + Setting.ZoomOutDuration;
        for (var elapsed = 0f; elapsed < end; elapsed = (float)(Time.RealNow - start))
        {
            var isBack = elapsed > Setting.ZoomStayDuration;
            // With stay and all zoom times at 1, the share is 0.5 after 0.5 s, 1 at 1 s, and 0.5
            // again at 1.5 s.
            var share = isBack
                ? 1 - (elapsed - Setting.ZoomStayDuration) / Setting.ZoomOutDuration
                : Math.Min(1, elapsed / Setting.ZoomInDuration);
            holder.Narrowed = Setting.ZoomValue * share;
            yield return Wait.Frame;
        }
        // The loop ends between frames, so the last share written can still be above 0.
        holder.Narrowed = 0;
    }

    private void SetPace(float? scale)
    {
        // The old request goes first, so this component holds one at most; null only releases it.
        _pace?.Dispose();
        _pace = scale is { } wanted ? Time.RequestScale(wanted) : null;
    }
}
