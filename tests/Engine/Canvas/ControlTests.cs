/*
 * Checks how clicks and drags find their way to buttons, lists and groups on a canvas of 1280x720.
 * The stage moves one finger in canvas units from the upper left corner and steps the game after
 * each action, so a click takes several frames. Buttons write their names into a log, whose order
 * and length show who was clicked. Most layouts put a box of 100 into that corner, which makes it
 * cover 0 to 100 on both axes.
 */
namespace Engine.Tests;

public class ControlTests
{
    private static GameObject Box(float size = 100) => new GameObject("Box").Size(size).With<Image>();

    /// <summary>
    /// The name is logged only when Clicked fires, so a press without a click leaves no trace in
    /// the log.
    /// </summary>
    private static GameObject Key(List<string> log, string name) =>
        Box().Named(name).With<Button>(button => button.Clicked.Add(() => log.Add(name)));

    /// <summary>
    /// The second button covers 50 to 150, so (75, 75) lies on both and the later sibling wins.
    /// (100, 100) is its middle, under the text and the small box; neither is a button, so the
    /// click goes through to the button that holds them. (500, 500) hits nothing.
    /// </summary>
    [Fact]
    public void AClickReachesTheTopmostButtonAndThroughItsTexts()
    {
        var log = new List<string>();
        using var stage = new CanvasStage(
            Key(log, "below").At(At.TopLeft),
            Key(log, "above").At(At.TopLeft, 50, 50)[
                new GameObject("Text").Fill().With<Label>(label => label.Text = "Buy"),
                Box(20).At(At.Center)
            ]
        );

        stage.Click(25, 25);
        stage.Click(75, 75);
        stage.Click(100, 100);
        stage.Click(500, 500);

        Assert.Equal(["below", "above", "above"], log);
    }

    /// <summary>
    /// Both buttons lie in the same place on different screens, and clicking one opens or closes
    /// the other's screen. A second click soon after and close by, as with .2 seconds and 3 units,
    /// belongs to the first and is dropped. After .6 seconds, or 40 units away, it is meant for the
    /// new screen and counts.
    /// </summary>
    [Theory]
    [InlineData(true, .2f, 3, false)]
    [InlineData(false, .2f, 3, false)]
    [InlineData(true, .6f, 3, true)]
    [InlineData(true, .2f, 40, true)]
    public void TheSecondHalfOfADoubleClickReachesNoOtherScreen(bool isCanvas, float pause, float way, bool isMeant)
    {
        var log = new List<string>();
        var (ware, answer) = (Key(log, "ware").At(At.TopLeft), Key(log, "answer").At(At.TopLeft));
        using var stage = new CanvasStage(ware);
        // A screen may be a canvas of its own, drawn above by its order, or a component within the
        // same canvas. The second kind has to fill the canvas, or its button would not cover the
        // other one.
        Component screen = isCanvas ? new Canvas { Order = 1 } : new Window();
        var question = new GameObject("Question", active: false) { screen, answer };
        if (isCanvas)
            stage.Game.Add(question);
        else
            stage.Root.Add(question.Fill());
        ware.Need<Button>().Clicked.Add(() => question.Active = true);
        answer.Need<Button>().Clicked.Add(() => question.Active = false);

        ClickTwice();
        Assert.Equal(isMeant ? ["ware", "answer"] : ["ware"], log);

        // The same has to hold the other way round, when the first click closes the question and
        // uncovers the ware.
        log.Clear();
        question.Active = true;
        ClickTwice();
        Assert.Equal(isMeant ? ["answer", "ware"] : ["answer"], log);

        void ClickTwice()
        {
            stage.Click(30, 30);
            stage.Game.RunFor(pause);
            stage.Click(30 + way, 30);
            // The rest of a second keeps the next pair of clicks from being taken as a
            // continuation of this one.
            stage.Game.RunFor(1);
        }
    }

