using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Enemies.Spawning;

/// <summary>
/// Brings back enemies and players that have got lost, or a fight would never end. An enemy that has nobody to fight,
/// though the player is there, looks again. Then it appears where there is a way to the player. If it is the player who
/// has got behind a wall, he comes back instead.
/// </summary>
/// <param name="showEffect">Shows an effect where somebody disappears or appears.</param>
internal sealed class Strays(Action<Vector3> showEffect)
{
    private const float SecondsBetweenLooks = 1;
    private const float SecondsToLook = 2;
    private const float LongestIdle = 5;

    /// <summary>World units from the player at which strays appear.</summary>
    private const float Distance = 7;

    private readonly Dictionary<Enemy, float> _idleSeconds = new(32);
    private float _timeToLook;

    /// <summary>To be called in each frame of a fight.</summary>
    public void Watch(IReadOnlyList<Enemy> staff)
    {
        _timeToLook -= Time.Delta;
        if (_timeToLook > 0 || PlayerFacade.Nearest(default) is null)
            return;

        _timeToLook = SecondsBetweenLooks;
        for (var i = 0; i < staff.Count; i++)
            if (PlayerFacade.Nearest(staff[i].Transform.Position) is { } player)
                Watch(staff[i], player);
    }

    public void Forget(Enemy enemy) => _idleSeconds.Remove(enemy);

    private void Watch(Enemy enemy, PlayerFacade player)
    {
        var isIdle = enemy.CurrentState == Enemy.State.Idle;
        var seconds = isIdle ? _idleSeconds.GetValueOrDefault(enemy) + SecondsBetweenLooks : 0;
        if (seconds >= SecondsToLook)
            (enemy.Detector as TriggerDetector)?.LookAgain();
        // An enemy that doesn't walk has its place, and none follows the player into town.
        if (seconds >= LongestIdle && enemy.Agent.Speed > 0 && !player.IsInTown)
        {
            seconds = 0;
            BringTogether(enemy, player);
        }
        _idleSeconds[enemy] = seconds;
    }

    private void BringTogether(Enemy enemy, PlayerFacade player)
    {
        var place = player.Transform.Position;
        if (!Game.Current.Navigation.Sample(place, Enemy.BesideGround, out var ground))
        {
            showEffect(place);
            // The last ground is where the player was thrown off it, so it is near.
            if (player.NavMeshPosition?.TryFind(out ground) != true)
                ground = enemy.Transform.Position;
            player.Warp(ground);
        }
        showEffect(enemy.Transform.Position);
        // The enemy appears on the side from which it looks.
        var way = (enemy.Transform.Position - ground).Flat().Normalized();
        Game.Current.Navigation.Walk(ground, ground + way * Distance, out var reached);
        enemy.Agent.Warp(reached);
        showEffect(reached);
    }
}
