using Torvik.Enemies.Spawning;
using Torvik.Enemies.States;

namespace Torvik.Enemies.Specials;

/// <summary>The enemies that a boss has called: they appear in a ring, and leave with the boss.</summary>
public sealed class SpawnedMinionHandler
{
    private readonly Roster _staff;
    private readonly Enemy _boss;

    public SpawnedMinionHandler(Enemy boss)
    {
        _boss = boss;
        _staff = new Roster(boss);
        boss.Dead += DismissAll;
        boss.ReadyToBackToPool += TakeBackAll;
    }

    /// <summary>The number of them that are still there.</summary>
    public int Count => _staff.Alive.Count;

    /// <summary>
    /// Calls enemies, one in each part of the ring, which begins anywhere. If nobody can stand in a part, nobody comes
    /// there.
    /// </summary>
    /// <param name="template">Chooses the kind of each of them, in the game that decides.</param>
    /// <param name="most">No more enemies come while that many are there.</param>
    /// <param name="mark">Called with all places before the first enemy has come, the same in all games.</param>
    /// <param name="announce">
    /// Shows where an enemy is about to come, the same in all games; it comes when that is over.
    /// </param>
    public IEnumerator<Wait> Call(
        Func<EnemyTemplate> template,
        int count,
        int most,
        float distance,
        Action<Vector3>? mark = null,
        Func<Vector3, IEnumerator<Wait>>? announce = null
    )
    {
        const float SecondsBetween = .15f;

        if (!_boss.IsDecidedHere && announce is null)
            yield break;

        _staff.Arena = _boss.Arena;
        var places = FindPlaces(count, distance).Take(most - _staff.Alive.Count).ToList();
        foreach (var (place, _) in places)
            mark?.Invoke(place);
        foreach (var (place, turn) in places)
        {
            if (announce is not null)
                yield return Wait.For(announce(place));
            if (_boss.IsDecidedHere)
            {
                var minion = template().Spawn(place, turn, _boss.GameObject.Name, before: _staff.Claim);
                minion.Need<EnemySpawnState>().AnswerCall();
                _staff.Add(minion);
            }
            yield return Wait.Seconds(SecondsBetween);
        }
    }

    /// <summary>Sends those who see no target to a place.</summary>
    public void Lead(Vector3 place)
    {
        foreach (var minion in _staff.Alive)
            if (minion.CurrentState == Enemy.State.Idle)
                minion.Agent.Destination = place;
    }

    /// <summary>Finds places on ground to which a free way leads: behind the next wall there is another room.</summary>
    private List<(Vector3 Place, Quaternion Turn)> FindPlaces(int count, float distance)
    {
        const float FromWall = 1;
        const float NearestPart = .7f;
        const float Reach = 2;

        var places = new List<(Vector3 Place, Quaternion Turn)>();
        var (navigation, middle) = (Game.Current.Navigation, _boss.Transform.Position);
        var first = Dice.Range(0f, 360);
        for (var i = 0; i < count; i++)
        {
            var turn = Angles.About(Vector3.UnitY, first + i * 360f / count);
            var way = Vector3.Transform(Vector3.UnitZ, turn);
            var isFree = navigation.Walk(middle, middle + way * distance, out var end);
            var away = MathF.Max(0, Vectors.FlatDistance(middle, end) - (isFree ? 0 : FromWall));
            away = MathF.Min(away, distance * Dice.Range(NearestPart, 1));
            if (navigation.Sample(middle + way * away, Reach, out var place))
                places.Add((place, turn));
        }
        return places;
    }

    private void DismissAll(Enemy boss)
    {
        if (boss.IsDecidedHere)
            _staff.KillAll();
    }

    private void TakeBackAll(Enemy boss)
    {
        // A boss that waits in its pool would keep its whole cave in memory.
        _staff.Arena = null;
        if (boss.IsDecidedHere)
            _staff.TakeBackAll();
    }
}
