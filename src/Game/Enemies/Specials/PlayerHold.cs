using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>Keeps a player from walking and striking, and tells as soon as the player is gone.</summary>
public sealed class PlayerHold : IDisposable
{
    private readonly PlayerFacade _player;
    private readonly LockSet _locks;
    private readonly Action _onLost;
    private readonly Action<IHealth> _onDied;

    /// <param name="locks">The locks of the player to use: those of control, or those of films.</param>
    /// <param name="onLost">Called when the player has fainted or was taken elsewhere.</param>
    public PlayerHold(PlayerFacade player, LockSet locks, Action onLost)
    {
        (_player, _locks) = (player, locks);
        _onLost = onLost;
        _onDied = _ => onLost();
        locks.Lock(this);
        player.Movement.Warped += onLost;
        player.Health.Died += _onDied;
    }

    public void Dispose()
    {
        _player.Health.Died -= _onDied;
        _player.Movement.Warped -= _onLost;
        _locks.Unlock(this);
    }
}
