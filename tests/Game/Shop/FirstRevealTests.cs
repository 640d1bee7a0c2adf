/*
 * Checks that a pack in the shop stays hidden until its condition is met and it rests in sight, is
 * revealed once, and is simply there afterwards. Shelf builds a window with a long column and the
 * pack at its end. The test moves the scroll offset by hand and reads the count of reveals and the
 * pack's scale, which is 0 while hidden and 1 when shown.
 */
using Torvik.Conditions;
using Torvik.Ui;

namespace Torvik.Shop.Tests;

public sealed class FirstRevealTests
{
    [Fact]
    public void AWareIsRevealedOnceWhenItIsInSight()
    {
        using var game = new TestGame();
        var isOpen = new GenericCondition { DataKey = "cave" };
        var reveals = 0;
        var (first, pack) = Shelf(game, isOpen, () => reveals++);
        game.RunFor(2);
        isOpen.SetMetStatus(true);
        game.RunFor(2);
        Assert.Equal((0, 0), (reveals, pack.Transform.LocalScale.X));

        // The column is 1000 high and the window 300, so the end is at 700. The pack is partly in
        // sight for the first few steps, but the list moves by 30 a frame, and passing by must not
        // reveal it.
        for (var place = first.Sections.Scroll.End.Y; place > 0; place -= 30)
        {
            first.Sections.Scroll.Offset = new(0, place);
            game.Step();
        }
        Assert.Equal(0, reveals);

        first.Sections.Scroll.Offset = first.Sections.Scroll.End;
        game.RunFor(2);
        Assert.Equal((1, 1), (reveals, pack.Transform.LocalScale.X));

        (_, pack) = Shelf(game, isOpen, () => reveals++);
        // The second shelf has the same ConditionActivatorId, under which the reveal is
        // remembered. The pack is at full size after its first step, and the callback does not run
        // again.
        Assert.Equal(1, pack.Transform.LocalScale.X);
        game.RunFor(2);
        Assert.Equal(1, reveals);
    }

    private static (FirstCavePackAnimatorActivation, GameObject Pack) Shelf(
        TestGame game,
        Condition condition,
        Action revealed
    )
    {
        var pack = new GameObject("Pack").Size(100, 100);
        // The 900 of other wares push the pack out of the window at offset 0.
        var content = new GameObject("Wares") { new Group { Flow = Flow.Column } }
            .FitContent()
            .At(At.Top)[new GameObject("Others").Size(100, 900), pack];
        var scroll = new Scroll { Content = content };
        var sections = new SectionScroll { Scroll = scroll, Sections = [pack] };
        var reveal = new FirstCavePackAnimatorActivation
        {
            Condition = condition,
            ConditionActivatorId = "first_pack",
            Sections = sections,
            CavePacksSection = pack,
            CavePack1 = pack,
            OnReveal = { revealed },
        };
        game.Add(
            new GameObject("Screen") { new Canvas() }[
                new GameObject("Window") { scroll, sections, reveal }
                    .Size(300, 300)
                    .At(At.Center)[content]
            ]
        );
        // Lays the screen out, so that Scroll.End is known when the test reads it.
        game.Step();
        return (reveal, pack);
    }
}
