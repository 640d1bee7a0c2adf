using Sender = Velmora.Analytics.EventSender;

namespace Torvik.Analytics;

/// <summary>Reports without common parameters that go to one service only.</summary>
public static class EventSender
{
    private const string SingleParameter = "param";

    public static void Track(string eventName) => Sender.Track(Cleaned(eventName));

    public static void Track(string eventName, IReadOnlyDictionary<string, object?> properties) =>
        Sender.Track(Cleaned(eventName), properties);

    public static void Track(string eventName, object param) => Sender.Track(Cleaned(eventName), param);

    /// <param name="properties">The other parameters. The value is added to them, and stays there.</param>
    public static void Track(string eventName, object param, Dictionary<string, object?> properties)
    {
        properties[SingleParameter] = param;
        Track(eventName, properties);
    }

    private static string Cleaned(string eventName) => eventName.Replace('-', '_');
}
