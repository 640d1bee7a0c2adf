/*
 * Builds a slow melee fighter of glass and the splinters that burst from him when he dies. OnFloor
 * joins Pool to the floor's health and damage numbers, and Pool holds the method that builds his
 * body. On death his listener takes splinters from their own pool, and these name the same pool
 * for their return after a delay of 4.
 */
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;

namespace Torvik.Content.Enemies;

/// <summary>A skeleton in a glass. He swings wide and slowly, and needs long to get up his arm again.</summary>
[Content]
public static class Paperweights
{
    private static readonly AnimatorController Moves = StaffMoves.Fighter(
        PaperweightClips.Idle,
        PaperweightClips.Walk,
        PaperweightClips.Hurt,
        PaperweightClips.Collapse.On(PaperweightClips.CollapseLands, nameof(EnemyHurtFeel.Land)),
        StaffMoves.Swing(PaperweightClips.Swing, PaperweightClips.SwingHits)
    );

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Weight,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.Shatter,
            Size = 1.2f,
            IsHandy = false,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Paperweight);

    /// <summary>
    /// The method is handed over, not called, so FlyingSplinters can read this property in turn.
    /// </summary>
    public static PoolData Splinters => Assets.Asset<PoolData>(pool => pool.Reference = FlyingSplinters);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("paperweight", Pool, floor, health: 1.5f, damage: 1);

    /// <summary>
    /// The front of the fist lies at 1.1 + 1.7 = 2.8, which is also AttackRange; change them
    /// together. The glass is made before the listener, whose lambda reads its position only at the
    /// moment of death.
    /// </summary>
    public static GameObject Paperweight() =>
        new("Paperweight")
        {
            new StaffBody
            {
                // The prefix is needed, since the bare name Paperweight means the method here.
                Character = Enemies.Paperweight.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.1f,
                Speed = 4.6f,
                AttackRange = 2.8f,
                Stride = 3.2f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.1f), radius: 1.7f).Out(out HitTrigger swing),
            new EnemyMeleeAttackState
            {
                TriggerOne = swing,
                KnockBack = 9,
                SecondsBetweenBlows = 1.7f,
            },
            new GameObject("Glass", at: new(0, 1.5f, 0)).As(out var glass),
            new HealthListener { OnDead = { () => Pools.Get(Splinters, at: glass.Transform.Position) } },
        };

    /// <summary>The splinters of his glass.</summary>
    public static GameObject FlyingSplinters() =>
        new("Flying splinters")
        {
            new ReturnToPool { Data = Splinters, Delay = 4 },
            StaffEffects.BrokenGlass(),
        };
}
