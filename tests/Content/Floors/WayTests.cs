/*
 * Walks a body through towns, floors and match places to prove that the ways the navigation
 * promises can really be walked. Most tests hand Walk a place and a row of stops; Walk builds it,
 * works its machines and lets Approach push a CharacterController from corner to corner of each
 * path. The others need no such walk: one pushes the body along a ring to look for leaks, one
 * compares the lengths of ways, and one casts rays at the ground.
 */
using Torvik.Content.Matches;
using Torvik.Content.Town;
using Torvik.Machines;
using Torvik.Town.Buildings;

namespace Torvik.Content.Floors.Tests;

/// <summary>Sends a player through the places on foot. He must not get stuck on a wall, a step or a prop.</summary>
public sealed class WayTests
{
    /// <summary>
    /// Each row starts a game of its own and walks from the same spot, so one blocked place doesn't
    /// hide the others.
    /// </summary>
    [Theory]
    [InlineData(16, -7.5f, "stall")]
    [InlineData(25, 5.5f, "smithy")]
    [InlineData(28, -9, "tavern")]
    [InlineData(18, -20, "hens")]
    [InlineData(-18, 12, "lost property, over the bridge")]
    [InlineData(-26, -7, "tower")]
    [InlineData(13, 46, "hall of doors, up the stairs")]
    [InlineData(24, -8, "market")]
    [InlineData(-24, 4, "rose garden")]
    public void AllOfTheTownCanBeReachedOnFoot(float x, float z, string place) =>
        Walk(TownWithAllProjects, [new(0, 0, -3), new(x, 0, z)], place);

    [Fact]
    public void TheRootCellarCanBeCrossedOnFoot() =>
        Walk(RootCellarFloor.RootCellarCave, [new(0, 0, 0), new(66, 0, 112)], "last chunk");

    [Fact]
    public void ThePostGalleryCanBeCrossedOnFoot() =>
        Walk(PostGalleryFloor.PostGalleryCave, [new(0, 0, 0), new(-2, 0, 95), new(31, 0, 140)], "behind the bridge");

    /// <summary>
    /// The stops force the walk round the ring. With the last one alone, the navigation would take
    /// the shortest way and leave the far side untried.
    /// </summary>
    [Fact]
    public void TheRingOfThePostGalleryLeadsRoundAndOntoItsIsland() =>
        Walk(
            PostGalleryRing.PostGalleryRingCave,
            [new(0, 0, 0), new(41, 0, 60), new(0, 0, 95), new(-41, 0, 60), new(0, 0, 36), new(-20, 0, 62)],
            "round the chasm"
        );

    /// <summary>
    /// The second stop lies in the lane itself, so that the path can't avoid it through a
    /// neighbouring one.
    /// </summary>
    [Theory]
    [InlineData(-22)]
    [InlineData(0)]
    [InlineData(22)]
    public void EveryLaneOfTheYardLeadsToItsEnd(float lane) =>
        Walk(
            RepossessionYardFloor.RepossessionYardCave,
            [new(0, 0, 0), new(lane, 0, 66), new(0, 0, 126), new(68, 0, 76)],
            $"lane {lane}"
        );

    /// <summary>
    /// The two rows differ only in the side on which the second stop lies, one for each pan.
    /// </summary>
    [Theory]
    [InlineData(-8.8f)]
    [InlineData(8.8f)]
    public void BothPansOfTheScalesLeadAcross(float pan) =>
        Walk(CountingHouseFloor.CountingHouseCave, [new(5, 0, -9), new(pan, 0, 18)], "behind the scales");

    [Fact]
    public void TheSpiralOfTheCountingHouseCanBeWalkedToItsEnd() =>
        Walk(CountingHouseFloor.CountingHouseCave, [new(5, 0, -9), new(-104, 0, -31), new(25, 0, 102)], "last chunk");

    [Fact]
    public void TheOldCrownCanBeCrossedOnFoot() =>
        Walk(
            OldCrownFloor.OldCrownCave,
            [new(0, 0, 0), new(-49, 0, 76), new(0, 0, 224), new(51, 0, 236), new(-63, 0, 224), new(37, 0, 263)],
            "behind the king"
        );

    /// <summary>
    /// The walk starts at a height of 6 and the lake lies at 0. The stops carry their heights
    /// because ground is looked for near them, and a wrong height could find the wrong level or
    /// none.
    /// </summary>
    [Theory]
    [InlineData(-12, 0, 108, "the table")]
    [InlineData(-94, 6, 16, "behind the bridge")]
    [InlineData(-54, 0, 118, "last chunk")]
    public void TheCisternLeadsDownToTheLake(float x, float y, float z, string place) =>
        Walk(CisternFloor.CisternCave, [new(0, 6, 0), new(x, y, z)], place);

