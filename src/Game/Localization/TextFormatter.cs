namespace Torvik.Localization;

/// <summary>Writes amounts and remaining times in short forms.</summary>
public static class TextFormatter
{
    // A 64-bit number reaches the last of them.
    private static readonly string[] Units = ["K", "M", "B", "T", "aa", "bb"];

    /// <summary>Writes the two largest units: "2 d 5 h", "4 m 9 s". The lowest value is "1 s", never 0.</summary>
    public static string FormatTime(TimeSpan time) =>
        time switch
        {
            { Days: >= 1 } => Format("time_days", "{0} d {1} h", time.Days, time.Hours),
            { Hours: >= 1 } => Format("time_hours", "{0} h {1} m", time.Hours, time.Minutes),
            { Minutes: >= 1 } => Format("time_minutes", "{0} m {1} s", time.Minutes, time.Seconds),
            _ => Format("time_seconds", "{0} s", Math.Max(time.Seconds, 1)),
        };

    /// <summary>
    /// Writes "999", "1.5K", "250M". It always rounds down, so that players don't read more than there is.
    /// </summary>
    public static string FormatCurrency(long amount)
    {
        if (amount < 1000)
            return $"{amount}";

        var unit = 1000L;
        var suffix = 0;
        for (; amount / 1000 >= unit; suffix++)
            unit *= 1000;

        var whole = amount / unit;
        return whole > 100 ? $"{whole}{Units[suffix]}" : $"{whole}.{amount % unit / (unit / 10)}{Units[suffix]}";
    }

    private static string Format(string key, string english, int large, int small = 0) =>
        string.Format(null, LocalizationController.GetString(key, english), large, small);
}
