/*
 * Joins each level of the course to its scene, its floor plan and its stones. Each scene method
 * passes these to DrillCourse.Build, and the ground it passes was made from the same plan and
 * stones, so the three must be changed together.
 */
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Drills;

/// <summary>Where the levels of the course are run.</summary>
[Content]
public static class DrillScenes
{
    /// <summary>
    /// Three matches the chunks of Candle, and four below those of Stove and Bonfire. Both plans
    /// must stay above the grounds, since static fields are set in written order and the grounds
    /// read them.
    /// </summary>
    private static readonly FloorPlan ShortPlan = DrillCourse.Plan(3);
    private static readonly FloorPlan LongPlan = DrillCourse.Plan(4);

    private static readonly CaveGround CandleGround = new("Candle drill", ShortPlan, CaveStones.RootCellar);
    private static readonly CaveGround StoveGround = new("Stove drill", LongPlan, CaveStones.BoilerFloor);
    private static readonly CaveGround BonfireGround = new("Bonfire drill", LongPlan, CaveStones.OldCrown);

    [InScene(DrillLevels.CandleScene)]
    [Unseen]
    public static IEnumerable<GameObject> CandleDrill() =>
        DrillCourse.Build(DrillLevels.Candle, ShortPlan, CandleGround, CaveStones.RootCellar, PlaceLooks.RootCellar);

    [InScene(DrillLevels.StoveScene)]
    [Unseen]
    public static IEnumerable<GameObject> StoveDrill() =>
        DrillCourse.Build(DrillLevels.Stove, LongPlan, StoveGround, CaveStones.BoilerFloor, PlaceLooks.BoilerFloor);

    [InScene(DrillLevels.BonfireScene)]
    [Unseen]
    public static IEnumerable<GameObject> BonfireDrill() =>
        DrillCourse.Build(DrillLevels.Bonfire, LongPlan, BonfireGround, CaveStones.OldCrown, PlaceLooks.OldCrown);
}
