namespace Torvik.Content.Bosses;

/// <summary>
/// She climbs away and all lamps go out. Only her thread glows and creeps after the player; where it begins to shake
/// she comes down. The last time her pins stay in the floor.
/// </summary>
public sealed class DarkAttack : ThreadAttack
{
    private const float SecondsToCreep = 1.9f;
    private const float CreepSpeed = 6.4f;
    private const float FirstDistance = 9;

    private ReadingLamps? _lamps;

    /// <summary>The number of times that she comes down.</summary>
    public required int Times { get; init; }

    /// <summary>Seconds for which her pins sit fast; each blow counts double then.</summary>
    public float SecondsStuck { get; init; } = 3.2f;

    public Signal OnDark { get; } = [];

    protected override IEnumerator<Wait> Perform()
    {
        _lamps = Game.Current.Scenes.Find<ReadingLamps>();
        try
        {
            for (var i = 0; i < Times; i++)
            {
                yield return Wait.For(Climb());
                if (i == 0)
                {
                    _lamps?.GoOut();
                    OnDark.Raise();
                }
                yield return Wait.For(Creep());
                yield return Wait.For(Fall());
                yield return Wait.For(Rest(i == Times - 1 ? SecondsStuck : .7f));
            }
        }
        finally
        {
            Self.Health.IsExposed = false;
            LetGo();
            _lamps.OrNull()?.ComeBack();
        }
    }

    /// <summary>She hangs from her thread, so its place is hers: moving her moves both.</summary>
    private IEnumerator<Wait> Creep()
    {
        var way = (Self.SpawnPosition - Target.Position).Flat().Normalized();
        Game.Current.Navigation.Walk(Target.Position, Target.Position + way * FirstDistance, out var start);
        Transform.Position = start;
        for (var time = 0f; time < SecondsToCreep; time += Time.Delta)
        {
            var place = Transform.Position.MoveTowards(Target.Position, CreepSpeed * Time.Delta);
            Game.Current.Navigation.Walk(Transform.Position, place, out place);
            Transform.Position = place;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Rest(float seconds)
    {
        Self.Health.IsExposed = true;
        if (seconds > 1)
        {
            _lamps?.ComeBack();
            yield return Wait.Seconds(TangleClips.Drop.Length - TangleClips.DropLands);
            Self.Animator.Play(TangleMoves.Hurt, fade: .2f);
        }
        yield return Wait.Seconds(seconds);
        Self.Health.IsExposed = false;
    }
}
