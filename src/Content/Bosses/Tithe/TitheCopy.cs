using Torvik.Combat;

namespace Torvik.Content.Bosses;

/// <summary>
/// A copy of Lord Tithe, correct in every detail but one, and worth nothing: a single hit is enough for it.
/// </summary>
public sealed class TitheCopy : Component
{
    private LegacyHealth _health = null!;
    private Collider _collider = null!;

    public required MothForm Form { get; init; }

    public bool IsThere => GameObject.IsActive && !_health.IsDead;

    /// <summary>
    /// True on its way, when nobody can strike it: otherwise it would be found out before anybody has had to look.
    /// </summary>
    [Runtime]
    public bool IsFlying
    {
        get => !_collider.Enabled;
        private set => _collider.Enabled = !value;
    }

    public void FlyTo(Vector3 place) => Run(Fly(place));

    protected override void OnCreate()
    {
        _health = Need<LegacyHealth>();
        _collider = Need<Collider>();
        _health.Died += Vanish;
    }

    protected override void OnDestroy() => _health.Died -= Vanish;

    protected override void OnEnable() => _health.Setup(1, 1);

    private IEnumerator<Wait> Fly(Vector3 place)
    {
        IsFlying = true;
        yield return Wait.For(Form.Fly(Transform, place));
        IsFlying = false;
    }

    private void Vanish(IHealth health)
    {
        if (Form.Body.Active)
            Form.Change(isFlying: true);
        Form.Moths.Active = false;
    }
}
