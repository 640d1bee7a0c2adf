/*
 * Puts the team leader together as an enemy, from the clips and models of his own classes. Moves
 * holds his animations, TeamLeaderBody the object with a melee blow and a summoning special, and
 * OnFloor the template that uses them through Pool. The special plays Call by its name and sends
 * out its helpers at CallSends.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>A whistle and a flag. Alone he is nobody, so he never is: beat him first, and the others go home.</summary>
[Content]
public static class TeamLeaders
{
    /// <summary>
    /// Surrender takes the place of a fall, so he ends on his knees. Call has to be listed here
    /// because the special asks for it by name.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            TeamLeaderClips.Stand,
            TeamLeaderClips.March,
            TeamLeaderClips.Hurt,
            TeamLeaderClips.Surrender,
            StaffMoves.Swing(TeamLeaderClips.Prod, TeamLeaderClips.ProdHits)
        )
        .WithSpecials(TeamLeaderClips.Call);

    /// <summary>
    /// Makes a new voice each time it is read, so don't expect two reads to give the same object.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Whistle,
            Blow = GameSounds.Swing,
            Cry = GameSounds.NibSqueaks,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
            Size = 1.1f,
            IsArmed = true,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = TeamLeaderBody);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("team_leader", Pool, floor, health: 2, damage: 1);

    /// <summary>
    /// The blow's trigger lies 1.4 ahead with a radius of .9, so it covers from .5 to 2.3 in front
    /// of him. It must be made before the attack state, which receives it through the out variable.
    /// </summary>
    public static GameObject TeamLeaderBody() =>
        new("Team leader")
        {
            new StaffBody
            {
                // Character is the body without the flag; Look adds the model that has the flag
                // joined to it.
                Character = TeamLeader.Body,
                Look = TeamLeader.Armed,
                Moves = Moves,
                Voice = Voice,
                Height = 2.2f,
                Speed = 5,
                Stride = 3,
                Weight = 1.4f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.4f), radius: .9f).Out(out HitTrigger flag),
            new EnemyMeleeAttackState { TriggerOne = flag, SecondsBetweenBlows = 1.8f },
            StaffSounds.Whistle.ToObject(out var whistle, reach: 40),
            new Special
            {
                StartDelay = 1.5f,
                Attack = new SummonAttack
                {
                    Movement = TeamLeaderClips.Call.Name,
                    Lands = TeamLeaderClips.CallSends,
                    Minion = static leader => leader.Scaled(Nibs.Pool, health: .12f, damage: .7f),
                    Count = 2,
                    Most = 2,
                    Distance = 4,
                    Warning = 1.1f,
                    Cooldown = 16,
                    OnWarning = { whistle.PlaySound },
                },
            },
        };
}
