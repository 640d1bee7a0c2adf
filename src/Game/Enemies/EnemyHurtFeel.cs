using Oskel;
using Torvik.Combat;

namespace Torvik.Enemies;

/// <summary>
/// Makes the player feel hits on an enemy. The enemy flashes, hangs on the weapon for a moment, winces and squeaks;
/// when it is beaten, it comes down with a thud. Only a critical hit breaks off a normal attack that has begun. No hit
/// breaks off a special one.
/// </summary>
public sealed class EnemyHurtFeel : Component
{
    private const float FlashSeconds = .08f;

    /// <summary>How white the flash is. All white, the enemy would lose its face.</summary>
    private const float FlashStrength = .3f;

    /// <summary>The same for bosses. They fill the picture, and with more they would look like ghosts.</summary>
    private const float FlashOfBosses = .1f;
    private const float StopSeconds = .07f;
    private const float LongStopSeconds = .14f;
    private const float StoppedSpeed = .04f;

    private Enemy _enemy = null!;
    private SkinnedRenderer _body = null!;
    private CharacterRagdoll? _ragdoll;
    private float _flash;
    private float _stop;

    public OskelSoundSourceCompatibilityWrapper? Cry { get; init; }
    public OskelSoundSourceCompatibilityWrapper? LastCry { get; init; }

    public OskelSoundSourceCompatibilityWrapper? Thud { get; init; }

    /// <summary>The dust where its body comes down.</summary>
    public ParticleSystem? Dust { get; init; }

    /// <summary>Things that it drops when it is beaten.</summary>
    public ParticleSystem? Belongings { get; init; }

    /// <summary>Stars round its head once it is beaten.</summary>
    public ParticleSystem? Stars { get; init; }

    /// <summary>True if a hit only makes it flash, and it goes on with what it does. That is so for bosses.</summary>
    public bool IsUnmoved { get; init; }

    /// <summary>How strongly the picture shakes when it comes down.</summary>
    public float FallShake { get; set; } = .5f;

    /// <summary>Called by the clip in which it is beaten, when the body lands.</summary>
    public void Land()
    {
        // A body that flies comes down when the flight ends, not when the clip says so.
        if (_ragdoll is not { IsOn: true })
            ComeDown();
    }

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _body = GetInChildren<SkinnedRenderer>()!;
        _ragdoll = Get<CharacterRagdoll>();
        _ragdoll?.Landed += ComeDown;
    }

    protected override void OnDestroy() => _ragdoll?.Landed -= ComeDown;

    protected override void OnEnable() => Need<LegacyHealth>().HitEvent += OnHit;

    protected override void OnDisable()
    {
        Need<LegacyHealth>().HitEvent -= OnHit;
        _body.Flash = _flash = _stop = 0;
    }

    protected override void OnFrame()
    {
        if (_flash > 0 && (_flash -= Time.Delta) <= 0)
            _body.Flash = 0;
        if (_stop > 0 && (_stop -= Time.Delta) <= 0)
            _enemy.Animator.Speed = 1;
    }

    private void ComeDown()
    {
        Dust?.Play();
        if (_enemy.CurrentState == Enemy.State.Dead)
        {
            Thud?.PlaySound();
            Stars?.Play();
        }
        // In a match many enemies fall far away.
        if (_body.IsSeen)
            CameraRig.Main?.Shake(FallShake, .18f);
    }

    private void OnHit(HitResult result)
    {
        if (result.DamageDealt <= 0)
            return;

        _enemy.Health.WorldBar.Toggle(!result.WasKilled);
        _body.Flash = IsUnmoved ? FlashOfBosses : FlashStrength;
        _flash = FlashSeconds;
        if (IsUnmoved)
            return;

        _stop = result.WasCritical || result.WasKilled ? LongStopSeconds : StopSeconds;
        _enemy.Animator.Speed = StoppedSpeed;
        _enemy.Agent.Velocity = default;
        if (result.WasKilled)
        {
            LastCry?.PlaySound();
            Belongings?.Play();
            return;
        }
        Cry?.PlaySound();
        // Where another game decides, only the animator knows that it does something special, or is about to strike.
        var isSpecial = _enemy.LockState || _enemy.Animator.Is(EnemyParameters.Special);
        var isStriking =
            _enemy.IsPlayingAttackAnimation || !_enemy.IsDecidedHere && _enemy.Animator.Is(EnemyParameters.Attacking);
        if (!isSpecial && (result.WasCritical || !isStriking))
            _enemy.Animator.Fire(EnemyParameters.Hurt);
    }
}
