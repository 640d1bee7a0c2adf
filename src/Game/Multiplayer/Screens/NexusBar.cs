using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Shows the health of a nexus. It shakes at every blow, so that the player looks there.</summary>
public sealed class NexusBar : Component, IShows<NexusView>
{
    private const float TrailSpeed = .5f;
    private const float LowShare = .3f;

    /// <summary>
    /// The least part of the bar that is shown, so that the player sees that something is left to defend. The sign
    /// covers the bar up to here.
    /// </summary>
    private const float LeastShown = .14f;
    private const float ShakeSeconds = .25f;
    private const float ShakeDegrees = 3;

    private float _health = -1;

    public required SimpleProgressBar Fill { get; init; }

    /// <summary>The sign. It beats while little health is left.</summary>
    public required Floating Sign { get; init; }

    /// <summary>A flash over the bar while it is hit.</summary>
    public required CanvasGroup Flash { get; init; }

    public void Show(NexusView nexus)
    {
        if (nexus.Health == _health)
            return;
        if (nexus.Health < _health && nexus.IsStruck)
            Shake();
        _health = nexus.Health;
        Fill.SetFill(_health > 0 ? MathF.Max(_health, LeastShown) : 0, IProgressBar.Animation.Clamped, TrailSpeed);
        Sign.Breath = _health <= LowShare ? .16f : 0;
    }

    protected override void OnFrame() => Flash.Alpha = Numbers.MoveTowards(Flash.Alpha, 0, Time.Delta * 3);

    private void Shake()
    {
        Flash.Alpha = .6f;
        Tween.KillAll(Transform, complete: true);
        Transform.ShakeRotation(ShakeSeconds, new Vector3(0, 0, ShakeDegrees));
    }
}
