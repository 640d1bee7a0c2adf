namespace Torvik.Combat;

public static class HealthExtensions
{
    /// <param name="percent">The percentage of the full health, from 0 to 100.</param>
    public static void HealPercent(this IHealth health, float percent)
    {
        var healing = percent / 100 * health.MaxValue;
        if (health.MaxValue <= healing + health.CurrentValue)
            health.HealFully();
        else
            health.Add((int)healing);
    }
}
