/*
 * Checks components that set their own rectangle by something else: the height of a child, the
 * position of another rectangle, the edges of the window or a fixed ratio. Each test builds a
 * small screen, steps the game and reads the resulting rectangle. The height of a category is also
 * followed over time, because it eases to a new value.
 */
namespace Torvik.Ui.Tests;

public sealed class SelfFittingTests
{
    [Fact]
    public void APartOfAListOpensSoftlyToTheHeightOfWhatIsInIt()
    {
        using var game = new TestGame();
        var content = new GameObject("Content").Size(200, 120).At(At.Top);
        var category = new GameObject("Category")
        {
            new CategoryHeight { Content = content.Rect, Offset = 30 },
        }
            .Size(200, 10)
            .At(At.Top)[content];
        game.Add(new GameObject("Screen") { new Canvas() }[category]);
        game.Step();
        // Content 120 plus offset 30. The first height is taken at once, without easing from 10.
        Assert.Equal(150, category.Rect.Height);

        content.Active = false;
        game.RunFor(.1f);
        // With the content inactive only the offset of 30 is left as the goal, and after 0.1 s the
        // height must be on its way there and not have jumped.
        Assert.InRange(category.Rect.Height, 60, 149);
        game.RunFor(2);
        Assert.Equal(30, category.Rect.Height);
    }

    /// <summary>
    /// The offset adds 10 to the height: -80 gives -70 and 10 gives 20, but 90 would give 100 and
    /// is held at Highest, 25.
    /// </summary>
    [Theory]
    [InlineData(-80, -70)]
    [InlineData(10, 20)]
    [InlineData(90, 25)]
    public void AGroundFollowsWhatSlidesInUpToTheMargin(float panel, float ground)
    {
        using var game = new TestGame();
        var target = new GameObject("Panel").Size(200, 100).At(At.Bottom);
        var copy = new GameObject("Ground")
        {
            new RectTransformCopy
            {
                Target = target.Rect,
                Offset = new(5, 10),
                Highest = 25,
            },
        };
        game.Add(new GameObject("Screen") { new Canvas() }[target, copy.Size(200, 100).At(At.Bottom)]);
        target.Rect.Position = new(40, panel);
        game.Step();
        // The limit applies to the vertical position alone: 40 + 5 = 45 passes though it is above
        // 25.
        Assert.Equal(new(45, ground), copy.Rect.Position);
    }

    /// <summary>The window has another shape at first.</summary>
    [Theory]
    [InlineData(3000, 1000)]
    [InlineData(600, 1200)]
    public void ABackgroundReachesTheEdgesOfTheWindowFromWithinTheSafeArea(int width, int height)
    {
        using var game = new TestGame();
        var ground = new GameObject("Ground") { new SafeAreaIgnore { IgnoreTop = true } };
        var area = new GameObject("Area")
        {
            new SafeArea { WidestShape = 2, Insets = new(0, 20, 0, 60) },
        };
        var screen = game.Add(new GameObject("Screen") { new Canvas() }[area[ground]]);
        game.Step();
        Display.Current.Pixels = new(width, height);
        game.Step();
        game.Step();

        // Only the inset of 60 still shortens the ground, as the one at the top is ignored. The
        // full width must be reached even at 3000 by 1000, a shape of 3 that exceeds WidestShape.
        Assert.Equal(screen.Rect.Size - new Vector2(0, 60), ground.Rect.Size);
    }

    /// <summary>
    /// In a box of 120 by 80 with ratio 2, the width gives 120 / 2 = 60 as height, or the height
    /// gives 80 × 2 = 160 as width, which may reach beyond the box.
    /// </summary>
    [Theory]
    [InlineData(false, 120, 60)]
    [InlineData(true, 160, 80)]
    public void ARectangleKeepsItsShapeWhicheverSideDecides(bool isWidthBasedOnHeight, float width, float height)
    {
        using var game = new TestGame();
        var shape = new UiPreserveAspect { Ratio = 2, IsWidthBasedOnHeight = isWidthBasedOnHeight };
        var filling = new GameObject("Filling") { shape }.Fill();
        game.Add(new GameObject("Screen") { new Canvas() }[new GameObject("Box").Size(120, 80)[filling]]);
        game.Step();
        Assert.Equal(new(width, height), filling.Rect.Size);
    }
}
