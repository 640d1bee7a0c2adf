using Torvik.Combat.Forces;
using Torvik.Enemies.Attacks;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Ties up a player who stays in the <see cref="AreaEffects"/> beside it. A violet mark fills first: a player who
/// leaves before it is full is free. Each area catches a player only once.
/// </summary>
public sealed class StunEffect : Component
{
    private AreaEffects _area = null!;
    private AttackField? _mark;
    private float _heldSeconds;
    private bool _isUsed;

    /// <summary>Seconds for which the player can still leave.</summary>
    public float Warning { get; init; } = 1.6f;

    /// <summary>Seconds for which a player is tied up.</summary>
    public float Duration { get; init; } = 1.2f;

    public Signal OnCaught { get; } = [];

    protected override void OnCreate() => _area = Need<AreaEffects>();

    protected override void OnEnable() => (_heldSeconds, _isUsed) = (0, false);

    protected override void OnDisable() => StopStun();

    protected override void OnFrame()
    {
        var player = PlayerFacade.Instance;
        // A player who is tied up already, or in a film, could not leave.
        if (
            _isUsed
            || player is null or { Health.IsDead: true } or { IsStunned: true } or { Films.IsLocked: true }
            || !_area.Covers(player.Transform.Position)
        )
        {
            StopStun();
            return;
        }
        _mark ??= ShowMark();
        _heldSeconds += Time.Delta;
        _mark.Filled = Math.Min(1, _heldSeconds / Warning);
        if (_heldSeconds >= Warning)
            StartStun(player);
    }

    private AttackField ShowMark()
    {
        var mark = AttackField.Show(this, AttackShape.Circle(_area.Radius), Transform.Position);
        mark.IsHold = true;
        return mark;
    }

    private void StartStun(PlayerFacade player)
    {
        _isUsed = true;
        StunUtility.Stun(player.GameObject, Duration);
        OnCaught.Raise();
    }

    /// <summary>Ends the threat: a player who has left in time has nothing to fear until he comes back.</summary>
    private void StopStun()
    {
        _heldSeconds = 0;
        _mark?.HideFor(this);
        _mark = null;
    }
}
