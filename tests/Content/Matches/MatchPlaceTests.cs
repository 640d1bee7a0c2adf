using Torvik.Combat;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

public sealed class MatchPlaceTests
{
    /// <summary>A player who loses must not be able to blame his garden.</summary>
    [Fact]
    public void BothNeighboursHaveEquallyFarToEverything()
    {
        const float Tolerance = .03f;

        using var game = new TestGame();
        game.Add(NeighboursStreet.Street());
        game.Step();
        // These are the places as the eastern player sees them. Places in the street are reached from one's own side.
        (string Name, Vector2 Place)[] goals =
        [
            ("the neighbour's stove", NeighboursPlan.Stove * new Vector2(-1, 1) + new Vector2(4.5f, 0)),
            ("the rockery", NeighboursPlan.Rockery + new Vector2(0, 2.6f)),
            ("the guarded rockery", NeighboursPlan.RockeryGuard),
            ("the agency", NeighboursPlan.Agency - new Vector2(0, 2.4f)),
            ("the hens", NeighboursPlan.HenHouse + new Vector2(2.4f, 0)),
            ("the well", NeighboursPlan.Well + new Vector2(2.4f, 0)),
            ("the bus stop", NeighboursPlan.BusStop + new Vector2(2.4f, 0)),
        ];
        var unfair = new List<string>();
        foreach (var (name, place) in goals)
        {
            var (west, east) = (Measure(game, Garden.Round, place), Measure(game, Garden.Pointed, place));
            if (MathF.Abs(west / east - 1) > Tolerance)
                unfair.Add($"{name}: {west:0.0} and {east:0.0}");
        }

        Assert.Empty(unfair);
    }

    /// <summary>
    /// An enemy who is pushed aside in the street stands nearer to one garden, and strikes its clerks more often.
    /// </summary>
    [Fact]
    public void EverybodyHasRoomWhereHeComesIntoTheStreet()
    {
        using var game = new TestGame();
        game.Add(NeighboursStreet.Street());
        game.Step();
        var spawners = game.Game.Scenes.FindAll<NetworkEnemySpawner>();

        Assert.NotEmpty(spawners);
        Assert.All(
            spawners,
            spawner => Assert.True(game.Game.Navigation.Sample(spawner.Transform.Position, .3f, out _))
        );
    }

    [Fact]
    public void ABuildingShowsItsHealthUntilItFalls()
    {
        using var game = new TestGame();
        var till = Tills.Till();
        game.Add(till);
        game.Step();
        var building = till.Need<Besieged>();
        Assert.True(building.Whole.IsActive);

        till.Need<IHealth>().SetPercent(.2f);
        Assert.True(building is { Whole.IsActive: false, Battered.IsActive: true, Smoke.IsActive: true });

        var end = till.Need<NexusDestroyCutscene>();
        end.Play().Forget();
        game.RunFor((float)end.PlayableDirector.Length + 1);
        Assert.False(end.NexusGameplayModel.IsActive);
        Assert.NotEmpty(end.PlayableDirector.GetAllInChildren<MeshRenderer>());
    }

    /// <summary>
    /// Clerks who attack a building would come to a stop inside it, where nobody sees or strikes them.
    /// </summary>
    [Theory]
    [InlineData(ClosingTime.Scene)]
    [InlineData(Neighbours.Scene)]
    public void NobodyGetsIntoWhatHeBesieges(string place)
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(place);
        game.Game.Scenes.Find<MultiplayerMapLoader>()!.Enabled = false;
        game.Step();
        var buildings = game.Game.Scenes.FindAll<NexusBuilding>();

        Assert.NotEmpty(buildings);
        Assert.All(
            buildings,
            building => Assert.False(game.Game.Navigation.Sample(building.Transform.Position, 2, out _))
        );
    }

    /// <summary>Measures the way from the place where the garden's player begins.</summary>
    private static float Measure(TestGame game, Garden garden, Vector2 place)
    {
        var navigation = game.Game.Navigation;
        var (from, to) = (garden.At(NeighboursPlan.Starts[0]), garden.At(place));
        Assert.True(navigation.Sample(new(from.X, 0, from.Y), 2, out var start));
        Assert.True(navigation.Sample(new(to.X, 0, to.Y), 2, out var end));
        var path = new NavPath();
        Assert.True(navigation.FindPath(start, end, path), $"no way to {to}");
        return path.Corners.Zip(path.Corners.Skip(1)).Sum(static leg => Vector3.Distance(leg.First, leg.Second));
    }
}