    [Theory]
    [InlineData(98, 12, 98, "the nest")]
    [InlineData(28, 4, 86, "behind the bridge")]
    [InlineData(91, 8, 56, "last chunk")]
    public void ThePenthouseLeadsUpToTheNest(float x, float y, float z, string place) =>
        Walk(PenthouseFloor.PenthouseCave, [new(0, 0, 0), new(x, y, z)], place);

    [Fact]
    public void TheDrainsCanBeCrossedOnFoot() =>
        Walk(
            DrainsFloor.DrainsCave,
            [new(0, 0, 0), new(58, 0, 14), new(87, 0, 58), new(25, 0, 142), new(-9, 0, 125)],
            "Vault, Uncle Sump and the last chunk"
        );

    [Fact]
    public void TheHallOfRecordsCanBeCrossedOnFoot() =>
        Walk(
            RecordsFloor.RecordsCave,
            [new(0, 0, -56), new(-30, 0, -48), new(-54, 0, 16), new(0, 0, 0), new(38, 0, 1), new(-17, 0, 32)],
            "treasury, both rings and the hub"
        );

    /// <summary>
    /// The ends lie in front of Miss Tangle's hub and at the entrance. Behind both lies what she guards.
    /// </summary>
    [Theory]
    [InlineData(66, 92)]
    [InlineData(246, 220)]
    public void NobodySlipsPastTheEndsOfTheInnerRing(float from, float to)
    {
        using var game = new TestGame();
        game.Add(RecordsFloor.RecordsCave());
        // The body is pushed without any path. Navigation would respect the walls, while a player
        // leans on them and slips through any gap.
        var controller = Walker();
        var walker = game.Add(new GameObject("Walker", At(36, from)) { controller });
        var leaks = new List<string>();

        // Tries 37 distances from the hub, from 27 to 45, since a gap may be open to a body at one
        // distance and not half a unit further.
        for (var away = 27f; away < 45.5f; away += .5f)
        {
            walker.Transform.Position = At(away, from);
            game.Step();
            // A step covers a quarter of a unit, 7.5 / 30, so 110 of them come to 27.5 at most.
            for (var step = 0; step < 110; step++)
            {
                var place = walker.Transform.Position;
                // Turns the place back into an angle, the reverse of At: 90 degrees give a place
                // on +X, and that gives 90 again. The result lies between -180 and 180, so 246
                // comes back as -114, which At treats alike.
                var degrees = MathF.Atan2(place.X, -place.Z) * 180 / MathF.PI;
                // Aims 4 degrees ahead on the same circle, about 2.5 units at a distance of 36.
                // Only the direction is taken from the two angles: 66 to 92 goes up, 246 to 220
                // goes down.
                var ahead = At(away, degrees + MathF.Sign(to - from) * 4);
                controller.Move((Vector3.Normalize((ahead - place) with { Y = 0 }) * 7.5f - new Vector3(0, 8, 0)) / 30);
                game.Step();
            }
            // An unhindered body ends some 26 units from its start, and one that is stopped by the
            // wall stays well below 14.
            if (Vector3.Distance(walker.Transform.Position, At(away, from)) > 14)
                leaks.Add($"{away} from the hub");
        }

        Assert.None(leaks);

        // Zero degrees point to -Z, so At(36, 0) is (0, .5, -36).
        static Vector3 At(float away, float degrees)
        {
            var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
            return new(sine * away, .5f, -cosine * away);
        }
    }

    [Fact]
    public void TheQueueLeadsToTheThroneAndOn() =>
        Walk(
            BoilerFloorPlace.BoilerFloorCave,
            [
                new(-3, 0, 0),
                new(100, 0, 26),
                new(-4, 0, 52),
                new(100, 0, 78),
                new(-4, 0, 104),
                new(88, 0, 118),
                new(83, 0, 156),
            ],
            "the other side of the bridge"
        );

    [Fact]
    public void TheOpenIceLeadsToTheRinkAndOn() =>
        Walk(
            ColdFloorPlace.ColdFloorCave,
            [
                new(0, 0, 0),
                new(81, 0, 0),
                new(-2, 0, 45),
                new(81, 0, 104),
                new(0, 0, 159),
                new(121, 0, 146),
                new(137, 0, 21),
            ],
            "the other side of the bridge"
        );

    [Fact]
    public void TheMarketCanBeCrossedOnFoot() =>
        Walk(
            ClosingTimeMarket.Market,
            Stops(
                ClosingTimePlan.Starts[0],
                ClosingTimePlan.Alley,
                ClosingTimePlan.SergeantsPost,
                ClosingTimePlan.Gate,
                ClosingTimePlan.ChemistsStand,
                ClosingTimePlan.Roofs,
                ClosingTimePlan.Drain,
                ClosingTimePlan.Starts[3]
            ),
            "all ways that lead to the till"
        );

