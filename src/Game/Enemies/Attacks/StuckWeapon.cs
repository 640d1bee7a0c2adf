using Torvik.Combat;

namespace Torvik.Enemies.Attacks;

/// <summary>
/// Lets a normal blow that hits nobody end in the floor, where the weapon sits fast for a moment. So it pays to step
/// aside and strike back.
/// </summary>
public sealed partial class StuckWeapon : NetworkBehaviour
{
    /// <summary>Seconds after the blow lands in which its hit boxes can still meet somebody.</summary>
    private const float SecondsToMiss = .2f;

    private Enemy _enemy = null!;
    private EnemyStun _stun = null!;

    public float StuckSeconds { get; set; } = 1.3f;

    /// <summary>Raised when the weapon gets stuck, for sounds and pictures.</summary>
    public Signal OnStuck { get; } = [];

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _stun = Need<EnemyStun>();
    }

    protected override void OnEnable()
    {
        _enemy.Listener.OnHit += Wait;
        foreach (var box in _enemy.HitTriggers)
            box.Hit += Forget;
    }

    protected override void OnDisable()
    {
        _enemy.Listener.OnHit -= Wait;
        foreach (var box in _enemy.HitTriggers)
            box.Hit -= Forget;
    }

    private void Wait()
    {
        CancelCalls();
        // Special attacks and blows that were broken off don't count as misses. Where another game decides, blows are
        // only shown and hit nobody.
        if (HasStateAuthority && !_enemy.LockState && _enemy.IsPlayingAttackAnimation)
            Later(SecondsToMiss, Stick);
    }

    private void Forget(HitInfo hit) => CancelCalls();

    private void Stick()
    {
        if (_enemy.IsPlayingAttackAnimation)
            RPC_GetStuck();
    }

    [Rpc(From.StateAuthority, To.All)]
    private void GetStuck()
    {
        _stun.GetStuck(StuckSeconds);
        OnStuck.Raise();
    }
}
