using Torvik.Hero;
using Torvik.Places;
using Torvik.Skills;

namespace Torvik.Combat;

/// <summary>
/// A hit box that mines. While it is armed, the rocks that it touches are struck. Skills use
/// <see cref="SkillCast.StrikeRocks(Vector3, float)"/> instead, which needs no collider.
/// </summary>
public sealed class MineableHitTrigger : Component, IHitBox
{
    private readonly List<IDestructableMineable> _struck = new(16);
    private Collider? _trigger;
    private HitInfo _currentHitInfo;
    private float _activeTime;
    private bool _canHitMultiple;

    public void Activate(HitInfo info, float duration, bool canHitMultipleTimesOneObject = false)
    {
        // In a match the ore must belong to a player.
        if (NetworkRunner.Current is not null && info.Offender?.Get<PlayerFacade>() is null)
            return;

        (_currentHitInfo, _activeTime, _canHitMultiple) = (info, duration, canHitMultipleTimesOneObject);
        _struck.Clear();
        Toggle(true);
    }

    public void Deactivate() => Toggle(false);

    // Rocks have a layer of their own, and no team.
    void IHitBox.SetHitMask(uint mask) { }

    void IHitBox.SetEffect(EffectInfo? effect) { }

    void IHitBox.SetHitFilters(IReadOnlyList<IGameObjectFilter> filters) { }

    protected override void OnCreate()
    {
        _trigger = Get<Collider>();
        if (_trigger is not null)
            _trigger.IsTrigger = true;
        // The code that throws the object may have armed it before this call.
        if (_activeTime <= 0)
            Deactivate();
    }

    protected override void OnDisable() => Deactivate();

    protected override void OnFrame()
    {
        _activeTime -= Time.Delta;
        if (_activeTime <= 0)
            Deactivate();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            other.GameObject.Layer != WorldLayers.Rocks
            || other.GameObject.Get<IDestructableMineable>() is not { } rock
        )
            return;
        if (_struck.Contains(rock))
            return;

        if (!_canHitMultiple)
            _struck.Add(rock);
        var digger = _currentHitInfo.Offender?.Get<PlayerFacade>() ?? PlayerFacade.Instance;
        rock.Strike(digger?.GameObject, _currentHitInfo.Amount);
    }

    private void Toggle(bool isArmed)
    {
        Enabled = isArmed;
        if (_trigger.Exists())
            _trigger.Enabled = isArmed;
    }
}
