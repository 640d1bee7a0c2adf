using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Content.Matches;

/// <summary>Lets a temp who sees nobody go on to what the other side defends.</summary>
public sealed class GoesNextDoor : Component
{
    private const float SecondsBetweenThoughts = .6f;

    private Enemy _enemy = null!;
    private ITeamMember _side = null!;
    private Besieged? _goal;

    protected override void OnCreate()
    {
        base.OnCreate();
        (_enemy, _side) = (Need<Enemy>(), Need<ITeamMember>());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _goal = null;
        Run(Walk());
    }

    private IEnumerator<Wait> Walk()
    {
        while (true)
        {
            yield return Wait.Seconds(Dice.Range(.8f, 1.2f) * SecondsBetweenThoughts);
            if (!_enemy.IsDecidedHere || !_enemy.IsSpawned)
                continue;

            _goal ??= Game.Current.Scenes.FindAll<Besieged>().Find(IsOfOthers);
            if (!_goal.Exists())
                continue;

            _enemy.SpawnPosition = _enemy.PlaceOf(_goal.Transform);
            if (_enemy.CurrentState == Enemy.State.Idle)
                _enemy.Agent.Destination = _enemy.SpawnPosition;
        }
    }

    private bool IsOfOthers(Besieged building) => building.Get<ITeamMember>() is { } side && side.Team != _side.Team;
}