    /// <summary>
    /// A button that appears under a finger that keeps clicking must stay untouched, however long
    /// the clicking lasts. Each round goes on for at least .7 seconds, more than the rest of .6
    /// that later suffices, so being visible that long is not enough: the clicks themselves have to
    /// pause.
    /// </summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(.4f)]
    public void APlayerWhoClicksOnAndOnPressesNothingThatComesUpMeanwhile(float pause)
    {
        var log = new List<string>();
        var answer = Key(log, "answer").At(At.TopLeft);
        using var stage = new CanvasStage(answer);
        answer.Active = false;
        // This round clicks on an empty place, so the player is already clicking when the button
        // comes up.
        ClickOn();

        answer.Active = true;
        ClickOn();
        Assert.Empty(log);

        stage.Game.RunFor(.6f);
        stage.Click(30, 30);
        Assert.Equal(["answer"], log);

        void ClickOn()
        {
            for (var time = 0f; time < .7f; time += pause)
            {
                stage.Click(30, 30);
                stage.Game.RunFor(pause);
            }
        }
    }

    /// <summary>
    /// Each text is compared literally in the body and switches one obstacle on. A misspelt one
    /// would leave the button working, and the test would fail on its log.
    /// </summary>
    [Theory]
    [InlineData("let go beside it")]
    [InlineData("finger taken away")]
    [InlineData("switched off")]
    [InlineData("group switched off")]
    [InlineData("group lets through")]
    [InlineData("masked")]
    [InlineData("hidden while pressed")]
    public void DoesNotClick(string reason)
    {
        var log = new List<string>();
        var button = Key(log, "button").At(At.TopLeft);
        var group = new CanvasGroup { IsInteractable = reason != "group switched off" };
        group.TakesPointer = reason != "group lets through";
        using var stage = new CanvasStage(new GameObject("Window").Fill()[button].With(window => window.Add(group)));
        button.Need<Button>().IsInteractable = reason != "switched off";
        // Insets of 100 cut away the strip along the edges in which the whole button lies.
        if (reason == "masked")
            group.GameObject.Add(new Mask { Insets = 100 });

        stage.Press(50, 50);
        if (reason == "hidden while pressed")
            button.Active = false;
        if (reason == "finger taken away")
            stage.Cancel();
        else if (reason == "let go beside it")
            stage.Release(150, 50);
        else
            stage.Release(50, 50);

        Assert.Empty(log);
        // The button must also let go of its pressed look in the cases where no ordinary release
        // reached it.
        Assert.False(button.Need<Button>().IsPressed);
    }

    [Fact]
    public void TellsTheWorldWhichFingersItTook()
    {
        using var stage = new CanvasStage(Box().At(At.TopLeft));

        // A plain image takes the finger too, without a button. On release the claim ends, and a
        // press on an empty place is never claimed, which leaves that finger to the world.
        stage.Press(50, 50);
        Assert.True(Canvases.Current.Pointers.Has(CanvasStage.Finger));
        stage.Release(50, 50);
        Assert.False(Canvases.Current.Pointers.Has(CanvasStage.Finger));
        stage.Press(500, 500);
        Assert.False(Canvases.Current.Pointers.Has(CanvasStage.Finger));
        Assert.False(Canvases.Current.Pointers.IsOverCanvas);
    }

