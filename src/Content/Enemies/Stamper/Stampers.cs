/*
 * Puts the stamper together as an enemy: his template, his pools, his body with its two attacks,
 * and the print he leaves. OnFloor names Pool, which refers to the factory Stamper; that object
 * carries a melee blow and a Special with a longer warning. When the special strikes, it plays the
 * sound, takes a StampPrint out of Prints and may shake the camera. The print goes back to the
 * same pool by itself after its delay.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>A barrel with a fist of rubber. Circles on the floor are appointments: miss them.</summary>
[Content]
public static class Stampers
{
    /// <summary>
    /// The circle is centred ArmLength ahead of him, so it reaches 5.4 in front (2 + 3.4) and 1.4
    /// behind his feet. StartDistance, 5, lies within that reach.
    /// </summary>
    private const float SmashRadius = 3.4f;

    /// <summary>World units from his feet to the place where the rubber comes down.</summary>
    private const float ArmLength = 2;

    /// <summary>
    /// Breathe and Smash have to be among the specials here, because the BlowAttack in Stamper asks
    /// for them by clip name.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            StamperClips.Idle,
            StamperClips.Walk,
            StamperClips.Hurt,
            StamperClips.Topple.On(StamperClips.ToppleLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Shot(StamperClips.Thump, StamperClips.ThumpHits)
        )
        .WithSpecials(StamperClips.Breathe, StamperClips.Smash);

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.Growl,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.BigGrowl,
            Talk = GameSounds.ClerkMutters,
            Size = 1.7f,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Stamper);
    /// <summary>
    /// Takes the method itself and does not call it. StampPrint reads Prints while it builds, so a
    /// call here would go round in a circle.
    /// </summary>
    public static PoolData Prints => Assets.Asset<PoolData>(pool => pool.Reference = StampPrint);

    /// <summary>
    /// Pool, health and damage are the same for every floor; differences between floors are left to
    /// StaffNumbers.Make.
    /// </summary>
    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("stamper", Pool, floor, health: 2.5f, damage: 1.3f);

    /// <summary>
    /// Parts that others need come first: the fist hands out stamp for the melee state, and circle
    /// and boom are set before the Special uses them. The fist reaches 3.1 ahead (1.9 + 1.2), a
    /// little beyond AttackRange. The empty Circle object marks the centre of the smash, so the
    /// print appears where the blow lands even after he has turned or walked. The camera shakes
    /// only while his renderer is seen.
    /// </summary>
    public static GameObject Stamper() =>
        new("Stamper")
        {
            new StaffBody
            {
                // Enemies. is needed because Stamper alone means the method in this class.
                Character = Enemies.Stamper.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.7f,
                Girth = 1,
                Speed = 4,
                AttackRange = 2.9f,
                Stride = 3.4f,
                Weight = 3,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.9f), radius: 1.2f).Out(out HitTrigger stamp),
            new EnemyMeleeAttackState
            {
                TriggerOne = stamp,
                AimSeconds = .25f,
                KnockBack = 10,
            },
            new GameObject("Circle", at: new(0, 0, ArmLength)).As(out var circle),
            GameSounds.Stamp.ToObject(out var boom, pitchDeviation: .06f, reach: 40),
            new Special
            {
                StartDelay = 5.5f,
                StartDistance = 5,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Circle(SmashRadius, ahead: ArmLength),
                    Threat = StamperClips.Breathe.Name,
                    Movement = StamperClips.Smash.Name,
                    Lands = StamperClips.SmashHits,
                    Warning = 1.4f,
                    Damage = 2.5f,
                    KnockBack = 14,
                    Rest = StamperClips.SmashLifts,
                    OnStrike =
                    {
                        boom.PlaySound,
                        () => Pools.Get(Prints, at: circle.Transform.Position),
                        () =>
                        {
                            // In a match, many stampers strike far away.
                            if (circle.GetInParents<SkinnedRenderer>() is { IsSeen: true })
                                CameraRig.Main?.Shake(2.6f, .4f);
                        },
                    },
                },
            },
        };

    /// <summary>The print that says "approved".</summary>
    public static GameObject StampPrint() =>
        new("Stamp's print", size: new Vector3(1.6f))
        {
            new ReturnToPool { Data = Prints, Delay = 3 },
            new MeshRenderer { Model = Enemies.Stamper.Print, CastsShadow = false },
            new GameObject("Dust")
            {
                new ParticleSystem
                {
                    // One burst of 26 stays below MaxCount, and the longest particle life, .9, is
                    // over well before the print returns to its pool after 3.
                    Bursts = [new(0, 26)],
                    Duration = .1f,
                    Shape = new Ring(1.4f),
                    Speed = (3, 7),
                    Drag = 4.5f,
                    Gravity = -.8f,
                    Lifetime = (.45f, .9f),
                    Size = (.4f, .85f),
                    Color = Color.Hex(0xBC9C84).WithAlpha(.45f),
                    SizeOverLife = static age => .55f + age,
                    MaxCount = 40,
                },
            },
        };
}
