namespace Torvik.Combat;

/// <summary>Calculates how much of a hit reaches the health, for every target.</summary>
public static class DamageRule
{
    public const float CriticalHitMultiplier = 1.5f;

    /// <param name="roll">A random number from 0 to 1; the hit is blocked if it is below the chance.</param>
    public static bool IsBlocked(int amount, float blockChance, float roll) =>
        amount > 0 && (blockChance >= 1 || roll < blockChance);

    /// <returns>The damage before and after armour. A target that isn't invincible loses at least 1.</returns>
    public static (int WithoutReduction, int Dealt) Calculate(HitInfo info, int hitReduction, bool isInvincible)
    {
        if (isInvincible)
            return (0, 0);

        var dealt = Math.Max(1, info.Amount - hitReduction);
        return info.IsCritical
            ? ((int)(info.Amount * CriticalHitMultiplier), (int)(dealt * CriticalHitMultiplier))
            : (info.Amount, dealt);
    }
}
