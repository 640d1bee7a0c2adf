/*
 * Puts together one heavy enemy from shared staff parts: its animator, its voice, a pooled body
 * and a template for a given floor. OnFloor asks for Pool, Pool refers to NumberOneBody, and
 * NumberOneBody lists the components of the enemy. A fist trigger serves the plain melee attack,
 * while two specials add a lane blow that strikes and then echoes, and a spin. The entries of the
 * body stand in a fixed order, because each out variable (post, crack, thud, bang, swing) must be
 * declared before the entry that uses it.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>First in the queue since 1604. The floor that he strikes cracks first and bursts after.</summary>
[Content]
public static class NumberOnes
{
    /// <summary>
    /// Built once and shared by each body, unlike Voice. Swing and Called are handed over together
    /// with the moment at which they land, taken from the same class as the clips. The specials
    /// below ask for Smash and Spin by clip name, so a clip that is swapped here must be swapped
    /// there too.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            NumberOneClips.Stand,
            NumberOneClips.Plod,
            NumberOneClips.Hurt,
            NumberOneClips.Called.On(NumberOneClips.CalledLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(NumberOneClips.Swing, NumberOneClips.SwingHits)
        )
        .WithSpecials(NumberOneClips.Smash, NumberOneClips.Spin);

    /// <summary>
    /// Each read makes a new StaffVoice, so a change to one that was read earlier doesn't reach the
    /// next body.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Counter,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.HitBody,
            LastCry = GameSounds.BigGrowl,
            Size = 2,
            IsArmed = true,
        };

    /// <summary>
    /// Passes NumberOneBody as a method, not its result, so this line doesn't itself build a body.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = NumberOneBody);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeElite("number_one", Pool, floor);

    public static GameObject NumberOneBody() =>
        new("Number One")
        {
            new StaffBody
            {
                // The reach must fit the fist below: its centre is 1.8 ahead with a radius of 1.5,
                // so it ends at 3.3, just inside the AttackRange of 3.4. The lambdas in the lane
                // blow read the position of crack when they run, so both bursts appear where it is
                // at that moment, not where it was when the body was made. Where there is no main
                // camera rig, the shake is skipped.
                Character = NumberOne.Body,
                Look = NumberOne.Armed,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_number_one",
                Height = 3.5f,
                Girth = 1.1f,
                Speed = 4.4f,
                AttackRange = 3.4f,
                Stride = 3.4f,
                Weight = 7,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1.2f, 1.8f), radius: 1.5f).Out(out HitTrigger post),
            new EnemyMeleeAttackState
            {
                TriggerOne = post,
                KnockBack = 10,
                RandomSequence = true,
            },
            new GameObject("Crack", at: new(0, .1f, 4)).As(out var crack),
            GameSounds.RamThud.ToObject(out var thud, reach: 40),
            GameSounds.Explosion.ToObject(out var bang, reach: 40),
            GameSounds.HeavySwing.ToObject(out var swing, reach: 36),
            new Special
            {
                StartDelay = 3,
                StartDistance = 8,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Lane(10, 4.6f),
                    Movement = NumberOneClips.Smash.Name,
                    Lands = NumberOneClips.SmashLands,
                    Warning = 1.2f,
                    Echo = .9f,
                    Damage = 1.3f,
                    KnockBack = 12,
                    Rest = .6f,
                    OnStrike =
                    {
                        thud.PlaySound,
                        () => Pools.Get(StaffBursts.FloorPool, at: crack.Transform.Position),
                        static () => CameraRig.Main?.Shake(2.4f, .4f),
                    },
                    OnEcho =
                    {
                        bang.PlaySound,
                        () => Pools.Get(StaffBursts.CoalPool, at: crack.Transform.Position),
                        static () => CameraRig.Main?.Shake(3, .5f),
                    },
                },
            },
            new Special
            {
                StartDelay = 4,
                StartDistance = 7,
                Attack = new SpinAttack
                {
                    Movement = NumberOneClips.Spin.Name,
                    Daze = StaffMoves.Daze,
                    Radius = 4,
                    KnockBack = 12,
                    OnStrike = { swing.PlaySound },
                },
            },
        };
}
