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

    /// <summary>For matches against each other: the longer the match takes, the better the clerks.</summary>
    public static PvpNexusConfig Against =>
        Assets.Asset<PvpNexusConfig>(static nexus => (nexus.MaxHealth, nexus.GameTimeLevelUp) = (4400, [90, 210]));

    /// <param name="girth">World units from the building's middle to its walls.</param>
    internal static GameObject AsNexus(this GameObject building, NexusConfig config, int team, float girth)
    {
        building.Layer = PlayerFacade.BodyLayer;
        building.Add(new Rigidbody { Kinematic = true });
        building.Add(new NetworkObject());
        building.Add(new TeamMember { Team = team });
        building.Add(new LegacyHealth { InitHealth = config.MaxHealth, ShowBar = false });
        // Enemies who rush at the building end at its wall: inside, nobody would see and strike them.
        building.Add(new NavObstacle { Radius = girth });
        building.Add(new AggroAggressor { Type = AggressorType.Nexus, Girth = girth });
        building.Add(new NexusBuilding());
        if (config is PvpNexusConfig against)
            building.Add(new PvpNexusController { PvpNexusConfig = against });
        else
            building.Add(new NexusController { NexusConfig = config });
        return building;
    }
}
