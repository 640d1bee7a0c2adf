/*
 * Turns a hit and its result into plain values that can travel between the games of a match, and
 * back again. The sender calls Of, and the receiver calls In or On to rebuild the full object.
 * References to objects can't travel, so a hit carries network ids instead, while a result leaves
 * its target out and packs its four yes-or-no answers into one number.
 */
namespace Torvik.Combat;

/// <summary>A <see cref="HitInfo"/> on its way to another game of a match.</summary>
public readonly record struct SharedHit(
    int Amount,
    float PercentAmount,
    bool IsCritical,
    bool IsLoadsTurboMode,
    int AggroAmount,
    uint Source,
    uint Thrower,
    float KnockBack,
    float Stun,
    float Mercy
)
{
    public static SharedHit Of(HitInfo info) =>
        new(
            info.Amount,
            info.PercentAmount,
            info.IsCritical,
            info.IsLoadsTurboMode,
            info.AggroAmount,
            IdOf(info.Source),
            IdOf(info.Thrower),
            info.KnockBack,
            info.Stun,
            info.Mercy
        );

    /// <summary>
    /// An id that this match can't find gives null, so a rebuilt hit may lack its source or
    /// thrower. Otherwise each is the object that holds the network id, which may be a parent of
    /// the one that was sent.
    /// </summary>
    public HitInfo In(NetworkRunner match) =>
        new()
        {
            Amount = Amount,
            PercentAmount = PercentAmount,
            IsCritical = IsCritical,
            IsLoadsTurboMode = IsLoadsTurboMode,
            AggroAmount = AggroAmount,
            Source = match.Find(Source)?.GameObject,
            Thrower = match.Find(Thrower)?.GameObject,
            KnockBack = KnockBack,
            Stun = Stun,
            Mercy = Mercy,
        };

    /// <summary>
    /// 0 stands for no object, or for one with no network object on it or above it.
    /// </summary>
    internal static uint IdOf(GameObject? one) => one.OrNull()?.GetInParents<NetworkObject>(inactive: true)?.Id ?? 0;
}

/// <summary>A <see cref="HitResult"/> that all players of a match see.</summary>
public readonly record struct SharedResult(int DamageWithoutReduction, int DamageDealt, SharedResult.Marks Seen)
{
    /// <summary>
    /// Each mark needs a bit of its own: blocked and killed make 1 + 4 = 5, and 5 &amp; 2 = 0 reads
    /// back as not critical.
    /// </summary>
    [Flags]
    public enum Marks
    {
        None = 0,
        Blocked = 1,
        Critical = 2,
        Killed = 4,
        Invincible = 8,
    }

    public static SharedResult Of(HitResult result) =>
        new(
            result.DamageWithoutReduction,
            result.DamageDealt,
            (result.WasBlocked ? Marks.Blocked : 0)
                | (result.WasCritical ? Marks.Critical : 0)
                | (result.WasKilled ? Marks.Killed : 0)
                | (result.WasInvincible ? Marks.Invincible : 0)
        );

    /// <summary>
    /// The caller must supply the target, since the shared values don't say who was hit.
    /// </summary>
    public HitResult On(GameObject target) =>
        new()
        {
            DamageWithoutReduction = DamageWithoutReduction,
            DamageDealt = DamageDealt,
            WasBlocked = (Seen & Marks.Blocked) != 0,
            WasCritical = (Seen & Marks.Critical) != 0,
            WasKilled = (Seen & Marks.Killed) != 0,
            WasInvincible = (Seen & Marks.Invincible) != 0,
            HitObject = target,
        };
}
