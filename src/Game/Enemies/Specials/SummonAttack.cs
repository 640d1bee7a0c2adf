using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Targets;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Calls for staff, which appears in a ring round the boss and leaves with it. The staff keeps players busy: the boss turns
/// to a building meanwhile, if there is one.
/// </summary>
public sealed class SummonAttack : SpecialAttack
{
    private const float NexusForceFocusTime = 3;
    private const float LightRadius = 1.5f;

    /// <summary>Seconds for which a light is about on its way.</summary>
    private const float LightSeconds = .5f;

    /// <summary>Whoever hides from them is not waited for.</summary>
    private const float LongestWait = 25;

    private SpawnedMinionHandler? _staff;

    public required string? Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>Who comes, by whoever calls.</summary>
    public required Func<EnemyTemplate, EnemyTemplate> Minion { get; init; }

    public int Count { get; init; } = 3;

    /// <summary>Nobody comes while this many are still there.</summary>
    public int Most { get; init; } = 3;

    /// <summary>It calls again only when all whom it has called are gone.</summary>
    public bool CallsAfresh { get; init; }

    /// <summary>Nobody reaches it until so few of them are left; null lets it fight beside them.</summary>
    public int? WaitsUntilLeft { get; init; }

    /// <summary>
    /// What is seen of it, if it is gone while it waits, and comes back at another place of its arena; null stays.
    /// </summary>
    public GameObject? Body { get; init; }

    public float Distance { get; init; } = 6;
    public float Warning { get; init; } = 1;

    /// <summary>
    /// From where lights fly to the places, which are marked: somebody rises where each comes down. Nobody can hurt the boss
    /// meanwhile.
    /// </summary>
    public Summoner? Lights { get; init; }

    /// <summary>
    /// How much of its size it has afterwards, if those whom it calls were a part of it. It may also have grown.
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
