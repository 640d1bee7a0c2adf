/*
 * Walks a body with real collisions through the town and the caves, and probes the ground for
 * holes. Walk asks the navigation for a path to each stop and gives its corners to Approach, which
 * moves the controller until it arrives or its time is up. A route can therefore fail in two ways:
 * the navigation knows no path, or the body gets stuck on a path the navigation promised.
 */
using Torvik.Content.Caves;
using Torvik.Content.Places;

namespace Torvik.Tests.Places;

/// <summary>Sends somebody on foot through the places, who must not get stuck on a wall, a step or a prop.</summary>
public sealed class WayTests
{
    [Theory]
    [InlineData(16, -7.5f, "stall")]
    [InlineData(25, 5.5f, "smithy")]
    [InlineData(28, -9, "tavern")]
    [InlineData(18, -20, "hens")]
    [InlineData(-18, 12, "lost property, over the bridge")]
    [InlineData(-26, -7, "tower")]
    [InlineData(13, 46, "hall of doors, up the stairs")]
    public void AllOfTheTownCanBeReachedOnFoot(float x, float z, string place) =>
        Walk(LowerTuppence.TownPlace, [new(0, 0, -3), new(x, 0, z)], place);

    [Fact]
    public void TheRootCellarCanBeCrossedOnFoot() =>
        Walk(RootCellarFloor.RootCellarCave, [new(0, 0, 0), new(66, 0, 112)], "last chunk");

    [Fact]
    public void ThePostGalleryCanBeCrossedOnFoot() =>
        Walk(PostGalleryFloor.PostGalleryCave, [new(0, 0, 0), new(-2, 0, 95), new(31, 0, 140)], "behind the bridge");

    /// <summary>
    /// The lanes part after the start and meet again at the third stop, so each run also tests the
    /// way out of its lane.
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

    public static TheoryData<string> Places => ["town", "root_cellar", "post_gallery", "repossession_yard"];

    /// <summary>Along walls the open ground wanders out of the shapes that were drawn; nobody may fall there.</summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void NobodyFallsThroughTheGround(string place)
    {
        using var game = new TestGame();
        // The town is not in this list, so its name gives null and the next line builds TownPlace
        // instead.
        var cave = CaveList.All.List.FirstOrDefault(settings => settings.Id == place);
        game.Add(cave?.Asset() ?? LowerTuppence.TownPlace());
        var surface = game.Game.Scenes.Find<NavSurface>()!;
        game.Step();

        var (bounds, holes) = (surface.Bounds, new List<Vector2>());
        for (var x = bounds.Min.X; x < bounds.Max.X; x++)
        for (var z = bounds.Min.Z; z < bounds.Max.Z; z++)
        {
            var height = surface.Floor!(x, z);
            // NaN marks places without floor. Elsewhere the ray starts 1 above the navigation's
            // height and reaches 3 down, so ground up to 2 below it still counts.
            if (!float.IsNaN(height) && game.Game.Physics.Ray(new(x, height + 1, z), -Vector3.UnitY, 3) is null)
                holes.Add(new(x, z));
        }

        Assert.True(holes.Count == 0, string.Join(" ", holes));
    }

    private static void Walk(Template place, Vector3[] stops, string name)
    {
        using var game = new TestGame();
        game.Add(place());
        var controller = new CharacterController
        {
            Radius = .65f,
            Height = 2.6f,
            Centre = new(0, 1.3f, 0),
        };
        // The walker starts half a unit up, clear of the ground, and sinks onto it as it moves.
        var walker = game.Add(new GameObject("Walker", stops[0] + new Vector3(0, .5f, 0)) { controller });
        var path = new NavPath();
        foreach (var stop in stops[1..])
        {
            var navigation = game.Game.Navigation;
            Assert.True(navigation.Sample(stop with { Y = 1.5f }, 4, out var end), $"{name}: no ground at {stop}");
            Assert.True(
                navigation.FindPath(walker.Transform.Position, end, path),
                $"{name}: no way, it ends at {path.Corners.LastOrDefault()}"
            );
            foreach (var corner in path.Corners)
                Approach(game, controller, corner, name);
        }
    }

    private static void Approach(TestGame game, CharacterController controller, Vector3 to, string name)
    {
        const float Speed = 7.5f;

        bool HasArrived() => Way(controller, to).Length() < .6f;
        // Half as much time again as the straight way needs, and a second more: 15 units take 2
        // seconds, so the limit is 4.
        var limit = Way(controller, to).Length() / Speed * 1.5f + 1;
        for (var time = 0f; time < limit && !HasArrived(); time += 1 / 30f)
        {
            // The pull of 8 downwards keeps the walker on slopes and steps. Normalizing needs a
            // length above zero, which the loop grants by ending within .6 of the goal.
            controller.Move((Vector3.Normalize(Way(controller, to)) * Speed - new Vector3(0, 8, 0)) / 30);
            game.Step();
        }
        Assert.True(HasArrived(), $"{name}: stuck at {controller.Transform.Position} on the way to {to}");
    }

    /// <summary>
    /// Height is dropped, so a corner above or below the walker's middle can still be reached.
    /// </summary>
    private static Vector3 Way(CharacterController controller, Vector3 to) =>
        (to - controller.Transform.Position) with
        {
            Y = 0,
        };
}
