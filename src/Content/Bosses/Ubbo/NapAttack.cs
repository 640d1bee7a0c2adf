using Torvik.Bosses;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Hero.Reactions;

namespace Torvik.Content.Bosses;

/// <summary>
/// King Ubbo falls asleep, and his hands go on working. They feel for the player, and each in turn slaps the place
/// where he stood. Then a finger goes up: they listen, and a single step gets another slap. Sleep does the king good: a
/// player who leaves him alone has to begin anew.
/// </summary>
public sealed class NapAttack : SpecialAttack
{
    private const float LongestNap = 11;

    /// <summary>The part of his health whose loss wakes him.</summary>
    private const float Patience = .2f;

    /// <summary>The part of his health that comes back each second, up to what he had when he fell asleep.</summary>
    private const float Rest = .022f;
    private const float SecondsToFeel = .8f;
    private const float SecondsToListen = 2;

    /// <summary>Seconds that the player has to stop, from the moment when the finger goes up.</summary>
    private const float SecondsToFreeze = .6f;
    private const float SecondsToSlap = 1.05f;
    private const float SlapRadius = 2.8f;
    private const float CrawlSpeed = 3;
    private const float Haste = 30;

    /// <summary>World units that the hands keep from the player for whom they feel.</summary>
    private const float Tact = 4.5f;

    private float _fellAsleepAt;
    private float _healing;
    private double _end;

    /// <summary>His hands, on objects that are inactive.</summary>
    public required IReadOnlyList<GameObject> Hands { get; init; }

    /// <summary>The snore that rises from his head, on an object that is inactive.</summary>
    public required GameObject Snore { get; init; }

    public required BossVoice Voice { get; init; }

    public Signal OnSnore { get; } = [];
    public Signal OnListen { get; } = [];
    public Signal OnSlap { get; } = [];

    private bool IsAsleep => Time.Now < _end && Self.Health.Percent > _fellAsleepAt - Patience;

    protected override bool NeedsPlayer => true;

    protected override IEnumerator<Wait> Perform()
    {
        Voice.Say("talk_ubbo_nap");
        yield return WindUp(UbboMoves.FallsAsleep, UbboClips.SitsDown, UbboClips.SitsDown);
        yield return Wait.Seconds(UbboClips.HandsGoOn - UbboClips.SitsDown);
        (_end, _fellAsleepAt) = (Time.Now + LongestNap, Self.Health.Percent);
        var steps = new Tiptoe(Target.GameObject.Need<PlayerFacade>());
        try
        {
            Snore.Active = true;
            LetGo();
            while (IsAsleep)
            {
                yield return Wait.For(Feel(steps));
                yield return Wait.For(Listen(steps));
            }
        }
        finally
        {
            steps.End();
            Snore.Active = false;
            foreach (var hand in Hands)
                hand.Active = false;
        }
        yield return WindUp(UbboMoves.WakesUp, UbboClips.StandsUp, UbboClips.StandsUp);
        yield return Wait.Seconds(UbboClips.WakesUp.Length - UbboClips.StandsUp);
    }

    private void LetGo()
    {
        const float Aside = 3;

        for (var i = 0; i < Hands.Count; i++)
        {
            var hand = Hands[i];
            hand.Transform.Position = Transform.ToWorldPoint(new(i % 2 == 0 ? Aside : -Aside, 0, 1));
            hand.Active = true;
        }
    }

    /// <summary>The hands pat about and hear nothing but themselves: the player's time to move.</summary>
    private IEnumerator<Wait> Feel(Tiptoe steps)
    {
        Show("Feels");
        OnSnore.Raise();
        foreach (var hand in Hands)
        {
            for (var time = 0f; time < SecondsToFeel && IsAsleep; time += Time.Delta)
            {
                steps.Update();
                Recover();
                foreach (var other in Hands)
                    Crawl(other.Transform);
                yield return Wait.Frame;
            }
            if (IsAsleep)
                yield return Wait.For(Slap(hand, steps));
        }
    }

