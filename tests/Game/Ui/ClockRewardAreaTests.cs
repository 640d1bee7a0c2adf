/*
 * Checks which angles of a clock hand a ClockRewardArea counts as its own, counting clockwise from
 * the top.
 */
using Torvik.Luck;

namespace Torvik.Ui.Tests;

public sealed class ClockRewardAreaTests
{
    [Theory]
    [InlineData(-91, true)]
    [InlineData(-179, true)]
    [InlineData(-181, false)]
    [InlineData(-89, false)]
    [InlineData(271, false)]
    [InlineData(260, true)]
    public void APartReachesFromItsStartWithTheClock(float degrees, bool isInRange)
    {
        using var game = new TestGame();
        var (image, label) = (new Image(), new Label());
        var container = new GameObject("Container") { new GameObject("Text") { label } };
        var hand = game.Add(new GameObject("Hand"));
        var area = new ClockRewardArea
        {
            FillImage = image,
            MultiplierText = label,
            MultiplierContainer = container.Transform,
        };
        game.Add(new GameObject("Part") { image, container, area });
        // Two quarters make the part reach from -90 to -180 degrees. Full turns don't matter: 260
        // equals -100 and lies inside, 271 equals -89 and lies just outside.
        area.Init(.25f, .25f, 3);

        hand.Transform.LocalAngles = new(0, 0, degrees);

        Assert.Equal(isInRange, area.IsInRange(hand.Transform));
    }
}
