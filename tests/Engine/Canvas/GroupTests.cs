/*
 * Checks where a group puts its children, as a row, a column or a grid. The tests read rounded
 * edges in canvas units with Y down, and the layout is up to date when it is read, without a frame
 * in between. A group is 400x200 in the upper left corner with a padding of 20 and a gap of 10,
 * which leaves 360x160 inside.
 */
namespace Engine.Tests;

public class GroupTests
{
    private static GameObject Box(float width, float height) => new GameObject("Box").Size(width, height);

    private static GameObject Group(Flow flow, Action<Group>? set = null) =>
        new GameObject("Group")
            .Size(400, 200)
            .At(At.TopLeft)
            .With<Group>(group =>
            {
                group.Flow = flow;
                group.Gap = 10;
                group.Padding = 20;
                // This runs last, so a test can replace the values above.
                set?.Invoke(group);
            });

    [Fact]
    public void ARowSharesItsFreeRoomAmongThoseThatGrow()
    {
        GameObject fixedBox = Box(50, 40),
            single = Box(10, 40).Grow(),
            twice = Box(10, 40).Grow(2);
        using var stage = new CanvasStage(Group(Flow.Row)[fixedBox, single, twice]);

        // 360 wide inside, 90 used: 270 to share.
        Assert.Equal((20, 80, 70, 120), CanvasStage.Where(fixedBox));
        // Shares follow the weights 1 and 2: 270 / 3 = 90, so the widths become 10 + 90 = 100 and
        // 10 + 180 = 190.
        Assert.Equal((80, 80, 180, 120), CanvasStage.Where(single));
        Assert.Equal((190, 80, 380, 120), CanvasStage.Where(twice));
    }

    [Fact]
    public void AColumnLeavesOutWhatIsHiddenOrKeepsItsOwnPlace()
    {
        GameObject first = Box(50, 40),
            hidden = Box(50, 40).Hidden(),
            own = Box(50, 40).At(At.BottomRight).IgnoreLayout(),
            last = Box(50, 40);
        using var stage = new CanvasStage(Group(Flow.Column, group => group.Across = 0)[first, hidden, own, last]);
        // Only the first box counts before it: 20 + 40 + 10 = 70. Shown again, the hidden one adds
        // another 50.
        Assert.Equal((20, 70, 70, 110), CanvasStage.Where(last));
        Assert.Equal((350, 160, 400, 200), CanvasStage.Where(own));

        hidden.Active = true;
        Assert.Equal((20, 120, 70, 160), CanvasStage.Where(last));

        // The order of the children is the order of the column, so index 0 moves it to the padding
        // at the top.
        last.Transform.Index = 0;
        Assert.Equal((20, 20, 70, 60), CanvasStage.Where(last));

        first.Destroy();
        // A destroyed child needs a frame before the check, unlike the changes above.
        stage.Game.Step();
        Assert.Equal((20, 70, 70, 110), CanvasStage.Where(hidden));
    }

    [Fact]
    public void AGridWrapsAtItsWidthAndGrowsWithItsContent()
    {
        var cells = Enumerable.Range(0, 5).Select(_ => Box(0, 0)).ToArray();
        // The bar is 1280 - 880 = 400 wide. Three columns need 320 of the 360 inside and four
        // would need 430, so five cells make two rows: 20 + 50 + 10 + 50 + 20 = 150 high.
        var grid = Group(Flow.Grid, group => (group.Cell, group.Across) = (new Vector2(100, 50), 0))[cells]
            .TopBar(0, (0, 0, 880, 0))
            .FitContent();
        using var stage = new CanvasStage(grid);

        Assert.Equal((0, 0, 400, 150), CanvasStage.Where(grid));
        Assert.Equal((240, 20, 340, 70), CanvasStage.Where(cells[2]));
        Assert.Equal((20, 80, 120, 130), CanvasStage.Where(cells[3]));
    }

    [Fact]
    public void AGridWithLittleRoomReachesBeyondItRatherThanBecomeATower()
    {
        var cells = Enumerable.Range(0, 4).Select(_ => Box(0, 0)).ToArray();
        // The width is 1280 - 200 - 930 = 150, which leaves 110 inside, room for one column. The
        // least of two columns needs 210, and with Across at 1 they end at the right padding, 330,
        // so they start at 120, left of the group's own edge at 200.
        var grid = Group(Flow.Grid, group => (group.Cell, group.Across, group.LeastColumns) = (new(100, 50), 1, 2))[
            cells
        ]
            .TopBar(0, (200, 0, 930, 0))
            .FitContent();
        using var stage = new CanvasStage(grid);

        Assert.Equal((120, 20, 220, 70), CanvasStage.Where(cells[0]));
        Assert.Equal((120, 80, 220, 130), CanvasStage.Where(cells[2]));
    }
}
