using Torvik.Enemies;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// Players who stay close to her are left to her assistants. She waits on her thread until they are beaten, or until
/// she has waited long enough. Then she comes down on the other side, with ink.
/// </summary>
public sealed class DelegateAttack : ThreadAttack
{
    private const int Assistants = 4;
    private const float Distance = 4.5f;
    private const float FarAway = 9;

    private SpawnedMinionHandler _staff = null!;

    public required Func<EnemyTemplate, EnemyTemplate> Minion { get; init; }

    /// <summary>The ink on the floor, an <see cref="AreaEffects"/>.</summary>
    public required PoolData Ink { get; init; }

    public float LongestWait { get; init; } = 15;

    public Signal OnClimbed { get; } = [];

    protected override void OnWake()
    {
        base.OnWake();
        _staff = new SpawnedMinionHandler(Self);
    }

    protected override IEnumerator<Wait> Perform()
    {
        try
        {
            yield return Wait.For(Climb());
            OnClimbed.Raise();
            yield return Wait.For(_staff.Call(() => Minion(Self.Template), Assistants, Assistants, Distance));
            var (start, place) = (Time.Now, Transform.Position);
            // If another player's game decides for her, her place shows that she has waited enough.
            while (
                Time.Now - start < LongestWait && (Self.IsDecidedHere ? _staff.Count > 0 : Transform.Position == place)
            )
                yield return Wait.Frame;
            if (Self.IsDecidedHere)
                GoFarAway();
            yield return Wait.For(Fall());
            Pools.Get<AreaEffects>(Ink, at: Transform.Position).Begin(Hit);
            yield return Wait.Seconds(TangleClips.Drop.Length - TangleClips.DropLands);
        }
        finally
        {
            LetGo();
        }
    }

    private void GoFarAway()
    {
        var way = (Self.SpawnPosition - Target.Position).Flat().Normalized();
        Game.Current.Navigation.Walk(Self.SpawnPosition, Self.SpawnPosition + way * FarAway, out var place);
        Transform.Position = place;
    }
}
