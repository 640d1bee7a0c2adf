using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// Gives players experience as time passes: living next to such neighbours teaches something, also without any soup.
/// </summary>
public sealed class StreetWisdom : NetworkBehaviour
{
    private const int TicksBetween = 30 * NetworkClock.TicksPerSecond;
    private const int Experience = 8;

    protected override void NetworkTick()
    {
        base.NetworkTick();
        if (NetworkClock.Current.Tick % TicksBetween == 0 && Need<NetworkMapGameFlow>().IsPlaying)
            Need<NetworkMatchInfo>().RPC_AddExpToReward(Experience);
    }
}
