using Torvik.Hero;

namespace Torvik.Analytics;

/// <summary>Lets events of a scene send a report that also says how far the player has come.</summary>
public sealed class PlayerAnalyticDataSender : Component
{
    public required string EventName { get; init; }

    public void Send() => EventSender.Track(EventName, TorvikAnalytics.GetPlayerData());
}
