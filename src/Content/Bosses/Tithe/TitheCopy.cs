using Torvik.Combat;

namespace Torvik.Content.Bosses;

/// <summary>Correct in every detail but one, and worth nothing: a single hit is enough for it.</summary>
public sealed class TitheCopy : Component
{
    private LegacyHealth _health = null!;

    public required MothForm Form { get; init; }

    public bool IsThere => GameObject.IsActive && !_health.IsDead;

    protected override void OnCreate()
    {
        _health = Need<LegacyHealth>();
        _health.Died += Vanish;
    }

    protected override void OnDestroy() => _health.Died -= Vanish;

    protected override void OnEnable() => _health.Setup(1, 1);

    private void Vanish(IHealth health)
    {
        if (Form.Body.Active)
            Form.Change(isFlying: true);
        Form.Moths.Active = false;
    }
}
