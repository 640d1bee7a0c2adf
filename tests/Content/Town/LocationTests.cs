/*
 * Sends the player into separate locations and back, and checks what is left when a location can't
 * be built. `Prepare` lays the ground, sets the point where locations are loaded and adds the
 * player. One test travels through the real well by its triggers; the other calls `LocationLoader`
 * directly with small settings made by `Place`. Loading takes time, so both wait on the loader's
 * state.
 */
using Torvik.Content.Hero;
using Torvik.Hero;
using Torvik.Locations;

namespace Torvik.Content.Town.Tests;

public sealed class LocationTests
{
    private static readonly Vector3 Entrance = new(0, 0, 60);

    [Fact]
    public void TheWellComesWithTheFirstVisitorAndStaysForTheNext()
    {
        using var game = new TestGame();
        var player = Prepare(game);
        var way = game.Add(WellBottom.WayDown());
        var home = way.Need<LocationLoadTrigger>().ExitPoint.Position;

        LocationRoot? first = null;
        for (var visit = 0; visit < 2; visit++)
        {
            way.Need<LocationLoadTrigger>().Load();
            // The order matters: before the first load the scene has no `LocationRoot`, and
            // `Place()` would give null.
            game.WaitFor(() => LocationLoader.IsLoaded && IsAt(player, Place().EnterPoint.Position));
            first ??= Place();
            // The root is looked up anew on each visit, so this shows that the second visit finds
            // the location of the first and not a fresh one.
            Assert.Same(first, Place());
            Assert.False(player.Control.IsLocked);

            player.Warp(first.GetInChildren<LocationExitTrigger>()!.Transform.Position);
            game.WaitFor(() => IsAt(player, home));
            game.RunFor(1);
        }

        LocationRoot Place() => game.Game.Scenes.Find<LocationRoot>()!;
    }

    [Fact]
    public void APlaceThatFailsLeavesThePlayerWhereItIsAndTheWayOpen()
    {
        using var game = new TestGame();
        var player = Prepare(game);
        var arrived = 0;

        // The template is run during the load, so its exception ends up among the game's errors
        // and not in this test.
        LocationLoader.Load(Place("ruin", () => throw new InvalidOperationException("It fell in.")), _ => arrived++);
        game.WaitFor(() => !LocationLoader.IsLoading);
        Assert.NotEmpty(game.TakeErrors());
        // A failed load reports no arrival and doesn't leave the controls locked.
        Assert.Equal((0, false, false), (arrived, LocationLoader.IsLoaded, player.Control.IsLocked));

        // The loader must accept another location after the failure. The one arrival counted below
        // belongs to this load.
        LocationLoader.Load(Place("crypt", Crypt), _ => arrived++);
        game.WaitFor(() => LocationLoader.IsLoaded);
        Assert.Equal(1, arrived);
    }

    private static bool IsAt(PlayerFacade player, Vector3 place) =>
        Vectors.FlatDistance(player.Transform.Position, place) < .5f;

    private static PlayerFacade Prepare(TestGame game)
    {
        game.Add(
            new GameObject("Ground", at: new(0, -1, 0), layer: 23) { new BoxCollider { Size = new(200, 2, 200) } }
        );
        game.Add(new LocationLoadPoint()).Transform.Position = Entrance;
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        return player;
    }

    private static LocationLoadSettings Place(string name, Template template) =>
        Assets.Create<LocationLoadSettings>(name, place => place.Asset = template);

    /// <summary>
    /// `entrance` is assigned inside the initializer, so the root that uses it has to come after
    /// it.
    /// </summary>
    private static GameObject Crypt() =>
        new("Crypt")
        {
            new GameObject("Entrance").As(out var entrance),
            new GameObject("Exit", at: new(6, 0, 0))
            {
                new BoxCollider { Size = new(2, 4, 2), IsTrigger = true },
                new LocationExitTrigger(),
            },
            new LocationRoot { EnterPoint = entrance.Transform },
        };
}
