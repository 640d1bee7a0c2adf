using Torvik.Combat;

namespace Torvik.Hero.Reactions;

/// <summary>The effects that slow the player at the moment. The strongest counts; the others wait behind it.</summary>
public sealed class BuffsAndDebuffsHandler : Component
{
    private readonly List<SlowDebuff> _activeEffects = [];
    private PlayerFacade _player = null!;
    private float _slow;

    /// <summary>
    /// Adds an effect. One that already works begins anew. It does nothing if another one of its kind works, unless
    /// they stack.
    /// </summary>
    public void AddEffect(SlowDebuff effect)
    {
        if (!effect.IsActive && !effect.IsStackable && Has(effect.StatusName))
            return;

        effect.TimeLeft = effect.ManualEnd ? float.PositiveInfinity : effect.Duration;
        if (effect.IsActive)
            return;

        effect.IsActive = true;
        effect.Seen = effect.Look != null ? Pools.Get(effect.Look, GameObject) : null;
        _activeEffects.Add(effect);
        SlowDown();
    }

    /// <summary>Ends an effect at once, if it works.</summary>
    public void RemoveEffect(SlowDebuff effect)
    {
        if (!_activeEffects.Remove(effect))
            return;

        effect.IsActive = false;
        if (effect.Seen is { } seen)
            Pools.TryReturn(effect.Look!, seen);
        SlowDown();
    }

    public bool Has(StatusName name) => _activeEffects.Exists(effect => effect.StatusName == name);

    protected override void OnCreate()
    {
        _player = Need<PlayerFacade>();
        _player.Health.Died += OnDied;
    }

    protected override void OnFrame()
    {
        for (var i = _activeEffects.Count - 1; i >= 0; i--)
        {
            var effect = _activeEffects[i];
            effect.TimeLeft -= Time.Delta;
            if (effect.TimeLeft <= 0)
                RemoveEffect(effect);
        }
    }

    protected override void OnDisable() => RemoveAll();

    protected override void OnDestroy() => _player.Health.Died -= OnDied;

    private void OnDied(IHealth health) => RemoveAll();

    private void RemoveAll()
    {
        while (_activeEffects.Count > 0)
            RemoveEffect(_activeEffects[^1]);
    }

    private void SlowDown()
    {
        var slow = 0f;
        foreach (var effect in _activeEffects)
            slow = Math.Min(slow, effect.SlowValue - 1);
        if (slow == _slow)
            return;

        _player.Movement.AddAdditionalMoveSpeedPercent(slow - _slow);
        _slow = slow;
    }
}
