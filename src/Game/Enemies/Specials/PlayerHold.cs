using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>Keeps a player from walking and striking, and tells as soon as there is nobody left to keep.</summary>
public sealed class PlayerHold : IDisposable
{
    private readonly PlayerFacade _player;
    private readonly Action _onLost;
    private readonly Action<IHealth> _onDied;

    /// <param name="onLost">The player has fainted or was taken elsewhere.</param>
    public PlayerHold(PlayerFacade player, Action onLost)
    {
        _player = player;
        _onLost = onLost;
        _onDied = _ => onLost();
        player.Control.Lock(this);
        player.Movement.Warped += onLost;
        player.Health.Died += _onDied;
    }

    public void Dispose()
    {
        _player.Health.Died -= _onDied;
        _player.Movement.Warped -= _onLost;
        _player.Control.Unlock(this);
    }
}
