/*
 * Sets out Lord Tithe's fight: Mind hands BossMind his entrance, two due moves, a list of attacks
 * and the pacing between them. Each private builder returns a freshly configured attack, which
 * joins a movement from TitheMoves to the moment in TitheClips when it lands. The required members
 * must be set before Mind is called, because the builders read them at once and pass them on. Both
 * levies work with the same Purse, and the flight and the triplicate share one Form. Sounds and
 * effects come in as plain actions and are hung on the attacks' events.
 */
using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// What Lord Tithe does: from afar he collects, near him he scoops, and he never stays where the player finds him.
/// </summary>
internal sealed class TitheAttacks
{
    public required MothForm Form { get; init; }
    public required GameObject Shadow { get; init; }
    /// <summary>
    /// Serves twice: the levies receive it as their purse, and Open goes through it to reach the
    /// Enemy component and its arena.
    /// </summary>
    public required TaxPurse Purse { get; init; }
    public required BossVoice Voice { get; init; }
    public required Action Swing { get; init; }
    public required Action Wings { get; init; }
    public required Action Coins { get; init; }
    public required Action Paper { get; init; }

    /// <summary>
    /// Triplicate and Leave stand under due and carry no Weight; what starts them is their own
    /// conditions and cooldowns. Catch and Levy are each listed twice, so a harder late version is
    /// a separate attack with its own count.
    /// </summary>
    public TaskTree Mind(TimelinePlayer entrance) =>
        BossMind.Build(
            new()
            {
                Scene = entrance,
                CutsceneState = ScreenStates.Cutscene,
                GameplayState = ScreenStates.Gameplay,
            },
            due: [Triplicate(), Leave()],
            attacks:
            [
                Scoop(),
                Catch(times: 2).Early(),
                Catch(times: 3).Late(),
                Levy(count: 3).Early(),
                Levy(count: 5).Late(),
                Visit(),
            ],
            breath: new()
            {
                Distance = 3.8f,
                AtLeast = .9f,
                Leash = 12,
            }
        );

    /// <summary>
    /// Without an arena, or without doors in it, the call quietly does nothing and the levy goes
    /// on.
    /// </summary>
    private void Open(Vector3 door) => Purse.Need<Enemy>().Arena?.GetInChildren<BallroomDoors>()?.Bang(door);

    /// <summary>
    /// The heaviest single blow here, at 1.85, and with 3 the highest weight.
    /// </summary>
    private SpecialAttack Scoop() =>
        new BlowAttack
        {
            Weight = 3,
            Within = 7,
            Shape = AttackShape.Fan(6, 130),
            Movement = TitheMoves.Scoop,
            Lands = TitheClips.ScoopHits,
            Warning = .9f,
            Damage = 1.85f,
            KnockBack = 12,
            OnWarning = { Paper },
            OnStrike = { Swing },
        };

    /// <summary>
    /// He brings his net down on a player in front of him, and then on the place to which the player has run.
    /// </summary>
    private SpecialAttack Catch(int times) =>
        new BlowAttack
        {
            Weight = 2,
            Within = 7.5f,
            Shape = AttackShape.Circle(3.4f, ahead: 4),
            Movement = TitheMoves.Catch,
            Lands = TitheClips.CatchHits,
            Warning = 1.1f,
            Times = times,
            NextWarning = 1,
            Damage = 1.5f,
            KnockBack = 8,
            OnWarning = { Paper },
            OnStrike = { Swing },
        };

    /// <summary>
    /// The angle grows with the count, 18 for each collector: three get 54 and five get 90, so a
    /// larger levy is also a wider one.
    /// </summary>
    private SpecialAttack Levy(int count) =>
        new LevyAttack
        {
            Weight = 2,
            Purse = Purse,
            Movement = TitheMoves.Levy,
            Lands = TitheClips.LevyLetsGo,
            Shots = TitheShots.Collectors,
            Count = count,
            Angle = count * 18,
            Length = 24,
            Warning = 1,
            Damage = 1.6f,
            OnWarning = { Coins },
            OnStrike = { Wings },
            OnCounted = { Coins },
        };

    /// <summary>His collectors come in by the doors, which stand open first.</summary>
    private SpecialAttack Visit() =>
        new LevyAttack
        {
            HealthBelow = .6f,
            Cooldown = 10,
            Purse = Purse,
            Movement = TitheMoves.Levy,
            Lands = TitheClips.LevyLetsGo,
            Shots = TitheShots.Collectors,
            Count = 3,
            Places = Ballroom.Doorsteps,
            Length = 28,
            Warning = 1.2f,
            Rest = 1.4f,
            Damage = 1.35f,
            OnWarning = { Coins },
            OnPlaceChosen = { Open },
            OnStrike = { Wings },
            OnCounted = { Coins },
        };

    /// <summary>
    /// Wings is hung on both events, so it is called at the warning and again at the strike.
    /// </summary>
    private SpecialAttack Leave() =>
        new MothFlight
        {
            WhenCrowded = 5,
            Cooldown = 9,
            Form = Form,
            OnWarning = { Wings },
            OnStrike = { Wings },
        };

    /// <summary>
    /// Its threshold lies above that of Visit: at 65% health he may already split, but the doors
    /// stay shut until he is below 60%. The camera shake is skipped when there is no main camera.
    /// </summary>
    private SpecialAttack Triplicate() =>
        new TriplicateAttack
        {
            HealthBelow = .68f,
            Cooldown = 26,
            Damage = 1.35f,
            Form = Form,
            Shadow = Shadow,
            Voice = Voice,
            OnStrike = { Wings },
            OnFound = { Coins, static () => CameraRig.Main?.Shake(2, .4f) },
        };
}
