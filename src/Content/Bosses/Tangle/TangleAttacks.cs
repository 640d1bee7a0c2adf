/*
 * Builds the attacks that MissTangle hands to her BossMind. The methods set the numbers, the
 * movement and the moment it lands, and hook in the sounds and lines passed to them; the attack
 * types do the rest. Bind and Rush also add helper objects to her, so they belong to her
 * construction and should be called once for each boss. The landing times come from TangleClips,
 * where the same constants place the keys of the clips, so blow and picture move together.
 */
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>
/// What Miss Tangle does. All her attacks are thin: half a step aside is enough, if the player has free feet.
/// </summary>
internal static class TangleAttacks
{
    /// <summary>Minions of bosses have .4 of a nib's health, and a boss that of thirty.</summary>
    private const float AssistantHealth = .4f / 30;
    /// <summary>
    /// A factor on the boss's own damage: .45 of 43 is 19.35.
    /// </summary>
    private const float AssistantDamage = .45f;

    /// <summary>The distance at which the front pins strike the floor.</summary>
    private const float PinReach = 5;

    private static readonly Color Tape = Color.Hex(0xFF3A52);

    /// <summary>
    /// Three blows in a row within a narrow fan. The place of the prick effect is worked out inside
    /// the callback, so it follows where she stands and faces at that strike, not where she was
    /// when the attack was built.
    /// </summary>
    public static SpecialAttack Stab(GameObject tangle, Action prick) =>
        new BlowAttack
        {
            Weight = 3,
            Within = 7.5f,
            Shape = AttackShape.Fan(6.4f, 46),
            Movement = TangleMoves.Stab,
            Lands = TangleClips.StabHits,
            Warning = .85f,
            Times = 3,
            NextWarning = .72f,
            Damage = 1.65f,
            KnockBack = 4,
            Rest = .8f,
            OnStrike =
            {
                prick,
                static () => CameraRig.Main?.Shake(1.2f, .2f),
                () =>
                    Pools.Get(
                        TangleEffects.PrickPool,
                        at: tangle.Transform.Position + tangle.Transform.Forward * PinReach
                    ),
            },
        };

    /// <summary>
    /// Much wider than the stab, 170 degrees against 46, but a little shorter, 6 against 6.4, and
    /// with far more knock back.
    /// </summary>
    public static SpecialAttack Sweep(Action swing) =>
        new BlowAttack
        {
            Weight = 2,
            Within = 7,
            Shape = AttackShape.Fan(6, 170),
            Movement = TangleMoves.Sweep,
            Lands = TangleClips.SweepHits,
            Warning = 1,
            Damage = 1.65f,
            KnockBack = 15,
            OnStrike = { swing },
        };

    /// <summary>
    /// Seven shots .05 seconds apart take .3 seconds from first to last. Counted from the release
    /// at .50 that ends at .80, within the 1.05 seconds of the fling clip.
    /// </summary>
    public static SpecialAttack Needles(Action fling) =>
        new VolleyAttack
        {
            Weight = 1,
            Movement = TangleMoves.Fling,
            Lands = TangleClips.FlingLetsGo,
            Shots = TangleShots.Needles,
            Count = 7,
            Angle = 110,
            Length = 15,
            Width = 2,
            SecondsBetween = .05f,
            OnStrike = { fling },
        };

    /// <summary>
    /// Shares its movement and release time with Needles and Ink, so a change to the fling clip
    /// touches all three.
    /// </summary>
    public static SpecialAttack Snares(Action fling) =>
        new LobAttack
        {
            Weight = 2,
            Movement = TangleMoves.Fling,
            Lands = TangleClips.FlingLetsGo,
            Shots = TangleShots.Spools,
            Count = 3,
            Ring = 3.4f,
            Damage = .5f,
            OnStrike = { fling },
        };

    /// <summary>
    /// Opens below .75 of her health, which is 9450 of 12600.
    /// </summary>
    public static SpecialAttack Ink(Action fling) =>
        new LobAttack
        {
            Weight = 2,
            HealthBelow = .75f,
            Movement = TangleMoves.Fling,
            Lands = TangleClips.FlingLetsGo,
            Shots = TangleShots.Inkpots,
            Count = 5,
            Ring = 4.6f,
            Scatter = 2,
            OnStrike = { fling },
        };

    public static SpecialAttack Bind(GameObject tangle, Action fling, Action bound)
    {
        // The line is added disabled and handed to the attack, which owns its use from then on. It
        // is a different object from the RedThread that Delegate and Dark share.
        tangle.Add(
            new Line
            {
                InWorld = true,
                Width = .07f,
                Color = Tape,
                Added = .4f,
                Enabled = false,
            }.As(out var thread)
        );
        return new BindAttack
        {
            Weight = 2,
            Thread = thread,
            Damage = .6f,
            OnStrike = { fling },
            OnBound = { bound },
        };
    }

    public static SpecialAttack Rush(GameObject tangle, Action scuttle)
    {
        // The trigger sits ahead of her body and its mask holds only the player's body layer, so
        // her own minions do not count as hit. The attack gets this trigger as its Body.
        tangle.Add(
            new GameObject("Pins", at: new(0, 1.5f, .6f), layer: WorldLayers.Detectors)
            {
                new SphereCollider { Radius = 1.3f, IsTrigger = true },
                new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) }.As(out var pins),
            }
        );
        tangle.Add(StaffParticles.Stars(size: 2).Out(out ParticleSystem stars));
        return new RushAttack
        {
            Weight = 2,
            HealthBelow = .6f,
            Movement = TangleMoves.Rush,
            Daze = TangleMoves.Hurt,
            Stars = stars,
            Body = pins,
            Times = 2,
            Damage = 1.65f,
            KnockBack = 14,
            OnStrike = { scuttle },
        };
    }

    /// <summary>
    /// Has no weight, as it stands among the due attacks: it waits for health below .85, or 10710,
    /// and then for its cooldown of 32.
    /// </summary>
    public static SpecialAttack Assistants(Action clap) =>
        new SummonAttack
        {
            HealthBelow = .85f,
            Cooldown = 32,
            Movement = TangleMoves.Call,
            Lands = TangleClips.CallRings,
            Minion = Assistant,
            Count = 4,
            Most = 5,
            OnStrike = { clap },
        };

    /// <summary>The answer to players who stay at her feet.</summary>
    public static SpecialAttack Delegate(RedThread thread, Action say, Action land) =>
        new DelegateAttack
        {
            WhenCrowded = 5,
            Cooldown = 30,
            Thread = thread,
            Minion = Assistant,
            Ink = TangleShots.Puddles,
            Damage = 1.65f,
            KnockBack = 14,
            OnClimbed = { say },
            OnLanded = { land, static () => CameraRig.Main?.Shake(3, .5f) },
        };

    /// <param name="healthBelow">The part of her health at which all lamps go out; once.</param>
    public static SpecialAttack Dark(RedThread thread, float healthBelow, int times, Action dark, Action land) =>
        new DarkAttack
        {
            HealthBelow = healthBelow,
            Cooldown = float.PositiveInfinity,
            Thread = thread,
            Times = times,
            Damage = 2,
            KnockBack = 16,
            OnDark = { dark },
            OnLanded = { land, static () => CameraRig.Main?.Shake(3, .5f) },
        };

    /// <summary>
    /// Receives the boss's template, so a change to her numbers carries over to her assistants.
    /// With 12600 health, .4 / 30 gives them 168.
    /// </summary>
    private static EnemyTemplate Assistant(EnemyTemplate tangle) =>
        tangle.Scaled(Shredders.Pool, AssistantHealth, AssistantDamage);
}
