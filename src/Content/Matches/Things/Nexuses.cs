using Torvik.Combat;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>The buildings that sides of a match must protect: clerks see and strike them as they do players.</summary>
[Content]
public static class Nexuses
{
    public static NexusConfig Usual => Assets.Asset<NexusConfig>(static _ => { });

    /// <param name="girth">From its middle to its walls.</param>
    internal static GameObject AsNexus(this GameObject building, NexusConfig config, int team, float girth)
    {
        building.Layer = PlayerFacade.BodyLayer;
        building.Add(new Rigidbody { Kinematic = true });
        building.Add(new NetworkObject());
        building.Add(new TeamMember { Team = team });
        building.Add(new LegacyHealth { InitHealth = config.MaxHealth, ShowBar = false });
        building.Add(new AggroAggressor { Type = AggressorType.Nexus, Girth = girth });
        building.Add(new NexusBuilding());
        building.Add(new NexusController { NexusConfig = config });
        return building;
    }
}
