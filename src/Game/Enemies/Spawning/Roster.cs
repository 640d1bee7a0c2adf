namespace Torvik.Enemies.Spawning;

/// <summary>
/// Whom somebody has called, from their coming until the ground has them. In a match every game keeps the same one for the same
/// caller. So a game that takes a caller over already knows its staff, the living and the fallen.
/// </summary>
public sealed class Roster
{
    /// <summary>A boss has one for each of its calls.</summary>
    private const int MostOfOne = 16;

    private static readonly PerGame<List<Roster>> OfGame = new(static () => []);

    private readonly List<Enemy> _alive = new(32);
    private readonly List<Enemy> _fallen = [];
    private readonly Component _caller;
    private readonly int _number;
    private NetworkObject? _shared;

    /// <param name="caller">In a match it has to be, or to stand on, an object that all games have.</param>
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

    /// <summary>Where they belong: see <see cref="Enemy.Arena"/>.</summary>
    public GameObject? Arena { get; set; }

    public event Action<Enemy>? Came;
    public event Action<Enemy>? Fell;

    private NetworkObject? Shared => _shared ??= _caller.GetInParents<NetworkObject>(inactive: true);

    /// <summary>Whom a caller has called before this game knew of it.</summary>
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

    /// <summary>For whoever is just being called: another game may have to take him over at once.</summary>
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

    /// <summary>Forgets somebody who goes on without the caller.</summary>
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

    /// <summary>At once, and without a word: nobody has beaten them.</summary>
    public void TakeBackAll(Action<Vector3>? showEffect = null)
    {
        foreach (var enemy in _alive.ToArray())
        {
            Remove(enemy);
            showEffect?.Invoke(enemy.Transform.Position);
            enemy.ReturnToPool();
        }
    }

    /// <summary>The caller has gone for good. Bodies that still lie about would do so in the next place, too.</summary>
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
