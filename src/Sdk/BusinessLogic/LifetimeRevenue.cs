using System.Globalization;

namespace Orlith.BusinessLogic;

/// <summary>All that a player has brought so far, in dollars, and the steps on the way.</summary>
internal sealed class LifetimeRevenue(string preference)
{
    public double Revenue { get; private set; } =
        double.TryParse(Preferences.GetString(preference), CultureInfo.InvariantCulture, out var known)
        && double.IsFinite(known)
            ? known
            : 0;

    /// <summary>Adds an amount. One that is no number is ignored, or it would spoil the sum for good.</summary>
    /// <returns>The sum before.</returns>
    public double Increase(double amount)
    {
        var before = Revenue;
        if (!double.IsFinite(amount) || amount < 0)
        {
            Log.WarningFormat("A revenue of {0} is none and doesn't count.", amount);
            return before;
        }
        Revenue += amount;
        Preferences.SetString(preference, Revenue.ToString(CultureInfo.InvariantCulture));
        return before;
    }

    /// <summary>
    /// The steps that were reached since the last sum, in their order. One that is too high keeps back those behind it.
    /// Each comes once in the life of a player.
    /// </summary>
    public IEnumerable<float> Reached(IEnumerable<float> steps, double before) =>
        steps.SkipWhile(step => step <= before).TakeWhile(step => step <= Revenue);
}
