/*
 * Builds a scene for one player on the same street as the match, without the match's rules or HUD.
 * Street adds three groups of enemies to it, and Player puts the hero in the round garden, so that
 * the way to the first group leads across the street.
 */
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Matches;

/// <summary>The versus match's place, to be walked through alone: <c>--scene "Neighbours Alone"</c>.</summary>
[Content]
public static class NeighboursRehearsal
{
    public const string Scene = "Neighbours Alone";

    /// <summary>
    /// The first group is centred 4 units from the pointed garden's hut towards the street, and its
    /// sets add up to 3 + 2 + 1 = 6 enemies.
    /// </summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject Street() =>
        Rehearsal.Root(
            "neighbours_rehearsal",
            NeighboursStreet.Street(),
            Rehearsal.Meeting(
                "theirs",
                Garden.Pointed.At(NeighboursPlan.Hut) - new Vector2(4, 0),
                8,
                Garden.Pointed.Team,
                new SpawnSet(Rehearsal.Temp(0), 3),
                new SpawnSet(Rehearsal.Temp(1), 2),
                new SpawnSet(Rehearsal.Temp(2), 1)
            ),
            Rehearsal.Meeting(
                "road_works",
                NeighboursPlan.RoadWorksGuard,
                6,
                0,
                new SpawnSet(SergeantBolts.OnFloor(1), 1)
            ),
            Rehearsal.Meeting(
                "rockery",
                Garden.Pointed.At(NeighboursPlan.RockeryGuard),
                5,
                Garden.Pointed.Team,
                new SpawnSet(Bouncers.OnFloor(1), 1)
            )
        );

    [InScene(Scene)]
    [Unseen]
    public static GameObject Player()
    {
        var player = Players.Player();
        // Plan places are flat, so their Y becomes the world's z: the start (27, -3) is mirrored
        // to (-27, -3) and ends as (-27, 0, -3).
        var start = Garden.Round.At(NeighboursPlan.Starts[0]);
        player.Transform.LocalPosition = new(start.X, 0, start.Y);
        return player;
    }
}
