using System.Globalization;

namespace Device;

/// <summary>
/// The studio's analytics of what players do. This stand-in writes readable lines into <c>devtodev.log</c>. Without the
/// player's consent it writes nothing.
/// </summary>
public static class DevToDev
{
    public const string LogName = "devtodev.log";

    private static readonly PerGame<ReportLog> File = new(() => new ReportLog(LogName));

    public static ReportLog Log => File.Value;

    public static void CustomEvent(string name, IReadOnlyDictionary<string, object?>? parameters = null) =>
        Report($"event {name}", parameters);

    /// <summary>Reports a step of the tutorial: -1 starts it, -2 completes it, 0 skips it.</summary>
    public static void Tutorial(int step) => Report($"tutorial step {step}");

    public static void LevelUp(int level, IReadOnlyDictionary<string, long>? resources = null) =>
        Report($"level {level}", Widened(resources));

    public static void CurrencyAccrual(string currency, int amount, string source, bool isBought) =>
        Report($"{(isBought ? "bought" : "earned")} {amount} {currency} from {source}");

    public static void VirtualCurrencyPayment(string id, string type, int amount, int price, string currency) =>
        Report($"paid {price} {currency} for {amount} {id} ({type})");

    /// <summary>Reports a purchase that costs several currencies at once.</summary>
    public static void VirtualCurrencyPayment(
        string id,
        string type,
        int amount,
        IReadOnlyDictionary<string, int> prices
    )
    {
        foreach (var (currency, price) in prices)
            VirtualCurrencyPayment(id, type, amount, price, currency);
    }

    public static void RealCurrencyPayment(string id, float price, string name, string currency) =>
        Report(string.Create(CultureInfo.InvariantCulture, $"bought {name} for {price} {currency} ({id})"));

    public static void CurrentBalance(IReadOnlyDictionary<string, long> balance) => Report("balance", Widened(balance));

    /// <param name="value">The new value; null removes the entry.</param>
    public static void SetUserData(string key, object? value) => Report($"user {key} = {ReportLog.TextOf(value)}");

    public static void ClearUserData() => Report("user data cleared");

    private static void Report(string what, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (Handset.Current.Privacy.Allows(PrivacyTopic.Counting))
            Log.Write(what, parameters);
    }

    private static Dictionary<string, object?>? Widened(IReadOnlyDictionary<string, long>? amounts) =>
        amounts?.ToDictionary(pair => pair.Key, pair => (object?)pair.Value);
}
