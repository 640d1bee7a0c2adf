/*
 * Binds the stamper's clips to an animator controller and marks the moments in them at which the
 * game has to act, such as a hit or the landing of his fall.
 */
using Torvik.Content.Clips;
using Torvik.Enemies;

namespace Torvik.Content.Enemies;

/// <summary>Slow, and whoever stands under his stamp knows it well before.</summary>
public static class StamperMoves
{
    /// <summary>From the first sign until the stamp comes down.</summary>
    public const float ThreatSeconds = 1.15f;

    /// <summary>
    /// The smash is two clips: Breathe fills the warning and already reports the start of the
    /// attack, while Smash reports the hit. Events go by method name, and nameof keeps those names
    /// right when a listener is renamed.
    /// </summary>
    public static readonly AnimatorController Controller = StaffMoves
        .Fighter(
            StamperClips.Idle,
            StamperClips.Walk,
            StamperClips.Hurt,
            StamperClips.Topple.On(StamperClips.ToppleLands, nameof(EnemyHurtFeel.Land)),
            (
                0,
                StamperClips
                    .Thump.On(.04f, nameof(CombatAnimationListener.NormalAttackAnimStarted))
                    .On(StamperClips.ThumpHits, nameof(CombatAnimationListener.Hit))
            )
        )
        .WithSmash(
            StamperClips.Breathe.On(.04f, nameof(CombatAnimationListener.NormalAttackAnimStarted)),
            ThreatSeconds,
            StamperClips.Smash.On(StamperClips.SmashHits, nameof(CombatAnimationListener.Hit))
        );
}
