using Torvik.Combat;
using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Machines;

/// <summary>
/// Heals a player who comes near and lacks health. Then it fills again, also while the game is closed.
/// </summary>
public sealed class HealingBarrel : Component
{
    private readonly IntRemoteValue _respawnCooldown = new("respawn_cooldown", 180) { Least = 1 };
    private DateTimeSaveContextProperty _respawnTime = null!;
    private bool _isFull = true;

    public float Reach { get; init; } = 3.2f;

    /// <summary>The part of the full health that it gives, in percent from 0 to 100.</summary>
    public float HealPercent { get; init; } = 60;

    public Signal OnDrunk { get; } = [];
    public Signal OnFilled { get; } = [];

    private bool IsFull => ServerTimeGetter.LeftUntil(_respawnTime.Value, _respawnCooldown.Value) == TimeSpan.Zero;

    protected override void OnCreate() =>
        _respawnTime = new DateTimeSaveContextProperty(this, CaveKeys.Of(this, "barrel"));

    protected override void OnFrame()
    {
        var isFull = IsFull;
        if (isFull != _isFull)
        {
            _isFull = isFull;
            (isFull ? OnFilled : OnDrunk).Raise();
        }
        if (
            isFull
            && PlayerFacade.Instance is { Health: { IsFull: false, IsDead: false } health } player
            && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < Reach
        )
            Drink(health);
    }

    private void Drink(IHealth health)
    {
        health.HealPercent(HealPercent);
        _respawnTime.Settle(ServerTimeGetter.BestNow.AddSeconds(_respawnCooldown.Value));
    }
}
