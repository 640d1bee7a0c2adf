using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Rover;

/// <summary>
/// Lets the rover come out of the ground beside a player whose pickaxe is too weak for the rocks here, or whose weapon
/// is too weak for the enemies. The rover doesn't come in a fight, and not too often.
/// </summary>
public sealed class RoverSpawner : MonoSingleton<RoverSpawner>
{
    private const float SecondsBetweenTries = .5f;
    private const float SecondsToGo = 3;

    /// <summary>Seconds for which the rover waits.</summary>
    private const float SecondsToStay = 120;

    /// <summary>
    /// The number of places round the player that are tried, their least and greatest distance from him, and the free
    /// room that the rover needs there. The place in front of the rover only notices players who walk into it, so it
    /// must not be at the player's feet.
    /// </summary>
    private const int Candidates = 10;
    private const float Nearest = 4.8f;
    private const float Farthest = 6;
    private const float Room = 1.3f;

    /// <summary>
    /// The distance from the rover within which there must be no other place that opens when the player stands still.
    /// </summary>
    private const float Trade = 5.6f;

    /// <summary>
    /// The largest difference in height on the ground: a steeper slope would throw the rover's bottles over.
    /// </summary>
    private const float MostSlope = .05f;

    private readonly IntRemoteValue _spawnInterval = new("rover_interval", 300) { Least = 0 };
    private PlayerFacade? _player;
    private Routine? _try;
    private Routine? _stay;
    private double _readyAt;

    public enum State
    {
        CantSpawn = 0,
        ReadyToSpawn = 1,
        Spawning = 2,
        Spawned = 3,
    }

    public required RoverNPC Rover { get; init; }

    [Runtime]
    public State CurrentState { get; private set; }

    private bool CanTrySpawn => CanSpawnRoverHere.CanSpawn && CurrentState == State.ReadyToSpawn;

    /// <summary>Sends the rover away. He comes again after a while.</summary>
    public void Hide()
    {
        if (CurrentState != State.Spawned)
            return;

        _stay?.Stop();
        Rover.Hide();
        _readyAt = Time.Now + SecondsToGo + _spawnInterval.Value;
        CurrentState = State.CantSpawn;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CanSpawnRoverHere.StatusChanged += Restart;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CanSpawnRoverHere.StatusChanged -= Restart;
    }

    protected override void OnFrame()
    {
        if (CurrentState == State.CantSpawn && Time.Now >= _readyAt)
            CurrentState = State.ReadyToSpawn;
    }

    private void Watch(PlayerFacade player)
    {
        _player = player;
        player.Attack.RockHit += PlayerHitsRock;
        player.Attack.EnemyHit += PlayerHitsEnemy;
    }

    private void Unwatch(PlayerFacade player)
    {
        player.Attack.RockHit -= PlayerHitsRock;
        player.Attack.EnemyHit -= PlayerHitsEnemy;
        _player = null;
    }

    private void PlayerHitsRock(MineableHitInfo hit)
    {
        if (hit is { IsHard: true, IsSuperHard: false } && CanTrySpawn)
            TrySpawnRover();
    }

    private void PlayerHitsEnemy(HitInfo hit)
    {
        if (hit.IsLowDamageHit && CanTrySpawn)
            TrySpawnRover();
    }

    /// <summary>Called when the player has come to other ground.</summary>
    private void Restart()
    {
        _try?.Stop();
        if (CurrentState == State.Spawned)
            Hide();
        else
            CurrentState = State.CantSpawn;
    }

    private void TrySpawnRover()
    {
        CurrentState = State.Spawning;
        _try = Run(Spawning());
    }

    private IEnumerator<Wait> Spawning()
    {
        while (CurrentState == State.Spawning)
        {
            yield return Wait.Seconds(SecondsBetweenTries);
            // While a boss takes his leave, nobody else may interrupt.
            if (
                _player is not { IsInCombat: false, IsInCombatZone: false } player
                || Game.Current.Scenes.Find<Boss>() is not null
            )
                continue;
            if (FindFreeSpot(player) is { } spot)
                Come(spot);
        }
    }

    private void Come(Vector3 spot)
    {
        CurrentState = State.Spawned;
        Rover.Show(spot, _player!.Transform.Position);
        _stay = Run(Stay());
    }

    private IEnumerator<Wait> Stay()
    {
        yield return Wait.Seconds(SecondsToStay);
        // A player who is just choosing would see the window close.
        yield return Wait.Until(() => PlayerUiTriggerInteractor.Instance?.CurrentTrigger != Rover.Place);
        Hide();
    }

    private Vector3? FindFreeSpot(PlayerFacade player)
    {
        var start = Dice.Range(0, MathF.Tau);
        for (var i = 0; i < Candidates; i++)
        {
            var (sine, cosine) = MathF.SinCos(start + i * MathF.Tau / Candidates);
            var spot = player.Transform.Position + new Vector3(sine, 0, cosine) * Dice.Range(Nearest, Farthest);
            if (
                FindGround(spot) is { } ground
                && CanSpawnRoverHere.IsFirmAt(ground)
                && IsFree(ground)
                && !IsWallBetween(player.Transform.Position, ground)
            )
                return ground;
        }
        return null;
    }

    /// <summary>
    /// True if a wall is between the two places. Rocks don't count, because the player digs through them.
    /// </summary>
    private static bool IsWallBetween(Vector3 one, Vector3 other) =>
        Game.Current.Physics.Line(one + Vector3.UnitY, other + Vector3.UnitY, Layers.Mask(WorldLayers.Walls))
            is not null;

    private static Vector3? FindGround(Vector3 spot)
    {
        var (one, other) = (HeightAt(spot + new Vector3(.3f, 2, .3f)), HeightAt(spot + new Vector3(-.3f, 2, -.3f)));
        return one is { } height && MathF.Abs(height - (other ?? float.MaxValue)) < MostSlope
            ? spot with
            {
                Y = height,
            }
            : null;
    }

    private static float? HeightAt(Vector3 from) =>
        Game.Current.Physics.Ray(from, -Vector3.UnitY, 4, Layers.Mask(WorldLayers.Ground))?.Point.Y;

    private bool IsFree(Vector3 ground)
    {
        var middle = ground + new Vector3(0, Room + .1f, 0);
        List<Collider> found = [];
        if (Game.Current.Physics.Overlap(middle, Room, found, triggers: false) > 0)
            return false;
        // In a camp, a player who came to trade would be attacked, or a chest would land on his head. Where a boss has
        // just left a rune, the player should go home, not on to the rocks.
        if (
            CombatZone.At(ground) is { } camp
            && (!camp.IsCompleted || camp.Prizes.Exists(static prize => prize.IsWaiting || prize is CaveRune))
        )
            return false;

        // A player who wanted to pull a lever there would open the rover's window instead.
        Game.Current.Physics.Overlap(middle, Trade, found);
        return !found.Exists(static place => place.Get<UiTrigger>().Exists())
            && Game.Current.Navigation.Sample(ground, .5f, out _);
    }
}
