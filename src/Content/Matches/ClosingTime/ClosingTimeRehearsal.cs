/*
 * Sets up the co-op market as a scene for one player, with a few enemies at each of the plan's
 * spots. Market and Player don't call each other: they come together because both carry the same
 * scene name. Both take their positions from ClosingTimePlan, so a change to the plan moves the
 * encounters and the start as well.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Matches;

/// <summary>The co-op match's place, to be walked through alone: <c>--scene "Closing Time Alone"</c>.</summary>
[Content]
public static class ClosingTimeRehearsal
{
    public const string Scene = "Closing Time Alone";

    [InScene(Scene)]
    [Unseen]
    public static GameObject Market() =>
        Rehearsal.Root(
            "closing_time_rehearsal",
            ClosingTimeMarket.Market(),
            Rehearsal.Meeting("alley", ClosingTimePlan.Alley, 7, 0, new SpawnSet(Nibs.OnFloor(1), 4)),
            Rehearsal.Meeting("drain", ClosingTimePlan.Drain, 6, 0, new SpawnSet(Damps.OnFloor(1), 4)),
            Rehearsal.Meeting("roofs", ClosingTimePlan.Roofs, 6, 0, new SpawnSet(Staplers.OnFloor(1), 3)),
            // Where his own entrance has room for its cameras.
            Rehearsal.Meeting(
                "gate",
                ClosingTimePlan.Gate - new Vector2(0, 8.6f),
                5,
                0,
                new SpawnSet(Bailiff.Template, 1)
            ),
            Rehearsal.Meeting(
                "sergeant",
                ClosingTimePlan.SergeantsPost,
                5,
                0,
                new SpawnSet(SergeantBolts.OnFloor(1), 1)
            ),
            Rehearsal.Meeting("chemist", ClosingTimePlan.ChemistsStand, 4, 0, new SpawnSet(NightChemists.OnFloor(1), 1))
        );

    [InScene(Scene)]
    [Unseen]
    public static GameObject Player()
    {
        var player = Players.Player();
        var start = ClosingTimePlan.Starts[0];
        // The plan is flat, so the Y of a start is the world's z: the first one, (-2.4, -7),
        // becomes (-2.4, 0, -7).
        player.Transform.LocalPosition = new(start.X, 0, start.Y);
        return player;
    }
}
