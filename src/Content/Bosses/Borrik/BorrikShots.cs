/*
 * Builds two kinds of pooled shots: each pool property names the method that builds its objects,
 * and that method writes the same pool into EnemyShot.Pool.
 */
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>What the Grand Usher sends: cuts that fly on, and the tickets of players who stood too near.</summary>
[Content]
public static class BorrikShots
{
    /// <summary>
    /// The method is passed, not called: Cut reads Cuts itself, so a call here would lead back to
    /// this property.
    /// </summary>
    public static PoolData Cuts => Assets.Asset<PoolData>(pool => pool.Reference = Cut);
    public static PoolData Tickets => Assets.Asset<PoolData>(pool => pool.Reference = Ticket);

    public static GameObject Cut() =>
        BossParts
            .Shot("Hot cut", BorrikEffects.Cut().As(out var body), radius: 1.3f)
            .With(
                new EnemyShot
                {
                    Pool = Cuts,
                    Body = body,
                    Speed = 19,
                    Height = 0,
                    Lifetime = 1.3f,
                }
            );

    /// <summary>
    /// Speed times Lifetime gives a reach of 14 × 1.6 = 22.4, a little less than a cut's 19 × 1.3 =
    /// 24.7.
    /// </summary>
    public static GameObject Ticket() =>
        BossParts
            .Shot("Ticket", QueueNumbers.Ticket, Color.White, Color.Hex(0xFFC870), out var body)
            .With(
                new EnemyShot
                {
                    Pool = Tickets,
                    Body = body,
                    Speed = 14,
                    Lifetime = 1.6f,
                }
            );
}
