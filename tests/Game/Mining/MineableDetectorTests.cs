/*
 * Checks that a MineableDetector raises Cleared once when the last rock within its Radius is gone,
 * and again after a new rock has come and gone.
 */
using Torvik.Places;

namespace Torvik.Mining.Tests;

public sealed class MineableDetectorTests
{
    [Fact]
    public void ItTellsOfTheLastRockEachTimeThereHaveBeenAny()
    {
        using var game = new TestGame();
        var cleared = 0;
        var (near, far) = (Rock(1), Rock(9));
        game.Add(
            new GameObject("Treasure")
            {
                new MineableDetector { Radius = 2, Cleared = { () => cleared++ } },
            }
        );
        // Added after the detector, yet it still counts, so removing the near rock alone does not
        // clear the place.
        var other = Rock(-1);
        game.RunFor(1);
        near.Destroy();
        game.RunFor(1);
        Assert.Equal(0, cleared);

        other.Destroy();
        game.RunFor(1);
        // The rock at 9 lies outside the radius of 2 and must not hold the event back.
        Assert.Equal((1, true), (cleared, far.Exists()));

        Rock(0).Destroy(after: 1);
        game.RunFor(2);
        Assert.Equal(2, cleared);

        GameObject Rock(float x) =>
            game.Add(
                new GameObject("Rock", at: new(x, 0, 0), layer: WorldLayers.Rocks)
                {
                    new BoxCollider { Size = Vector3.One },
                }
            );
    }
}
