/*
 * Builds small scenes around RedDot and OneDot and checks where the dots end up and which of them
 * can be seen. The first test needs a RedDotsContainer, because the dot is expected to leave its
 * mark for that layer and still follow the mark's place and activity. The second puts OneDot on
 * the common parent of three marks, which begin inactive and are switched on one after another.
 */
namespace Torvik.Ui.Tests;

public sealed class MarkTests
{
    [Fact]
    public void ARedDotStaysOverItsButtonAndGoesWithIt()
    {
        using var game = new TestGame();
        var layer = new GameObject("Dots") { new RedDotsContainer() }.Fill();
        var dot = new GameObject("Dot").Size(20, 20).At(At.Center);
        var mark = new GameObject("Mark") { new RedDot { Content = dot } }
            .Size(20, 20)
            .At(At.TopRight)[dot];
        var button = new GameObject("Button").Size(100, 60).At(At.Left, 40)[mark];
        game.Add(new GameObject("Canvas") { new Canvas() }[layer, button]);
        game.RunFor(.1f);
        // The dot was built as a child of the mark, so from here on it no longer moves or goes
        // inactive just by belonging to it.
        Assert.Equal(layer, dot.Parent);

        button.Rect.Position += new Vector2(300, 50);
        game.Step();
        Assert.True(Vector2.Distance(mark.Rect.Middle, dot.Rect.Middle) < .5f);

        button.Active = false;
        // No step lies between, so the dot has to follow the button's activity at once.
        Assert.False(dot.Active);
        button.Active = true;
        Assert.True(dot.Active);
    }

    [Fact]
    public void OfSeveralDotsTheFirstWithNewsIsSeen()
    {
        using var game = new TestGame();
        var dots = Enumerable.Range(0, 3).Select(static _ => new GameObject("Dot").Size(20, 20)).ToArray();
        var marks = dots.Select(static dot =>
                new GameObject("Mark", active: false) { new RedDot { Content = dot } }[dot]
            )
            .ToArray();
        game.Add(new GameObject("Canvas") { new Canvas(), new OneDot() }[marks]);
        game.Step();

        // The marks appear in this order.
        foreach (var (told, seen) in new[] { (2, 2), (0, 0), (1, 0) })
        {
            // Marks stay on from round to round: 2 alone shows dot 2, then 0 wins over 2, then 1
            // changes nothing because 0 still stands before it.
            marks[told].Active = true;
            game.RunFor(.1f);
            Assert.Equal([dots[seen]], dots.Where(static dot => dot.IsActive));
        }
        // Marks 1 and 2 are left, so dot 1 takes over.
        marks[0].Active = false;
        game.RunFor(.1f);
        Assert.Equal([dots[1]], dots.Where(static dot => dot.IsActive));
    }
}
