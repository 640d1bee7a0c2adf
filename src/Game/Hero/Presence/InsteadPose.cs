namespace Torvik.Hero.Presence;

/// <summary>
/// Shows a clip on the body above it in place of the body's own movements. Add it below the player and remove it again.
/// </summary>
public sealed class InsteadPose : Component
{
    private Animator _body = null!;
    private float _time;

    public required Clip Clip { get; init; }

    /// <summary>The speed of the clip; 0 holds it where it is.</summary>
    public float Speed { get; set; } = 1;

    protected override void OnEnable()
    {
        _body = GetInParents<Animator>(inactive: true)!;
        _body.Posing += Show;
    }

    protected override void OnDisable() => _body.Posing -= Show;

    protected override void OnFrame() => _time = (_time + Time.Delta * Speed) % Clip.Length;

    private void Show(Pose pose) => Clip.Sample(_time / Clip.Length, pose);
}
