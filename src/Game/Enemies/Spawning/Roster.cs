namespace Torvik.Enemies.Spawning;

/// <summary>
/// The enemies that a caller has called, until their bodies are gone. In a match every game keeps the same list for the
/// same caller. So a game that takes a caller over already knows its staff, the living and the fallen.
/// </summary>
public sealed class Roster
{
    /// <summary>The most rosters of one object: a boss has one for each of its calls.</summary>
    private const int MostOfOne = 16;

    private static readonly PerGame<List<Roster>> OfGame = new(static () => []);

    private readonly List<Enemy> _alive = new(32);
    private readonly List<Enemy> _fallen = [];
    private readonly Component _caller;
    private readonly int _number;
    private NetworkObject? _shared;

    /// <param name="caller">In a match the caller has to be on an object that all games have.</param>
    public Roster(Component caller)
    {
        _caller = caller;
        // Callers may come to life in any order, but stand in the same place of their object in every game.
        var place = Shared?.GetAllInChildren<NetworkBehaviour>(inactive: true).FindIndex(part => part == caller) ?? 0;
        _number = MostOfOne * (place + 1) + OfGame.Value.Count(other => other._caller == caller);
        OfGame.Value.Add(this);
        caller.Destroyed.Register(Close);
    }

    public IReadOnlyList<Enemy> Alive => _alive;

    /// <summary>The arena of the enemies: see <see cref="Enemy.Arena"/>.</summary>
    public GameObject? Arena { get; set; }

    public event Action<Enemy>? Came;
    public event Action<Enemy>? Fell;

    private NetworkObject? Shared => _shared ??= _caller.GetInParents<NetworkObject>(inactive: true);

    /// <summary>Finds the enemies that a caller has called before this game knew of it.</summary>
    public static void Gather(NetworkObject caller)
    {
        if (OfGame.Value.Exists(roster => roster.Shared == caller))
            foreach (var one in Game.Current.Scenes.FindAll<NetworkEnemy>())
                one.Report();
    }

    internal static Roster? Find(NetworkRunner match, uint caller, int number) =>
        OfGame.Value.Find(roster =>
            roster._number == number && roster.Shared is { } shared && shared.Id == caller && shared.Runner == match
        );

    /// <summary>Notes an enemy that is just being called: another game may have to take it over at once.</summary>
    public void Claim(Enemy enemy)
    {
        if (enemy.Get<NetworkEnemy>() is { } shared && Shared is { IsSpawned: true } caller)
            shared.BelongTo(caller.Id, _number);
    }

    public void Add(Enemy enemy)
    {
        if (_alive.Contains(enemy) || _fallen.Contains(enemy))
            return;

        enemy.Arena = Arena;
        enemy.ReadyToBackToPool += Remove;
        (enemy.Health.IsDead ? _fallen : _alive).Add(enemy);
        Claim(enemy);
        if (enemy.Health.IsDead)
            return;

        enemy.Dead += Bury;
        Came?.Invoke(enemy);
    }

    /// <summary>Forgets an enemy that goes on without the caller.</summary>
    public void Remove(Enemy enemy)
    {
        enemy.ReadyToBackToPool -= Remove;
        enemy.Dead -= Bury;
        _alive.Remove(enemy);
        _fallen.Remove(enemy);
    }

    public void KillAll()
    {
        foreach (var enemy in _alive.ToArray())
            enemy.Health.Kill();
    }

    /// <summary>Takes all of them back at once, without any word of a victory: nobody has beaten them.</summary>
    public void TakeBackAll(Action<Vector3>? showEffect = null)
    {
        foreach (var enemy in _alive.ToArray())
        {
            Remove(enemy);
            showEffect?.Invoke(enemy.Transform.Position);
            enemy.ReturnToPool();
        }
    }

    /// <summary>
    /// Ends the list because the caller has gone for good. Bodies that still lie about would do so in the next place,
    /// too.
    /// </summary>
    private void Close()
    {
        OfGame.Value.Remove(this);
        foreach (var enemy in _alive.Concat(_fallen).ToArray())
        {
            Remove(enemy);
            if (enemy.IsDecidedHere)
                enemy.ReturnToPool();
        }
    }

    private void Bury(Enemy enemy)
    {
        enemy.Dead -= Bury;
        _alive.Remove(enemy);
        _fallen.Add(enemy);
        Fell?.Invoke(enemy);
    }
}
