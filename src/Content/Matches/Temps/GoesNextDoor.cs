using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Content.Matches;

/// <summary>
/// Lets a temp who sees nobody go on to the buildings that the other side defends, if need be past people in his way.
/// </summary>
public sealed class GoesNextDoor : Component
{
    private const float SecondsBetweenThoughts = .6f;

    /// <summary>World units between two thoughts. A temp who has gone less far is stuck.</summary>
    private const float LeastWay = .3f;

    private Enemy _enemy = null!;
    private ITeamMember _side = null!;
    private Besieged? _goal;

    protected override void OnCreate() => (_enemy, _side) = (Need<Enemy>(), Need<ITeamMember>());

    protected override void OnEnable()
    {
        _goal = null;
        _enemy.Agent.Avoids = true;
        Run(Walk());
    }

    private IEnumerator<Wait> Walk()
    {
        while (true)
        {
            var place = Transform.Position;
            yield return Wait.Seconds(Dice.Range(.8f, 1.2f) * SecondsBetweenThoughts);
            if (!_enemy.IsDecidedHere || !_enemy.IsSpawned)
                continue;

            _goal ??= Game.Current.Scenes.FindAll<Besieged>().Find(IsOfOthers);
            if (!_goal.Exists())
                continue;

            _enemy.SpawnPosition = _enemy.PlaceOf(_goal.Transform);
            var isOnWay = _enemy.CurrentState == Enemy.State.Idle;
            if (isOnWay)
                _enemy.Agent.Destination = _enemy.SpawnPosition;
            // A guard in front of his house steps aside for nobody. A temp who is stuck no longer avoids him.
            _enemy.Agent.Avoids = !isOnWay || Vectors.FlatDistance(place, Transform.Position) > LeastWay;
        }
    }

    private bool IsOfOthers(Besieged building) => building.Get<ITeamMember>() is { } side && side.Team != _side.Team;
}
