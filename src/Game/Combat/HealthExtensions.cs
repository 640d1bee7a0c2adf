namespace Torvik.Combat;

public static class HealthExtensions
{
    /// <param name="percent">0 to 100, of the full health.</param>
    public static void HealPercent(this IHealth health, float percent)
    {
        var healing = percent / 100 * health.MaxValue;
        if (health.MaxValue <= healing + health.CurrentValue)
            health.HealFully();
        else
            health.Add((int)healing);
    }
}
