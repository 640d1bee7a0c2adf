/*
 * Covers the queue that shows picked ore on the HUD. AddNewRecord puts a record in line or skips
 * it when many come at once, and feeds take waiting records to displays from the pool as frames
 * pass. The test floods the queue, keeps it busy and then lets it run dry.
 */
using Torvik.Items;
using Torvik.Ui;
using Velmora;

namespace Torvik.Hud.Tests;

public sealed class BackpackPickedOreManagerTests
{
    [Fact]
    public void AFloodOfOreIsThinnedAndNeverFedByMoreThanEight()
    {
        using var game = new TestGame();
        var manager = game.Add(
            new BackpackPickedOreManager
            {
                OreDisplayPool = Assets.Create<PoolData>("displays", pool => pool.Reference = Display),
                NewTileInterval = 1,
            }
        );
        var ore = new Ore();

        for (var i = 0; i < 41; i++)
            manager.AddNewRecord(ore);
        // No frame has passed, so nothing has been shown yet and only the skipped records are
        // missing from the 41.
        Assert.Equal(41 - manager.HowMuchToSkip, manager.Waiting);

        for (var i = 0; i < 300; i++)
        {
            manager.AddNewRecord(ore);
            game.Step();
            // While a record arrives in each frame, at least one feed must be running, but never
            // more than MaxFeeds.
            Assert.InRange(manager.Feeds, 1, manager.MaxFeeds);
        }

        game.RunFor(60);
        // A minute without new ore has to be enough for the line to empty and the feeds to end.
        Assert.Equal((0, 0), (manager.Waiting, manager.Feeds));
    }

    /// <summary>
    /// The pool gets this method as its Reference, so each call must build a new object. The same
    /// three parts are added as components and handed to BackpackOreDisplay.
    /// </summary>
    private static GameObject Display()
    {
        var (anim, price, image) = (new UiAnimScalable(), new Label(), new Image());
        return new("Display")
        {
            anim,
            price,
            image,
            new BackpackOreDisplay
            {
                Anim = anim,
                Price = price,
                Image = image,
            },
        };
    }

    /// <summary>
    /// Carries just what a record needs to be shown. The methods for flying and pooling do nothing,
    /// so one piece can be recorded again and again.
    /// </summary>
    private sealed class Ore : IOrePiece
    {
        public Transform Transform { get; } = new GameObject("Ore").Transform;
        public ConfigAsset Kind { get; } = Assets.Create<PoolData>("kind");
        public string Icon => "";
        public int Price { get; set; } = 5;
        public int DifficultyOnPicked { get; set; }
        public int FlyIndex => 0;
        public bool IsShown { get; set; }

        public void PickUp(IResourceFlyingTarget target) { }

        public void Dispose() { }

        public void Stop() { }

        public void SetFree() { }
    }
}
