using Torvik.Combat;

namespace Torvik.Hero.Reactions;

/// <summary>Every touch of frost adds up, until the player is frozen stiff for a while.</summary>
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

    /// <summary>Seconds.</summary>
    public float FreezeDuration { get; set; } = 3;

    public FreezeSolidEffect? FreezeSolidEffect { get; set; }

    [Runtime]
    public int Stacks { get; private set; }

    [Runtime]
    public bool IsFrozen { get; private set; }

    /// <summary>Does nothing to a player who is frozen already.</summary>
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
        // The ice is gone by the time that the player runs on.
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

    /// <summary>What others feel is decided in their games.</summary>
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

    // Nobody falls over inside a block of ice.
    private void OnDied(IHealth health)
    {
        Stacks = 0;
        Unfreeze();
    }
}
