using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Targets;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Calls enemies, who appear in a ring round the boss and leave with it. They keep players busy, and the boss turns to
/// a building, if there is one.
/// </summary>
public sealed class SummonAttack : SpecialAttack
{
    private const float NexusForceFocusTime = 3;
    private const float LightRadius = 1.5f;

    /// <summary>About how many seconds a light is on its way.</summary>
    private const float LightSeconds = .5f;

    /// <summary>
    /// The longest time, in seconds, for which the boss waits until players have beaten its staff: they may be hiding.
    /// </summary>
    private const float LongestWait = 25;

    private SpawnedMinionHandler? _staff;

    public required string? Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>Chooses who comes, by the kind of the boss.</summary>
    public required Func<EnemyTemplate, EnemyTemplate> Minion { get; init; }

    public int Count { get; init; } = 3;

    /// <summary>No more enemies come while this many are still there.</summary>
    public int Most { get; init; } = 3;

    /// <summary>True if it calls again only when all whom it has called are gone.</summary>
    public bool CallsAfresh { get; init; }

    /// <summary>
    /// Nobody can reach the boss until only this many of them are left; null lets it fight beside them.
    /// </summary>
    public int? WaitsUntilLeft { get; init; }

    /// <summary>
    /// The body that is seen, for a boss that vanishes while it waits, and comes back at another place of its arena;
    /// with null it stays.
    /// </summary>
    public GameObject? Body { get; init; }

    public float Distance { get; init; } = 6;
    public float Warning { get; init; } = 1;

    /// <summary>
    /// Sends lights to the places, which are marked: an enemy rises where each comes down. Nobody can hurt the boss
    /// until then.
    /// </summary>
    public Summoner? Lights { get; init; }

    /// <summary>
    /// The part of its size that the boss has afterwards, if those whom it calls were a part of it. It may also grow.
    /// </summary>
    public float SizeLeft { get; init; } = 1;

    protected override bool IsReady => !CallsAfresh || _staff is null or { Count: 0 };

    protected override void OnWake()
    {
        base.OnWake();
        _staff = new SpawnedMinionHandler(Self);
    }

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Warning);
        if (SizeLeft != 1)
            Self.Resize(SizeLeft, seconds: .5f);
        if (Lights is null)
            yield return Wait.For(_staff!.Call(() => Minion(Self.Template), Count, Most, Distance));
        else
            yield return Wait.For(CallByLight(Lights));
        Get<EnemyAggroManager>()?.ForceFocusOnNexus(NexusForceFocusTime);
        if (WaitsUntilLeft is { } few)
            yield return Wait.For(Stay(few));
        yield return Wait.Seconds(.4f);
    }

    private IEnumerator<Wait> CallByLight(Summoner lights)
    {
        var fields = new Queue<AttackField>();
        Self.Health.SetInvincibility(true);
        try
        {
            yield return Wait.For(_staff!.Call(() => Minion(Self.Template), Count, Most, Distance, Show, Fly));
        }
        finally
        {
            lights.Recall();
            Self.Health.SetInvincibility(false);
        }

        void Show(Vector3 place) => fields.Enqueue(MarkAt(place, AttackShape.Circle(LightRadius)));

        IEnumerator<Wait> Fly(Vector3 place)
        {
            var field = fields.Dequeue();
            var start = Time.Now;
            lights.Call(place, () => { });
            while (lights.IsCalling)
            {
                field.Filled = (float)(Time.Now - start) / LightSeconds;
                yield return Wait.Frame;
            }
            field.Strike(Hit);
            field.Hide();
        }
    }

    private bool IsBusy(int few) =>
        Self.Target is not null && (Self.IsDecidedHere ? _staff!.Count > few : !HasEndedThere);

    private IEnumerator<Wait> Stay(int few)
    {
        Self.ToggleDetection(false);
        Body?.Active = false;
        try
        {
            for (var end = Time.Now + LongestWait; IsBusy(few) && Time.Now < end; )
            {
                _staff!.Lead(Target.Position);
                yield return Wait.Frame;
            }
            var places = Body is null ? null : Self.Arena?.GetInChildren<EnemyTeleportLocations>();
            if (places?.ReturnRandomNotCloseLocation(Target.Position) is { } place)
                Self.Agent.Warp(place.Position);
        }
        finally
        {
            Body?.Active = true;
            Self.ToggleDetection(!Self.Health.IsDead);
        }
    }
}
