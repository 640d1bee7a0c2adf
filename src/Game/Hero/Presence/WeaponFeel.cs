using Oskel;
using Torvik.Combat;
using Torvik.Hero.Attacks;

namespace Torvik.Hero.Presence;

/// <summary>How the blows of the weapon on its object look, sound and weigh in the player's hand.</summary>
public sealed class WeaponFeel : Component
{
    private const float ContactHeight = 1.2f;

    /// <summary>World units from a target's middle to where it is hit.</summary>
    private const float TargetFront = .6f;
    private const float CriticalFactor = 2;

    /// <summary>The offset from where shots start to the mouth of the barrel, while the weapon is levelled.</summary>
    private static readonly Vector3 Mouth = new(0, -.85f, 1.45f);

    private PlayerCombat? _combat;
    private PlayerBlowFeel? _blows;
    private PlayerAnimator? _animator;

    /// <summary>The sound when the weapon comes down or fires.</summary>
    public required OskelSoundSourceCompatibilityWrapper Whoosh { get; init; }

    /// <summary>The sound of each blow that lands. Null for weapons that shoot.</summary>
    public OskelSoundSourceCompatibilityWrapper? Impact { get; init; }

    /// <summary>The effect where a blow lands, facing the player. Its object goes back to its pool by itself.</summary>
    public PoolData? ImpactPool { get; set; }

    /// <summary>The effect at the mouth of a weapon that shoots. Its object goes back to its pool by itself.</summary>
    public PoolData? MuzzlePool { get; set; }

    /// <summary>The colour of the band that the weapon draws through the air.</summary>
    public Color TrailColor { get; set; } = Color.Clear;

    /// <summary>Seconds for which a blow that hits holds the figure still.</summary>
    public float Bite { get; set; } = .05f;

    /// <summary>How much the picture shakes; 1 is a footstep of something big.</summary>
    public float Weight { get; set; } = .8f;

    /// <inheritdoc cref="PlayerCombat.Daze"/>
    public float Daze { get; set; }

    /// <summary>Called when the weapon comes down or fires.</summary>
    public void Swing()
    {
        Whoosh.PlaySound();
        if (MuzzlePool != null && _combat?.ProjectileSpawnPoint is { } breech)
            Pools.Get(
                MuzzlePool,
                at: breech.Position + Vector3.Transform(Mouth, _combat.Transform.Rotation),
                turn: _combat.Transform.Rotation
            );
    }

    // The weapon's object is active only while it is in the hand.
    protected override void OnEnable()
    {
        _combat = GetInParents<PlayerCombat>(inactive: true);
        _blows = GetInParents<PlayerBlowFeel>(inactive: true);
        _animator = GetInParents<PlayerAnimator>(inactive: true);
        _blows?.Weapon = this;
        if (_combat is null)
            return;
        _combat.HitCameraShakeIntensity = Weight;
        _combat.Daze = Daze;
        _combat.HitTrigger.HitCompleted += OnHitCompleted;
    }

    protected override void OnDisable()
    {
        if (_combat is not null)
            _combat.HitTrigger.HitCompleted -= OnHitCompleted;
        if (_blows?.Weapon == this)
            _blows.Weapon = null;
    }

    private void OnHitCompleted(HitResult result)
    {
        Impact.OrNull()?.PlaySound();
        _animator?.Hold(result.WasCritical ? Bite * CriticalFactor : Bite);
        if (result.WasCritical && !this.IsOfFellow)
            CameraRig.Main?.Shake(Weight * CriticalFactor, .3f);
        if (ImpactPool != null && result.HitObject is { } target)
            ShowImpact(target.Transform.Position);
    }

    private void ShowImpact(Vector3 target)
    {
        var back = (_combat!.Transform.Position - target).Flat().Normalized();
        var at = target + back * TargetFront + new Vector3(0, ContactHeight, 0);
        Pools.Get(ImpactPool!, at: at, turn: back == default ? Quaternion.Identity : Angles.Look(back));
    }
}
