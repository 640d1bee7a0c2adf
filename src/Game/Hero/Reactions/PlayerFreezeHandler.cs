using Torvik.Combat;

namespace Torvik.Hero.Reactions;

/// <summary>Freezes the player for a while when frost has touched him often enough.</summary>
public sealed class PlayerFreezeHandler : Component
{
    private const float GrowSeconds = .6f;

    private PlayerFacade _player = null!;
    private EffectsHandler _effects = null!;
    private float _secondsSinceChange;
    private bool _isMelting;

    /// <summary>The number of touches that freeze the player.</summary>
    public int StacksNeededToFreeze { get; set; } = 10;

    /// <summary>Seconds after which one touch is forgotten.</summary>
    public float StackDecayTime { get; set; } = 3;

    /// <summary>Seconds for which the player is frozen.</summary>
    public float FreezeDuration { get; set; } = 3;

    public FreezeSolidEffect? FreezeSolidEffect { get; set; }

    [Runtime]
    public int Stacks { get; private set; }

    [Runtime]
    public bool IsFrozen { get; private set; }

    /// <summary>Adds touches of frost. It does nothing to a player who is already frozen.</summary>
    public void TryFreeze(int stacks)
    {
        if (IsFrozen || _player.Health.IsDead)
            return;

        Stacks += stacks;
        _secondsSinceChange = 0;
    }

    public void Freeze()
    {
        if (IsFrozen)
            return;

        IsFrozen = true;
        _player.Control.Lock(this);
        _player.Animator.FreezePlayer();
        FreezeSolidEffect.OrNull()?.Freeze(GrowSeconds);
        _isMelting = false;
        // The ice melts early enough to be gone when the player can run again.
        Later(Math.Max(0, FreezeDuration - GrowSeconds), Melt);
        Later(FreezeDuration, Unfreeze);
    }

    public void Unfreeze()
    {
        if (!IsFrozen)
            return;

        CancelCalls();
        IsFrozen = false;
        Stacks = 0;
        _secondsSinceChange = 0;
        _player.Control.Unlock(this);
        _player.Animator.UnFreezePlayer();
        Melt();
    }

    protected override void OnCreate()
    {
        _player = GetInParents<PlayerFacade>()!;
        _player.Health.Died += OnDied;
        _effects = _player.Need<EffectsHandler>();
        _effects.EffectAdded += Feel;
    }

    protected override void OnDestroy()
    {
        _player.Health.Died -= OnDied;
        _effects.EffectAdded -= Feel;
    }

    protected override void OnFrame()
    {
        if (Stacks >= StacksNeededToFreeze)
        {
            Stacks = 0;
            Freeze();
        }
        if (Stacks == 0)
            return;

        _secondsSinceChange += Time.Delta;
        if (_secondsSinceChange <= StackDecayTime)
            return;

        Stacks--;
        _secondsSinceChange = 0;
    }

    /// <summary>Reacts to an effect with frost. For other players, their own games decide.</summary>
    private void Feel(EffectInfo effect)
    {
        if (effect.EffectParams.FrostTouches > 0 && _player == PlayerFacade.Instance)
            TryFreeze(effect.EffectParams.FrostTouches);
    }

    private void Melt()
    {
        if (_isMelting)
            return;

        _isMelting = true;
        FreezeSolidEffect.OrNull()?.Unfreeze(GrowSeconds);
    }

    // A player who has died must not fall over inside a block of ice.
    private void OnDied(IHealth health)
    {
        Stacks = 0;
        Unfreeze();
    }
}