    [Fact]
    public void ADraggedListClicksNothingRunsOnAndSpringsBack()
    {
        var log = new List<string>();
        var content = new GameObject("Content").With<Group>(group => group.Flow = Flow.Column)[
            Enumerable.Range(0, 10).Select(i => Key(log, $"{i}"))
        ];
        var scroll = new Scroll { Content = content };
        using var stage = new CanvasStage(
            new GameObject("List") { content.TopBar(0).FitContent(), new Mask(), scroll }
                .Size(100, 300)
                .At(At.TopLeft)
        );
        // Ten keys of 100 make a content of 1000, of which the list shows 300, so 700 remain to
        // scroll.
        Assert.Equal(700, scroll.End.Y);

        // The finger moves 100 up and the list follows; it then has to run on by at least 20 more,
        // without passing its end.
        stage.Drag(50, 250, 50, 150);
        var afterDrag = scroll.Offset.Y;
        Assert.InRange(afterDrag, 80, 200);
        stage.Game.RunFor(2);
        Assert.InRange(scroll.Offset.Y, afterDrag + 20, 700);

        // When the finger holds it still for a moment, it stays there.
        scroll.Offset = default;
        stage.Press(50, 250);
        stage.Move(50, 200);
        stage.Move(50, 150);
        stage.Game.RunFor(0.5f);
        stage.Release(50, 150);
        stage.Game.RunFor(2);
        Assert.Equal(100, scroll.Offset.Y, 1f);

        // An offset below 0 lies before the start of the list, and it has to return to exactly 0.
        // Dragging down at the start does the same by finger.
        scroll.Offset = new Vector2(0, -80);
        stage.Game.RunFor(2);
        Assert.Equal(0, scroll.Offset.Y);

        stage.Drag(50, 150, 50, 290);
        stage.Game.RunFor(2);
        Assert.Equal(0, scroll.Offset.Y);
        // The drags began on keys, yet none of them counted as a click.
        Assert.Empty(log);

        // Key 5 covers 500 to 600. Its middle, 550, goes to the middle of the view, 150, which
        // gives 550 - 150 = 400, so a click at 150 hits it.
        scroll.ShowInMiddle(content.Find("5")!);
        Assert.Equal(400, scroll.Offset.Y);
        stage.Click(50, 150);
        Assert.Equal(["5"], log);
    }

    [Fact]
    public void NestedListsShareDragsByTheirAxes()
    {
        var inner = Strip("Inner", isHorizontal: true, Box(1000));
        var outer = Strip(
            "Outer",
            isHorizontal: false,
            new GameObject("Tall").Size(100, 2000)[inner.GameObject.Fill()]
        );
        using var stage = new CanvasStage(outer.GameObject.Size(300).At(At.TopLeft));

        // Both drags begin over the inner list. The first runs along its axis and must leave the
        // outer one at exactly 0; the second runs across it and is passed on to the outer one.
        stage.Drag(250, 150, 150, 150);
        Assert.True(inner.Offset.X > 50);
        Assert.Equal(0, outer.Offset.Y);

        stage.Drag(150, 250, 150, 150);
        Assert.True(outer.Offset.Y > 50);

        static Scroll Strip(string name, bool isHorizontal, GameObject content)
        {
            var scroll = new Scroll
            {
                Content = content.At(At.TopLeft),
                IsHorizontal = isHorizontal,
                IsVertical = !isHorizontal,
            };
            new GameObject(name) { content, new Image(), scroll }.Size(300);
            return scroll;
        }
    }

    [Fact]
    public void PointsConvertBothWaysOnTurnedAndScaledObjects()
    {
        // The box covers 100 to 200, so its middle is at 150, and turning and zooming leave it
        // there. At 2 pixels per unit that is 300. The corner is 50 * 2 * 2 = 200 pixels away on
        // each axis, and the turn takes it from the upper right to the upper left.
        var node = Box().At(At.TopLeft, 100, 100).Turn(90).Zoom(2);
        using var stage = new CanvasStage(node);
        Display.Current.Pixels = new Vector2(2560, 1440);

        var corner = node.Rect.ToScreen(new Vector2(50, 50));

        Assert.Equal(300, node.Rect.Middle.X, 0.01f);
        Assert.Equal(300 - 200, corner.X, 0.01f);
        Assert.Equal(300 - 200, corner.Y, 0.01f);
        Assert.Equal(50, node.Rect.FromScreen(corner).X, 0.01f);
        Assert.Equal(50, node.Rect.FromScreen(corner).Y, 0.01f);
    }

    /// <summary>A screen that belongs to a canvas with others.</summary>
    private sealed class Window : Component, IScreen;
}
