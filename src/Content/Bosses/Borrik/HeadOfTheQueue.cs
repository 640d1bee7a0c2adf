using Torvik.Enemies;
using Torvik.Enemies.Zones;

namespace Torvik.Content.Bosses;

/// <summary>The throne as it is while nobody fights, and what changes on it when somebody does.</summary>
public sealed class HeadOfTheQueue : Component
{
    private const long FirstNumber = 4_000_000_009;

    private CombatZone _zone = null!;

    /// <summary>The Grand Usher, who sits there until the fight begins.</summary>
    public required GameObject Usher { get; init; }

    /// <summary>The posts beside the throne, until he needs them.</summary>
    public required GameObject Posts { get; init; }
    public required NumberBoard Board { get; init; }

    public void CallNext() => Board.Number++;

    protected override void OnCreate() => _zone = GetInParents<CombatZone>(inactive: true)!;

    protected override void OnEnable()
    {
        _zone.EnemySpawned += Vacate;
        _zone.OnRestored.Add(Occupy);
    }

    protected override void OnStart()
    {
        Occupy();
        // A beaten boss stands somewhere in the queue.
        if (_zone.IsCompleted)
            Usher.Active = Posts.Active = false;
    }

    protected override void OnDisable()
    {
        _zone.EnemySpawned -= Vacate;
        _zone.OnRestored.Remove(Occupy);
    }

    private void Vacate(IEnemy usher) => Usher.Active = false;

    private void Occupy()
    {
        Usher.Active = Posts.Active = true;
        Board.Number = FirstNumber;
    }
}
