using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>Sends his moths for a tenth of everything. He counts what they bring, and feels better for it.</summary>
public sealed class LevyAttack : VolleyAttack
{
    private const float SecondsToReturn = .9f;

    public required TaxPurse Purse { get; init; }

    /// <summary>The health that each coin gives him, as a part of his full health.</summary>
    public float Healing { get; init; } = .015f;

    /// <summary>Raised when he has counted his coins and feels better.</summary>
    public Signal OnCounted { get; } = [];

    protected override IEnumerator<Wait> Perform()
    {
        yield return Wait.For(base.Perform());
        yield return Wait.Seconds(SecondsToReturn);
        if (Purse.Coins == 0)
            yield break;

        Self.Animator.Play(TitheMoves.Counts, fade: .12f);
        yield return Wait.Seconds(TitheClips.CountsHeals);
        Self.Health.Add((int)(Self.Health.MaxValue * Healing * Purse.Empty()));
        Pools.Get(TitheEffects.ReceiptPool, at: Transform.Position);
        OnCounted.Raise();
        yield return Wait.Seconds(TitheClips.Counts.Length - TitheClips.CountsHeals);
    }
}
