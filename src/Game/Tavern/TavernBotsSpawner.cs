namespace Torvik.Tavern;

/// <summary>Lets guests come into the tavern, but never too many.</summary>
public sealed class TavernBotsSpawner : Component
{
    private readonly List<TavernBot> _spawnedBots = new(5);
    private float _timeToSpawn;

    public required PoolData BotsPool { get; init; }

    /// <summary>The door through which they come and go.</summary>
    public required Vector3 SpawnPoint { get; init; }

    /// <summary>Where guests go: tables, the counter, the fire.</summary>
    public required Vector3[] GoToPoints { get; init; }

    /// <summary>The least and the greatest number of guests who are there from the start.</summary>
    public (int Least, int Most) StartCount { get; set; } = (1, 4);
    public int MaxCount { get; set; } = 5;

    /// <summary>The least and the greatest number of seconds from one guest to the next.</summary>
    public (float Least, float Most) SpawnInterval { get; set; } = (3, 12);

    /// <summary>Chooses somebody to follow: a guest or the player.</summary>
    internal Transform PickCompany()
    {
        var number = Dice.Range(0, _spawnedBots.Count + 1);
        return number < _spawnedBots.Count || Hero.PlayerFacade.Instance is not { } player
            ? _spawnedBots[Math.Min(number, _spawnedBots.Count - 1)].Transform
            : player.Transform;
    }

    internal void ReturnBotToPool(TavernBot bot)
    {
        _spawnedBots.Remove(bot);
        Pools.TryReturn(BotsPool, bot);
    }

    protected override void OnEnable()
    {
        foreach (var place in Dice.Pick(GoToPoints, Dice.Range(StartCount.Least, StartCount.Most + 1)))
            Spawn(place);
    }

    protected override void OnDisable()
    {
        while (_spawnedBots.Count > 0)
            ReturnBotToPool(_spawnedBots[^1]);
    }

    protected override void OnFrame()
    {
        _timeToSpawn -= Time.Delta;
        if (_timeToSpawn <= 0 && _spawnedBots.Count < MaxCount)
            Spawn(SpawnPoint);
    }

    private void Spawn(Vector3 place)
    {
        _timeToSpawn = Dice.Range(SpawnInterval.Least, SpawnInterval.Most);
        var bot = Pools.Get<TavernBot>(BotsPool, at: Transform.ToWorldPoint(place));
        _spawnedBots.Add(bot);
        bot.Setup(this);
    }
}
