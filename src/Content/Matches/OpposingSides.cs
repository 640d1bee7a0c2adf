using Torvik.Combat;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>Lets fighters in a match see and strike everybody, but for those on their own side.</summary>
internal static class OpposingSides
{
    private static readonly uint Everybody = Layers.Mask(PlayerFacade.BodyLayer, WorldLayers.Enemies);

    /// <summary>Lets a player take sides. <see cref="TeamSetter"/> tells the filters which one.</summary>
    public static void TakeSides(this GameObject player) =>
        Widen(player, static part => part.Add(new GameObjectIgnoreTeamFilter { IgnoreTeams = [0] }));

    /// <summary>Lets staff take sides. Their side is known in all games.</summary>
    public static void TakeSharedSides(this GameObject staff) =>
        Widen(
            staff,
            static part =>
            {
                part.Add(new NetworkGameObjectIgnoreTeamFilter { IgnoreTeam = TeamManager.NeutralTeam });
                // Staff doesn't notice staff, unless one of the two moves by itself.
                part.Add(new Rigidbody { Kinematic = true });
            }
        );

    private static void Widen(GameObject body, Action<GameObject> filter)
    {
        foreach (var eyes in body.GetAllInChildren<TriggerDetector>(inactive: true))
            if ((eyes.Mask & Everybody) != 0)
            {
                eyes.Mask |= Everybody;
                filter(eyes.GameObject);
            }
        foreach (var fist in body.GetAllInChildren<HitTrigger>(inactive: true))
            if ((fist.HitMask & Everybody) != 0)
            {
                fist.HitMask |= Everybody;
                filter(fist.GameObject);
            }
    }
}