    /// <summary>
    /// The two gardens share one plan. The same plan point, such as RockeryGuard, is turned into a
    /// place in either garden by that garden's At.
    /// </summary>
    [Fact]
    public void BothGardensCanBeCrossedOnFoot() =>
        Walk(
            NeighboursStreet.Street,
            Stops(
                Garden.Round.At(NeighboursPlan.Starts[0]),
                Garden.Round.At(NeighboursPlan.RockeryGuard),
                NeighboursPlan.RoadWorksGuard,
                Garden.Pointed.At(NeighboursPlan.RockeryGuard),
                Garden.Pointed.At(NeighboursPlan.Starts[0]),
                NeighboursPlan.BusStop + new Vector2(0, -3),
                NeighboursPlan.HenHouse + new Vector2(2, 0)
            ),
            "both sides, and all that is worth taking"
        );

    /// <summary>A player who would be quicker by another place, or by the way back, has been led astray.</summary>
    [Theory]
    [InlineData("town")]
    [InlineData("post_gallery")]
    [InlineData("records")]
    [InlineData("old_crown")]
    public void NoWayIsMuchLongerThanTheOneBackOrByAnotherPlace(string place)
    {
        // Among 24 spots each ordered pair is compared. A way may be a tenth longer than the best
        // other one, plus one unit so that short ways don't fail on trifles: 50 allows 56, and 2
        // allows 3.2.
        const int Count = 24;
        const float Detour = 1.1f;
        const float Step = 1;

        using var game = new TestGame();
        game.Add(place == "town" ? LowerTuppence.TownPlace() : FloorMap.Build(place));
        // Bridges and levers change which ways exist, so they are worked before any spot is
        // chosen.
        UseMachines(game);
        var navigation = game.Game.Navigation;
        var surface = game.Game.Scenes.Find<NavSurface>()!;
        // The fixed seed yields the same spots in each run, so a failure can be repeated.
        var (random, path, spots) = (new Random(5), new NavPath(), new List<Vector3>());
        while (spots.Count < Count)
        {
            var (x, z) = (random.NextSingle() - .5f, random.NextSingle() - .5f);
            // Both numbers lie between -.5 and .5, which spreads the spots over the whole bounds.
            var at = surface.Bounds.Centre + new Vector3(x, 0, z) * surface.Bounds.Size;
            // The floor function gives NaN where there is no ground, and such a spot is thrown
            // away below.
            at.Y = surface.Floor!(at.X, at.Z);
            // The first spot is taken as it comes. Later ones must have a way from it, so that all
            // belong to the same connected ground. The loop goes on until enough are found.
            if (!float.IsNaN(at.Y) && navigation.Sample(at, .3f, out var spot))
                if (spots.Count == 0 || navigation.FindPath(spots[0], spot, path))
                    spots.Add(spot);
        }

        // Both directions are kept, since the way there and the way back are searched separately
        // and may differ.
        var lengths = new float[Count, Count];
        for (var i = 0; i < Count; i++)
        for (var j = 0; j < Count; j++)
            lengths[i, j] = navigation.FindPath(spots[i], spots[j], path) ? path.Length : float.PositiveInfinity;

        var astray = new List<string>();
        for (var i = 0; i < Count; i++)
        for (var j = 0; j < Count; j++)
        {
            // The shortest way by any of the spots. If a way of 60 could be had as 20 + 25 by a
            // third spot, the limit is 45 * 1.1 + 1 = 50.5 and the pair is reported.
            var least = Enumerable.Range(0, Count).Min(by => lengths[i, by] + lengths[by, j]);
            if (lengths[i, j] > MathF.Min(least, lengths[j, i]) * Detour + Step)
                astray.Add($"{spots[i]:0} to {spots[j]:0}: {lengths[i, j]:0}");
        }
        Assert.Empty(astray);
    }

    public static TheoryData<string> Places => ["town", .. FloorMap.Layouts];

