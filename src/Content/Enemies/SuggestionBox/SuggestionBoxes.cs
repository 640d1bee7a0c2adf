/*
 * Builds the suggestion box enemy: its template for a floor, its body with two attacks, the cloud
 * it leaves, and the animator that picks between them. The animator tests whether the target is
 * close and enters a state named after one special. That state plays the breath, which calls Cast
 * with the same name, and the special with that Id then plays its own clip. The hot air attack
 * takes its clouds from Airs, whose objects HotAirCloud describes.
 */
using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// It stays where it is, but what it lets out follows players. Its temper is in its clips: they say what it does.
/// </summary>
[Content]
public static class SuggestionBoxes
{
    /// <summary>
    /// Serves as the special's Id, as the animator state's name and as the argument of Cast. The
    /// three must agree, or the breath ends without an attack.
    /// </summary>
    private const string HotAir = "hot_air";
    private const string Lid = "lid";

    private static readonly AnimatorController Moves = MakeMoves();

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Paper,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.CageRattles,
            LastCry = GameSounds.CageRattles,
            Size = 1.1f,
            IsHandy = false,
        };

    /// <summary>
    /// Hands over the method, not a finished box, so nothing is built on this line.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = SuggestionBox);
    public static PoolData Airs => Assets.Asset<PoolData>(pool => pool.Reference = HotAirCloud);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("suggestion_box", Pool, floor, health: 1.3f, damage: 1.1f);

    /// <summary>
    /// The lid's fan reaches 4.8 and CloseDistance is 4.6, which leaves .2 to spare for a target at
    /// the edge of close. The sounds stand before the specials because their out variables must be
    /// set before OnStrike can use them.
    /// </summary>
    public static GameObject SuggestionBox() =>
        new("Suggestion box")
        {
            new StaffBody
            {
                // Needs the namespace in front, since SuggestionBox alone would mean the method of
                // that name here.
                Character = Enemies.SuggestionBox.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2,
                Girth = .8f,
                Speed = 1,
                AttackRange = 4,
                Weight = 20,
            }.AddTo,
            new EnemyAttackManager { CloseDistance = 4.6f },
            GameSounds.Burp.ToObject(out var sigh, volume: .7f, reach: 30),
            GameSounds.CageRattles.ToObject(out var clack, reach: 30),
            new Special
            {
                Id = HotAir,
                Moment = AttackMoment.OnCast,
                Attack = new CloudAttack
                {
                    Movement = SuggestionBoxClips.Sigh.Name,
                    Lands = SuggestionBoxClips.SighPuffs,
                    Areas = Airs,
                    Radius = 2.4f,
                    IsUnderTarget = true,
                    Warning = 1.1f,
                    Rest = 1.6f,
                    OnStrike = { sigh.PlaySound },
                },
            },
            new Special
            {
                Id = Lid,
                Moment = AttackMoment.OnCast,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Fan(4.8f, 90),
                    Movement = SuggestionBoxClips.Butt.Name,
                    Lands = SuggestionBoxClips.ButtHits,
                    Warning = .9f,
                    KnockBack = 10,
                    Rest = .8f,
                    OnStrike = { clack.PlaySound },
                },
            },
        };

    /// <summary>
    /// Keep the radius equal to the 2.4 in the CloudAttack, so that the announced area and the
    /// harmful one agree.
    /// </summary>
    public static GameObject HotAirCloud() =>
        new("Hot air")
        {
            new GameObject("Look", size: new Vector3(.6f)) { StaffWeather.HotAir() },
            new AreaEffects
            {
                Pool = Airs,
                Radius = 2.4f,
                Lifetime = 5,
                SecondsBetween = .6f,
                Damage = .3f,
                Speed = 2.4f,
            },
        };

    private static AnimatorController MakeMoves()
    {
        // Simmer stands in for both resting and walking, so the box looks the same in either.
        var moves = StaffMoves
            .Fighter(
                SuggestionBoxClips.Simmer,
                SuggestionBoxClips.Simmer,
                SuggestionBoxClips.Hurt,
                SuggestionBoxClips.Topple.On(SuggestionBoxClips.ToppleLands, nameof(EnemyHurtFeel.Land))
            )
            .WithSpecials(SuggestionBoxClips.Sigh, SuggestionBoxClips.Butt);
        // This condition and its negation below exclude each other, so an attacking box has just
        // one way out of Stand.
        Answer(EnemyAttackManager.IsClose, Lid);
        Answer(!EnemyAttackManager.IsClose, HotAir);
        return moves;

        void Answer(AnimCondition whom, string special)
        {
            moves["Stand"].Add(When.End & EnemyParameters.Attacking & whom, special, .08f);
            // A player who goes on striking it never lets it come to the end of its simmering. So it answers his blows,
            // too.
            moves[StaffMoves.Hurt].Add(When.After(.3f) & EnemyParameters.Attacking & whom, special, .08f);
            // Cast comes at .34 of a .4 second clip, before the state can end and go back to
            // Stand.
            moves[special] = new(SuggestionBoxClips.Breathe.On(.34f, nameof(CombatAnimationListener.Cast), special))
            {
                { When.End, "Stand", .1f },
            };
        }
    }
}
