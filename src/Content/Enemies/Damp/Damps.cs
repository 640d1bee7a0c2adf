using Oskel;
using Torvik.Combat;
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
            Threat = GameSounds.Drip,
            Blow = GameSounds.Splash,
            Cry = GameSounds.Splash,
            LastCry = GameSounds.Burp,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Damp);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.Make("damp", Pool, floor, health: 1.5f, damage: .7f);

    public static GameObject Damp() =>
        new("Damp")
        {
            new StaffBody
            {
                Character = Enemies.Damp.Body,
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
            GameSounds.Drip.ToObject(out var gulp, reach: 20),
            new RemoteHealthRegenerator
            {
                CycleDuration = new FloatRemoteValue("damp_regeneration_cycle", 2.5f),
                RegeneratePercentPerCycle = new FloatRemoteValue("damp_regeneration_percent", .2f),
                OnRegenerated = { drops.Play, gulp.PlaySound },
            },
        };
}
