namespace Torvik.Enemies.Targets;

/// <summary>
/// Makes the enemy angry about blows against others of its camp and against the rocks round it: it attacks those who
/// struck them before all others. If it sees nobody, it goes to the place where it happened.
/// </summary>
public sealed class Loyalty : Component
{
    private const int Revenge = Aggrogator.PlayerAggroCap;
    private const int Theft = Revenge / 2;

    private Enemy _enemy = null!;
    private EnemyAggroManager _aggro = null!;

    /// <summary>The farthest distance to rocks that it guards.</summary>
    public float GuardedDistance { get; set; } = 22;

    protected override void OnCreate() => (_enemy, _aggro) = (Need<Enemy>(), Need<EnemyAggroManager>());

    protected override void OnEnable()
    {
        Offences.Current.StaffHurt += Avenge;
        Offences.Current.RockStruck += Guard;
    }

    protected override void OnDisable()
    {
        Offences.Current.StaffHurt -= Avenge;
        Offences.Current.RockStruck -= Guard;
    }

    private void Avenge(Enemy victim, GameObject offender)
    {
        if (victim != _enemy && victim.Arena == _enemy.Arena)
            Resent(offender, Revenge);
    }

    private void Guard(Vector3 rock, GameObject digger)
    {
        if (Vectors.FlatDistance(rock, Transform.Position) < GuardedDistance)
            Resent(digger, Theft);
    }

    private void Resent(GameObject offender, int aggro)
    {
        _aggro.AddAggro(offender, aggro);
        if (_enemy is { IsDecidedHere: true, CurrentState: Enemy.State.Idle })
            _enemy.Agent.Destination = offender.Transform.Position;
    }
}
