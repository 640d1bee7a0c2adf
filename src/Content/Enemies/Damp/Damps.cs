using Oskel;
using Torvik.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;

namespace Torvik.Content.Enemies;

/// <summary>
/// A puddle with a tie. He leaps farther than one thinks, but straight ahead only. Whoever turns to somebody else meanwhile
/// finds him well again.
/// </summary>
[Content]
public static class Damps
{
    private const int Drains = 3;

    private static readonly AnimatorController Moves = StaffMoves.Fighter(
        DampClips.Idle,
        DampClips.Hop,
        DampClips.Hurt,
        DampClips.Melt,
        StaffMoves.Swing(DampClips.Slap, DampClips.SlapHits)
    );

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Puddle,
            Blow = GameSounds.Splash,
            Cry = GameSounds.Splash,
            LastCry = GameSounds.Burp,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Damp);

    /// <summary>For the Drains and whoever calls others there.</summary>
    public static PoolData SoapyPool => Assets.Asset<PoolData>(pool => pool.Reference = SoapyDamp);

    public static EnemyTemplate OnFloor(int floor)
    {
        var (name, pool) = floor == Drains ? ("soapy_damp", SoapyPool) : ("damp", Pool);
        return StaffNumbers.Make(name, pool, floor, health: 1.5f, damage: .7f);
    }

    public static GameObject Damp() => Make("Damp", Enemies.Damp.Body);

    public static GameObject SoapyDamp() => Make("Soapy Damp", Enemies.Damp.SoapyBody);

    private static GameObject Make(string name, Character body) =>
        new(name)
        {
            new StaffBody
            {
                Character = body,
                Moves = Moves,
                Voice = Voice,
                Kinds = [StaffKinds.Damps],
                Height = 1.3f,
                Girth = .8f,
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
                CycleDuration = new FloatRemoteValue("damp_regeneration_cycle", 2.5f),
                RegeneratePercentPerCycle = new FloatRemoteValue("damp_regeneration_percent", .2f),
                OnRegenerated = { drops.Play, gulp.PlaySound },
            },
        };
}
