/*
 * Assembles the three damps that share one set of moves, one voice and one melee lunge, all put
 * together in Make. The templates choose a pool, the pool names a builder, and the builder calls
 * Make with a body. JamDamp then adds a flop with a warning to what Make returns. Each of them
 * also regenerates, with drops and a gulp to show it.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// A puddle with a tie. He leaps farther than players think, but straight ahead only. A player who turns to somebody
/// else meanwhile finds him well again.
/// </summary>
[Content]
public static class Damps
{
    /// <summary>
    /// The floor number on which OnFloor sends the soapy damp.
    /// </summary>
    private const int Drains = 3;

    /// <summary>
    /// Shared by all three, so Flop is there for each, but only JamDamp has a Special that plays
    /// it.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            DampClips.Idle,
            DampClips.Hop,
            DampClips.Hurt,
            DampClips.Melt,
            StaffMoves.Swing(DampClips.Slap, DampClips.SlapHits)
        )
        .WithSpecials(DampClips.Flop);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Puddle,
            Blow = GameSounds.Splash,
            Cry = GameSounds.Splash,
            LastCry = GameSounds.Burp,
            IsHandy = false,
        };

    /// <summary>
    /// Inside this class the plain name Damp means the builder method. The model class of the same
    /// name therefore has to be written Enemies.Damp below.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Damp);

    /// <summary>For the Drains, and for enemies who call others there.</summary>
    public static PoolData SoapyPool => Assets.Asset<PoolData>(pool => pool.Reference = SoapyDamp);

    /// <summary>The damps of the Root Cellar.</summary>
    public static PoolData JamPool => Assets.Asset<PoolData>(pool => pool.Reference = JamDamp);

    /// <summary>The first enemy whose blow the player has to step out of.</summary>
    public static EnemyTemplate AtTheJam(int floor) =>
        StaffNumbers.Make("jam_damp", JamPool, floor, health: 3, damage: .7f);

    public static EnemyTemplate OnFloor(int floor)
    {
        // Name and pool are picked as a pair so that they cannot drift apart: floor 3 gives
        // soapy_damp with SoapyPool, any other floor damp with Pool. Health and damage are the
        // same for both.
        var (name, pool) = floor == Drains ? ("soapy_damp", SoapyPool) : ("damp", Pool);
        return StaffNumbers.Make(name, pool, floor, health: 1.5f, damage: .7f);
    }

    public static GameObject Damp() => Make("Damp", Enemies.Damp.Body);

    public static GameObject SoapyDamp() => Make("Soapy Damp", Enemies.Damp.SoapyBody);

    /// <summary>He comes down flat where he stands, after a warning that nobody misses.</summary>
    public static GameObject JamDamp()
    {
        var damp = Make("Jam Damp", Enemies.Damp.JamBody, Enemies.Damp.JamSize);
        // A second set of particles, since the one in Make is a local there and belongs to the
        // regeneration.
        damp.Add(StaffParticles.Recovery().Out(out ParticleSystem splash));
        damp.Add(GameSounds.Splash.ToObject(out var smack, reach: 30));
        // Movement, Lands and the landing key all come from DampClips, so the blow falls as he
        // hits the ground. The circle lies .9 ahead of him with a size of 3.3, which reaches 4.2
        // in front, just past the StartDistance of 4.
        damp.Add(
            new Special
            {
                StartDelay = .3f,
                StartDistance = 4,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Circle(3.3f, ahead: .9f),
                    Movement = DampClips.Flop.Name,
                    Lands = DampClips.FlopLands,
                    Warning = 1.6f,
                    Damage = 4,
                    Cooldown = 8,
                    KnockBack = 13,
                    Rest = .5f,
                    OnStrike = { smack.PlaySound, splash.Play, static () => CameraRig.Main?.Shake(1.6f, .3f) },
                },
            }
        );
        return damp;
    }

    /// <summary>
    /// The size must match the scale already built into the body, because it changes only Height
    /// and Girth here: 1.4 gives 1.82 and 1.12. Fist, speed, range and stride are the same for each
    /// damp.
    /// </summary>
    private static GameObject Make(string name, Character body, float size = 1) =>
        new(name)
        {
            new StaffBody
            {
                // AttackRange is 3.6, but the fist reaches only .7 + 1 = 1.7 ahead, so the lunge
                // has to cover the remaining 1.9. A shorter range or a slower lunge changes how
                // far he can surprise a player.
                Character = body,
                Moves = Moves,
                Voice = Voice,
                Kinds = [StaffKinds.Damps],
                Height = 1.3f * size,
                Girth = .8f * size,
                Speed = 4.6f,
                AttackRange = 3.6f,
                Stride = 4,
            }.AddTo,
            StaffBody.Fist(at: new(0, .7f, .7f), radius: 1).Out(out HitTrigger belly),
            new EnemyMeleeAttackState
            {
                TriggerOne = belly,
                LungeSpeed = 13,
                HitTriggerActiveTime = .25f,
                SecondsBetweenBlows = 1.5f,
            },
            StaffParticles.Recovery().Out(out ParticleSystem drops),
            StaffSounds.Puddle.ToObject(out var gulp, reach: 20),
            new RemoteHealthRegenerator
            {
                CycleDuration = new FloatRemoteValue("damp_regeneration_cycle", 2.5f) { Least = 1 },
                RegeneratePercentPerCycle = new FloatRemoteValue("damp_regeneration_percent", .2f),
                OnRegenerated = { drops.Play, gulp.PlaySound },
            },
        };
}