    private void Crawl(Transform hand)
    {
        var way = (Target.Position - hand.Position).Flat();
        hand.Rotation = Angles.Towards(hand.Rotation, Angles.Look(way), 240 * Time.Delta);
        if (way.Length() > Tact)
            hand.Position += way.Normalized() * CrawlSpeed * Time.Delta;
    }

    private IEnumerator<Wait> Listen(Tiptoe steps)
    {
        Show("Listens");
        OnListen.Raise();
        for (var time = 0f; time < SecondsToListen && IsAsleep; time += Time.Delta)
        {
            steps.Update();
            Recover();
            if (time > SecondsToFreeze && steps.IsHeard)
            {
                Pools.Get(UbboEffects.HeardPool, at: Target.Position);
                steps.End();
                yield return Wait.For(Slap(Hands.MinBy(DistanceToTarget)!, steps));
                steps.Creep();
                yield break;
            }
            yield return Wait.Frame;
        }
    }

    private float DistanceToTarget(GameObject hand) => Vectors.FlatDistance(hand.Transform.Position, Target.Position);

    /// <summary>A hand slaps the place where the player stands when it begins.</summary>
    private IEnumerator<Wait> Slap(GameObject hand, Tiptoe steps)
    {
        var place = Target.Position;
        var field = MarkAt(place, AttackShape.Circle(SlapRadius));
        var isDown = false;
        for (var time = 0f; time < SecondsToSlap; time += Time.Delta)
        {
            steps.Update();
            Recover();
            field.Filled = time / SecondsToSlap;
            hand.Transform.Position = hand.Transform.Position.MoveTowards(place, Haste * Time.Delta);
            if (!isDown && time > SecondsToSlap - UbboHandClips.SlapHits)
            {
                isDown = true;
                hand.Need<Animator>().Play("Slap", fade: .05f);
            }
            yield return Wait.Frame;
        }
        field.Filled = 1;
        field.Strike(Hit);
        field.Hide();
        Pools.Get(UbboEffects.PunchDustPool, at: place);
        OnSlap.Raise();
    }

    private void Recover()
    {
        if (Self.Health.Percent >= _fellAsleepAt)
            return;

        _healing += Self.Health.MaxValue * Rest * Time.Delta;
        Self.Health.Add((int)_healing);
        _healing -= (int)_healing;
    }

    private void Show(string movement)
    {
        foreach (var hand in Hands)
            hand.Need<Animator>().Play(movement, fade: .15f);
    }

    /// <summary>The player's way to walk through the bedroom of a king.</summary>
    private sealed class Tiptoe
    {
        private const float Slowness = .75f;
        private const float Fidgeting = .9f;

        private readonly PlayerFacade _player;
        private readonly SlowDebuff _slow = new()
        {
            StatusName = StatusName.Tiptoe,
            SlowValue = Slowness,
            Duration = 0,
            ManualEnd = true,
        };
        private GameObject? _toes;
        private InsteadPose _pose = null!;

        public Tiptoe(PlayerFacade player)
        {
            _player = player;
            Creep();
        }

        public bool IsHeard => _player.IsMoving;

        public void Creep()
        {
            End();
            _pose = new() { Clip = BedtimeClips.Tiptoe };
            _toes = new("Tiptoe") { _pose };
            _player.GameObject.Add(_toes);
            _player.GameObject.Get<BuffsAndDebuffsHandler>()?.AddEffect(_slow);
        }

        /// <summary>
        /// The pose stops in the middle of a step when the player stops, and is off while he strikes.
        /// </summary>
        public void Update()
        {
            _pose.Speed = _player.IsMoving ? Fidgeting : 0;
            _pose.Enabled = !_player.IsAttacking && !_player.Health.IsDead;
        }

        /// <summary>Ends the tiptoe, when the nap is over or when it is too late to be quiet.</summary>
        public void End()
        {
            _toes.OrNull()?.Destroy();
            _player.GameObject.Get<BuffsAndDebuffsHandler>()?.RemoveEffect(_slow);
        }
    }
}
