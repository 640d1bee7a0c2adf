using Torvik.Hero;

namespace Torvik.Analytics;

/// <summary>Lets events of a scene send a report, with how far the player is.</summary>
public sealed class PlayerAnalyticDataSender : Component
{
    public required string EventName { get; init; }

    public void Send() => EventSender.Track(EventName, TorvikAnalytics.GetPlayerData());
}
