using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// "In triplicate." Three of him send their moths in turn, but only the real one casts a shadow. When it is struck, he
/// is at a loss for a while.
/// </summary>
public sealed class TriplicateAttack : SpecialAttack
{
    private const int Copies = 2;
    private const int Rounds = 3;
    private const float SecondsBetween = 1.05f;
    private const float SecondsAtALoss = 3.5f;

    private readonly List<TitheCopy> _copies = [];
    private BossView _view = null!;
    private bool _isFound;

    public required MothForm Form { get; init; }

    /// <summary>The shadow that only the real one has.</summary>
    public required GameObject Shadow { get; init; }
    public required BossVoice Voice { get; init; }

    /// <summary>Raised when somebody has found the real one.</summary>
    public Signal OnFound { get; } = [];

    protected override void OnWake()
    {
        const float Distance = 34;

        base.OnWake();
        _view = GameObject.Add(new BossView(priority: 13, Distance, pitch: 50, middle: .45f, height: 4.8f));
    }

    protected override IEnumerator<Wait> Perform()
    {
        var spots = ChooseSpots();
        if (spots.Count <= Copies)
            yield break;

        Voice.Say("talk_tithe_triplicate");
        yield return WindUp(TitheMoves.Triplicate, TitheClips.TriplicateParts, TitheClips.TriplicateParts);
        try
        {
            yield return Wait.For(Part(spots));
            // A blow at the place that he has just left doesn't count: it has found nobody.
            _isFound = false;
            Self.Health.HitEvent += Find;
            yield return Wait.For(Collect());
        }
        finally
        {
            Self.Health.HitEvent -= Find;
            _view.Hide();
            Shadow.Active = false;
            foreach (var copy in _copies)
                Pools.TryReturn(Auditor.Copies, copy);
            _copies.Clear();
        }
        if (_isFound)
            yield return Wait.For(BeFound());
    }

    /// <summary>
    /// The places where the picture has room for all of them: at the far side of the hall, but not beside the player.
    /// </summary>
    private List<Vector3> ChooseSpots()
    {
        var spots = Self.Arena?.GetInChildren<EnemyTeleportLocations>()?.Transform.Children ?? [];
        return
        [
            .. spots
                .Select(static spot => spot.Position)
                .OrderByDescending(static spot => spot.Z)
                .Take(Copies + 2)
                .OrderByDescending(spot => Vectors.FlatDistance(spot, Target.Position))
                .Take(Copies + 1)
                .OrderBy(static _ => Dice.Range(0f, 1)),
        ];
    }

    private IEnumerator<Wait> Part(List<Vector3> spots)
    {
        for (var i = 0; i < Copies; i++)
        {
            var copy = Pools.Get<TitheCopy>(Auditor.Copies, at: Transform.Position, turn: Transform.Rotation);
            copy.FlyTo(spots[i]);
            _copies.Add(copy);
        }
        _view.Show(Target, _copies.ConvertAll(static copy => copy.Transform));
        Self.ToggleDetection(false);
        Self.Agent.Enabled = false;
        try
        {
            yield return Wait.For(Form.Fly(Transform, spots[Copies]));
        }
        finally
        {
            Self.Agent.Enabled = !Self.Health.IsDead;
            Self.ToggleDetection(!Self.Health.IsDead);
        }
        // Their moths have to start where they are announced, so all copies must have arrived.
        yield return Wait.Until(() => !_copies.Exists(static copy => copy is { IsThere: true, IsFlying: true }));
        Shadow.Active = true;
    }

    /// <summary>Sends the moths of one after the other, until he is found or has had enough.</summary>
    private IEnumerator<Wait> Collect()
    {
        for (var turn = 0; turn < Rounds * (Copies + 1) && !_isFound; turn++)
        {
            var number = turn % (Copies + 1);
            if (number < Copies && !_copies[number].IsThere)
                continue;

            var sender = number < Copies ? _copies[number].Transform : Transform;
            var figure = number < Copies ? _copies[number].Form : Form;
            var way = (Target.Position - sender.Position).Flat().Normalized();
            var lane = MarkAt(sender.Position, AttackShape.Lane(26, 2.8f), Angles.Look(way));
            figure.Need<Animator>().Play(TitheMoves.Levy, fade: .1f);
            for (var time = 0f; time < SecondsBetween && !_isFound; time += Time.Delta)
            {
                Face();
                lane.Filled = time / SecondsBetween;
                yield return Wait.Frame;
            }
            if (!_isFound)
            {
                Pools.Get<EnemyShot>(TitheShots.Collectors, at: sender.Position).Fire(Self, way, Hit, Target);
                OnStrike.Raise();
            }
            lane.Hide();
        }
    }

    private void Face()
    {
        TurnTo(Target.Position);
        foreach (var copy in _copies)
            copy.Transform.Rotation = Angles.Look((Target.Position - copy.Transform.Position).Flat());
    }

    private IEnumerator<Wait> BeFound()
    {
        OnFound.Raise();
        Voice.Say("talk_tithe_found");
        Self.Health.IsExposed = true;
        try
        {
            for (var time = 0f; time < SecondsAtALoss; time += Time.Delta)
            {
                if (Self.Animator.State != TitheMoves.Hurt)
                    Self.Animator.Play(TitheMoves.Hurt, fade: .1f);
                yield return Wait.Frame;
            }
        }
        finally
        {
            Self.Health.IsExposed = false;
        }
    }

    private void Find(HitResult hit) => _isFound = true;
}
