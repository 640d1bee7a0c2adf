/*
 * Checks that SectionScroll.GoTo leads a list to the start of a part although its Scroll still has
 * speed from before. The parts are 400 high each in a view of 300, so part 2 can be brought to the
 * top.
 */
namespace Torvik.Ui.Tests;

public sealed class SectionScrollTests
{
    [Fact]
    public void AListThatStillRollsIsLedToAPartAllTheSame()
    {
        using var game = new TestGame();
        GameObject[] parts = [.. Enumerable.Range(0, 4).Select(static _ => new GameObject("Part").Size(100, 400))];
        var content = new GameObject("Parts") { new Group { Flow = Flow.Column } }
            .FitContent()
            .At(At.Top)[parts];
        var scroll = new Scroll { Content = content };
        var sections = new SectionScroll { Scroll = scroll, Sections = parts };
        game.Add(
            new GameObject("Screen") { new Canvas() }[
                new GameObject("List") { scroll, sections }
                    .Size(300, 300)
                    .At(At.Center)[content]
            ]
        );
        game.Step();

        scroll.Velocity = new(0, 900);
        // The list is under way when GoTo is called, and any speed left over would carry it off
        // the goal.
        game.RunFor(.1f);
        sections.GoTo(2);
        game.RunFor(2);

        // Parts 0 and 1 lie above: 2 × 400. The furthest offset is 1600 - 300 = 1300, so the end
        // of the list does not interfere.
        Assert.Equal(800, scroll.Offset.Y, 1f);
    }
}