    /// <summary>
    /// Along walls the open ground reaches a little beyond the shapes that were drawn. Nobody may fall there.
    /// </summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void NobodyFallsThroughTheGround(string place)
    {
        using var game = new TestGame();
        game.Add(place == "town" ? LowerTuppence.TownPlace() : FloorMap.Build(place));
        var surface = game.Game.Scenes.Find<NavSurface>()!;
        game.Step();

        var (bounds, holes) = (surface.Bounds, new List<Vector2>());
        // Probes the bounds on a grid of one unit, so a hole narrower than that can lie between
        // two probes.
        for (var x = bounds.Min.X; x < bounds.Max.X; x++)
        for (var z = bounds.Min.Z; z < bounds.Max.Z; z++)
        {
            var height = surface.Floor!(x, z);
            // The ray starts 1 above the height that the surface claims and is 3 long, so
            // something solid must be met no more than 2 below it. Where the surface claims no
            // ground, nothing is asked.
            if (!float.IsNaN(height) && game.Game.Physics.Ray(new(x, height + 1, z), -Vector3.UnitY, 3) is null)
                holes.Add(new(x, z));
        }

        Assert.True(holes.Count == 0, string.Join(" ", holes));
    }

    /// <summary>
    /// The plans are flat: their Y is the Z of the world, and the height becomes 0.
    /// </summary>
    private static Vector3[] Stops(params Vector2[] places) =>
        Array.ConvertAll(places, static place => new Vector3(place.X, 0, place.Y));

    private static GameObject TownWithAllProjects()
    {
        var town = LowerTuppence.TownPlace();
        var projects = ProjectSites.Projects();
        // The buildings are finished before they join the town. Inactive ones are included, or a
        // project that is still switched off would be left out.
        foreach (var building in projects.GetAllInChildren<Building>(inactive: true))
            building.SetAsBuilt();
        town.Add(projects);
        return town;
    }

    /// <summary>
    /// The place comes as a function and is called only here, inside the running game. The first
    /// stop is the start and is not searched for; the others are walked to in order.
    /// </summary>
    private static void Walk(Template place, Vector3[] stops, string name)
    {
        using var game = new TestGame();
        game.Add(place());
        UseMachines(game);
        var controller = Walker();
        var walker = game.Add(new GameObject("Walker", stops[0] + new Vector3(0, .5f, 0)) { controller });
        var path = new NavPath();
        foreach (var stop in stops[1..])
        {
            var navigation = game.Game.Navigation;
            // Ground is looked for within 4 units of a point 1.5 above the stop, so a stop needs
            // to be only roughly right.
            Assert.True(
                navigation.Sample(stop + new Vector3(0, 1.5f, 0), 4, out var end),
                $"{name}: no ground at {stop}"
            );
            // The way starts where the body really stands and not at the stop before, so small
            // errors don't add up.
            Assert.True(
                navigation.FindPath(walker.Transform.Position, end, path),
                $"{name}: no way, it ends at {path.Corners.LastOrDefault()}"
            );
            foreach (var corner in path.Corners)
                Approach(game, controller, corner, name);
        }
    }

    /// <summary>
    /// The centre lies at half the height, which puts the feet at the object's own position.
    /// </summary>
    private static CharacterController Walker() =>
        new()
        {
            Radius = .65f,
            Height = 2.6f,
            Centre = new(0, 1.3f, 0),
        };

    /// <summary>
    /// Works all machines at once, whether or not a player could get to them; that question belongs
    /// to ReachTests. The wait lets bridges and levers finish moving before ways are searched.
    /// </summary>
    private static void UseMachines(TestGame game)
    {
        foreach (var bridge in game.Game.Scenes.FindAll<Bridge>())
            bridge.Build();
        foreach (var lever in game.Game.Scenes.FindAll<Lever>())
            lever.DisableLever();
        game.RunFor(3.2f);
    }

    private static void Approach(TestGame game, CharacterController controller, Vector3 to, string name)
    {
        const float Speed = 7.5f;

        // Arrival is judged on the flat, within .6 of the corner.
        bool HasArrived() => Way(controller, to).Length() < .6f;
        // Allows half as much time again as the straight way needs, plus a second. For 15 units
        // that is 15 / 7.5 * 1.5 + 1 = 4 seconds, or about 120 steps; a body that is stuck runs
        // out of it.
        var limit = Way(controller, to).Length() / Speed * 1.5f + 1;
        for (var time = 0f; time < limit && !HasArrived(); time += 1 / 30f)
        {
            // The pull of 8 downwards keeps the body on steps and slopes. Normalizing can't meet a
            // zero vector, because the loop has ended before the way is that short.
            controller.Move((Vector3.Normalize(Way(controller, to)) * Speed - new Vector3(0, 8, 0)) / 30);
            game.Step();
        }
        Assert.True(HasArrived(), $"{name}: stuck at {controller.Transform.Position} on the way to {to}");
    }

    /// <summary>
    /// Without the height, a corner a little above or below the body can still be reached, and the
    /// push stays level.
    /// </summary>
    private static Vector3 Way(CharacterController controller, Vector3 to) =>
        (to - controller.Transform.Position) with
        {
            Y = 0,
        };
}
