/*
 * Checks how the tester's overlay is opened, who hears the input meanwhile, and what its pages are
 * told. A Desk plays the tester with strokes, keys and presses, and Overlays.Current decides
 * whether the game's InputState or the overlay's own gets keys and pointer. StovePage notes the
 * calls that it receives, so that their order can be compared.
 */
using Orlith.TesterGUI;

namespace Orlith.Tests;

public sealed class OverlayTests
{
    private const string ThreeCorners = """
        { "TesterGUIConfigNode": { "launcherConfiguration": { "sequence": ["TopLeft", "BottomRight", "TopLeft"] } } }
        """;

    /// <summary>
    /// The points are parts of the screen's width and height. A single number sets both, so .05
    /// lies near the upper left corner.
    /// </summary>
    private static readonly Vector2 TopLeft = new(.05f);
    private static readonly Vector2 TopRight = new(.95f, .05f);
    private static readonly Vector2 BottomRight = new(.95f);
    private static readonly Vector2 Middle = new(.5f);

    [Fact]
    public void OneStrokeThroughTheRightCornersOpensIt()
    {
        using var desk = new Desk(ThreeCorners);

        desk.Stroke(TopLeft, Middle, BottomRight);
        // Together the two strokes touch the right corners in the right order, but lifting the
        // finger must forget the first two.
        desk.Stroke(Middle, TopLeft);
        Assert.False(desk.Overlay.IsVisible, "Two strokes are not one.");
        desk.Stroke(TopLeft, BottomRight, TopRight, TopLeft);
        Assert.False(desk.Overlay.IsVisible, "A wrong corner begins anew.");
        // A wrong corner before the sequence does no harm, and the middle is no corner, so it may
        // be crossed on the way.
        desk.Stroke(TopRight, TopLeft, Middle, BottomRight, Middle, TopLeft);

        Assert.True(desk.Overlay.IsVisible);
    }

    [Theory]
    [InlineData("""{ "debug_password": "Knock" }""", "Knock", true)]
    [InlineData("""{ "debug_password": "Knock" }""", "knock", false)]
    [InlineData("""{ "debug_password": "Knock", "testergui_enabled": "false" }""", null, false)]
    [InlineData("""{ "debug_password": "" }""", null, false)]
    [InlineData("{}", null, false)]
    public void PlayersNeedThePasswordThatOnlyTheRemoteValuesKnow(string values, string? typed, bool isOpened)
    {
        using var desk = new Desk(remoteValues: values, isDeveloper: false);

        desk.Tap(Key.F10);
        desk.Overlay.Show();
        Assert.False(desk.Overlay.IsVisible);
        // The password is asked for only if the remote values have one that isn't empty and don't
        // switch the overlay off. In the other rows typed is null and nothing at all may open.
        Assert.Equal(typed != null, Overlays.Current.Open.Count > 0);
        if (typed != null)
            desk.Paper.Set("Enter password", typed);
        desk.Game.Step();

        Assert.Equal(isOpened, desk.Overlay.IsVisible);
    }

    [Fact]
    public void TheGameHearsNothingWhileItIsOpenAndKeysAreNotLeftHeld()
    {
        using var desk = new Desk();
        InputState.Current.Press(Key.W);
        desk.Game.Step();
        Assert.Same(InputState.Current, Overlays.Current.ShareKeys());

        desk.Tap(Key.F10);
        var hearing = (Overlays.Current.ShareKeys(), Overlays.Current.SharePointer());
        desk.Game.Step();
        Assert.Equal((Overlays.Current.Input, Overlays.Current.Input), hearing);
        // The test never releases W. Opening the overlay has to do it, or the game would go on
        // walking with nobody at the key.
        Assert.False(InputState.Current.Keys.IsDown(Key.W));

        desk.Tap(Key.Escape);
        Assert.False(desk.Overlay.IsVisible);
        Assert.Same(InputState.Current, Overlays.Current.ShareKeys());
    }

    [Fact]
    public void AKeyThatIsHeldForAWhileOpensOrShutsItOnce()
    {
        using var desk = new Desk();

        Hold(Key.F10);
        Assert.True(desk.Overlay.IsVisible);
        Hold(Key.Escape);
        Assert.False(desk.Overlay.IsVisible);

        void Hold(Key key)
        {
            for (var frame = 0; frame < 10; frame++)
            {
                // The input is asked for in each frame, because opening or shutting the overlay
                // changes who hears the keys. The key then arrives at the other input while still
                // held, and must not count there as a new press.
                Overlays.Current.ShareKeys().Press(key);
                desk.Game.Step();
                Assert.False(InputState.Current.Keys.WasPressed(Key.Escape), "The game's menu would open.");
            }
            Overlays.Current.ShareKeys().Release(key);
            desk.Game.Step();
        }
    }

    [Fact]
    public void APageIsToldWhenItIsNeededAndWhenTheServicesEnd()
    {
        ReflectionUtility.Register(typeof(StovePage).Assembly);
        using var desk = new Desk(
            """{ "TesterGUIConfigNode": { "generalConfiguration": { "fillContentMoment": "OnTesterGUIOpened" } } }"""
        );
        // Starting the services doesn't yet initialise the page; that waits for the first Show.
        Assert.Empty(StovePage.News);

        desk.Overlay.Show();
        desk.Overlay.Hide();
        desk.Overlay.Show();
        Core.Deinitialize();
        desk.Game.WaitFor(() => !Core.IsInitialized, 5);

        // Each Show fills the page again, but "lit" comes once only, before the first filling.
        Assert.Equal(["lit", "filled", "filled", "out"], StovePage.News);
    }

    [Fact]
    public void AfterAFailureOfTheScreenItOpensAnew()
    {
        using var desk = new Desk();
        desk.Overlay.Show();

        // This shuts the overlay without its own Hide, so IsVisible has to follow what is really
        // open.
        Overlays.Current.HideAll();
        Assert.False(desk.Overlay.IsVisible);
        desk.Overlay.Show();

        // Exactly one heading may be there; a second would mean that the pages were added twice.
        Assert.Single(desk.Paper.Read(), "> Console");
    }

    [Fact]
    public void WhatWasLeftOpenOpensAgainAtTheNextStart()
    {
        using var desk = new Desk();
        desk.Open("Console");

        Core.Deinitialize();
        desk.Game.WaitFor(() => !Core.IsInitialized, 5);
        desk.Start();

        // Nobody calls Show after the restart. The overlay must come back by itself, with the page
        // open, which "v" marks.
        desk.Game.WaitFor(() => desk.Overlay.IsVisible, 5);
        Assert.Contains("v Console", desk.Paper.Read());
    }
}

public sealed class StovePage : ITesterGUIFoldout, IStartOnTesterGUIServiceInitialize
{
    /// <summary>
    /// The list belongs to one game, so that calls noted in one test don't turn up in another.
    /// </summary>
    private static readonly PerGame<List<string>> OfGame = new(static () => []);

    public static List<string> News => OfGame.Value;

    public string Name => "Stove";

    public void OnInitialize() => News.Add("lit");

    public void OnDeinitialize() => News.Add("out");

    public void FillContent(ElementFactory factory) => News.Add("filled");
}
