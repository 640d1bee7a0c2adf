using Torvik.Bosses;
using Torvik.Content.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// What the Grand Usher does below his throne. He keeps order on both sides of him: players who are out of line are
/// caught, and go to the back of the queue.
/// </summary>
internal sealed class BorrikAttacks
{
    public required GameObject Usher { get; init; }
    public required BossVoice Voice { get; init; }
    public required Action Swing { get; init; }
    public required Action Stamp { get; init; }
    public required Action Clang { get; init; }
    public required Action Growl { get; init; }
    public required Action Roar { get; init; }

    public TreeTask Fight() =>
        BossMind.Fight(
            due: [Round(below: 2 / 3f), Round(below: 1 / 3f), Call(), Slam()],
            attacks: [Blow(BorrikMoves.BlowRight), Blow(BorrikMoves.BlowLeft), Slash(cuts: 3), Catch(), Bellow()],
            breath: new()
            {
                Distance = 3.8f,
                AtLeast = .9f,
                // To the far side of his hall: after his rounds he is at home at its edge.
                Leash = 18,
            }
        );

    public SpecialAttack Leap(ThroneSeat seat) =>
        new ThroneLeap
        {
            IsFixed = true,
            Seat = seat,
            Damage = 2,
            KnockBack = 18,
            OnArmed = { Clang, Spark },
            OnStrike = { Stamp, static () => CameraRig.Main?.Shake(5, .5f), () => Show(BorrikEffects.LandingPool) },
        };

    private SpecialAttack Blow(string movement) =>
        new BlowAttack
        {
            Within = 7,
            Shape = AttackShape.Fan(6, 130),
            Movement = movement,
            Lands = BorrikClips.BlowHits,
            Warning = 1.15f,
            Damage = 1.1f,
            KnockBack = 12,
            OnWarning = { Growl },
            OnStrike = { Swing },
        };

    private SpecialAttack Round(float below) =>
        new QueueRound
        {
            HealthBelow = below,
            Cooldown = float.PositiveInfinity,
            OnWarning = { () => Voice.Say("talk_borrik_round") },
        };

    /// <summary>Strikes with both posts at once when somebody has stayed near him for too long.</summary>
    private SpecialAttack Slam() =>
        new BlowAttack
        {
            WhenCrowded = 5,
            Cooldown = 11,
            Within = 7,
            Shape = AttackShape.Circle(5.4f),
            Movement = BorrikMoves.Slam,
            Lands = BorrikClips.SlamHits,
            Warning = 1.1f,
            Damage = 1.6f,
            KnockBack = 16,
            OnWarning = { Growl },
            OnStrike = { Stamp, static () => CameraRig.Main?.Shake(3, .4f), () => Show(BorrikEffects.LandingPool) },
        };

    /// <summary>Two hot posts cut crescents out of the air, and these fly on.</summary>
    public SpecialAttack Slash(int cuts) =>
        new VolleyAttack
        {
            Weight = 2,
            Movement = BorrikMoves.Slash,
            Lands = BorrikClips.SlashLetsGo,
            Shots = BorrikShots.Cuts,
            Count = cuts,
            Angle = 17 * (cuts - 1),
            Length = 20,
            Width = 4,
            SecondsBetween = .04f,
            Warning = 1.05f,
            Damage = 1.2f,
            OnWarning = { Clang },
            OnStrike = { Swing },
        };

    private SpecialAttack Catch() =>
        new CatchAttack
        {
            Weight = 3,
            Within = 8,
            HealthBelow = .7f,
            Cooldown = 9,
            Shape = AttackShape.Fan(6.4f, 70),
            Grab = BorrikMoves.Catch,
            Lands = BorrikClips.CatchGrabs,
            Throw = BorrikMoves.Throw,
            LetsGo = BorrikClips.ThrowLetsGo,
            Grip = Usher.Find(BorrikFigure.Grip)!.Transform,
            Warning = 1.25f,
            Damage = 1.6f,
            OnWarning = { Growl },
            Crash = .4f,
            OnCaught = { () => Voice.Say("talk_borrik_caught") },
            OnLanded = { Stamp, static () => CameraRig.Main?.Shake(3, .3f) },
        };

    /// <summary>His voice blows everybody who stands at the counter out of line.</summary>
    private SpecialAttack Bellow() =>
        new VolleyAttack
        {
            Weight = 3,
            HealthBelow = .4f,
            Movement = BorrikMoves.Bellow,
            Lands = BorrikClips.BellowCalls,
            Shots = BorrikShots.Tickets,
            Count = 7,
            Angle = 200,
            Length = 16,
            SecondsBetween = .03f,
            Warning = 1.2f,
            Damage = 1.3f,
            OnWarning = { () => Voice.Say("talk_borrik_next") },
            OnStrike = { Roar, () => Show(BorrikEffects.VoicePool) },
        };

    /// <summary>He calls clerks who have a number.</summary>
    private SpecialAttack Call()
    {
        var queue = new EnemyTemplateHolder
        {
            Templates =
            [
                StaffNumbers.MakeHelper("queue_nib", Nibs.Pool, floor: 5, health: .4f, damage: .6f),
                // Strikes more often.
                StaffNumbers.MakeHelper("queue_clipper", Clippers.Pool, floor: 5, health: .4f, damage: .45f),
            ],
        };
        Usher.Add(queue);
        return new SummonAttack
        {
            HealthBelow = .6f,
            Cooldown = 26,
            Movement = BorrikMoves.Call,
            Lands = BorrikClips.CallClangs,
            Minion = queue.Choose,
            OnStrike = { Clang, Spark },
        };
    }

    /// <summary>Sparks over his head, where the posts meet.</summary>
    private void Spark() => Pools.Get(BorrikEffects.ClangPool, at: Usher.Transform.Position + new Vector3(0, 6.4f, 0));

    private void Show(PoolData effect) => Pools.Get(effect, at: Usher.Transform.Position);
}
