/*
 * Spawns one marker when the player is initialised, then in each late frame puts it at the closest
 * detected target, or hides it if there is none. The target's own highlight is switched only when
 * the target changes.
 */
using Torvik.Combat;

namespace Torvik.Hero.Attacks;

/// <summary>Marks the enemy to which the player would turn.</summary>
public sealed class PlayerTargetSelector : Component
{
    private GameObject? _marker;
    private IDetectable? _target;
    private IHealth? _health;
    private IHealthPresenter? _presenter;

    public required IDetector Detector { get; set; }

    /// <summary>The mark under the enemy's feet.</summary>
    public required Template TargetSelectorPrefab { get; set; }

    protected override void OnCreate() => PlayerFacade.OnInitialized(Init);

    protected override void OnDestroy()
    {
        PlayerFacade.Forget(Init);
        if (_marker.Exists())
            _marker.Destroy();
    }

    protected override void OnLateFrame()
    {
        if (_marker is null)
            return;

        // A dead player counts as having no target, so the last enemy loses its highlight too.
        var target = _health is { IsDead: true } ? null : Detector.GetClosest();
        if (target != _target)
            Change(target);
        _marker.Active = target is not null;
        if (target is not null)
            _marker.Transform.Position = target.GameObject.Transform.Position;
    }

    private void Init()
    {
        _health = GetInParents<IHealth>();
        // Without a PlayerFacade above it, the selector still gets a marker; only under a player
        // who isn't local does it remove itself.
        if (GetInParents<PlayerFacade>() is { IsLocal: false })
            Destroy();
        else
            _marker = TargetSelectorPrefab.Spawn();
    }

    private void Change(IDetectable? target)
    {
        // This has to come before _presenter is replaced, or the old target would stay
        // highlighted.
        Highlight(false);
        _target = target;
        _presenter = target?.GameObject.Get<IHealthPresenter>();
        Highlight(true);
    }

    private void Highlight(bool isOn)
    {
        if (_presenter.Exists())
            _presenter.HighlightTarget(isOn);
    }
}
