using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Enemies.Spawning;

/// <summary>
/// Nobody may hide from a fight, or it would never end. Whoever has nobody to fight, though the player is there, looks again,
/// and then appears where there is a way. Where it is the player who has got behind a wall, the player comes back.
/// </summary>
/// <param name="showEffect">Where somebody goes or appears.</param>
internal sealed class Strays(Action<Vector3> showEffect)
{
    private const float SecondsBetweenLooks = 1;
    private const float SecondsToLook = 2;
    private const float LongestIdle = 5;

    /// <summary>From the player, at which strays appear.</summary>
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
        // Whoever doesn't walk has its place, and nobody follows into town.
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
        // On the side from which somebody looks.
        var way = (enemy.Transform.Position - ground).Flat().Normalized();
        Game.Current.Navigation.Walk(ground, ground + way * Distance, out var reached);
        enemy.Agent.Warp(reached);
        showEffect(reached);
    }
}
