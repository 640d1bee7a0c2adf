/*
 * Tries small scene helpers one by one in a TestGame: showing and hiding with ObjEnabler, swinging
 * with ObjectRotator, repeated calls with CoroutineInvoker and the end of a video with
 * VideoFinished. The tests let game time pass where needed and then read the state or a counter.
 */
using SkiaSharp;

namespace Velmora.Tests;

public sealed class ObjectTests
{
    [Theory]
    [InlineData(false, false, false, true)]
    [InlineData(false, true, true, false)]
    [InlineData(true, false, false, true)]
    [InlineData(true, true, true, false)]
    public void AnEventShowsOrHidesAnObject(bool onlyRenderers, bool disable, bool isSeenFirst, bool isSeenThen)
    {
        using var game = new TestGame();
        var look = new MeshRenderer();
        var enabler = new ObjEnabler { OnlyRenderers = onlyRenderers, Disable = disable };
        game.Add(new GameObject("Door") { look, enabler });
        // With OnlyRenderers the object itself stays active and just its look is hidden. Otherwise
        // the whole object starts inactive, and Trigger must still work on it.
        Assert.Equal((isSeenFirst, onlyRenderers || isSeenFirst), (look.IsActive, enabler.GameObject.Active));

        enabler.Trigger();

        Assert.Equal(isSeenThen, look.IsActive);
    }

    [Fact]
    public void ASignSwingsToBothSidesOfItsPlace()
    {
        using var game = new TestGame();
        var sign = new ObjectRotator { Speed = new(0, 90, 0), Mode = RotationMode.PingPong };
        game.Add(new GameObject("Sign", turn: new(0, 100, 0)) { sign });
        // Both start at the far end, so the first step replaces them. The swing goes 45 degrees
        // either way from 100, to 55 and 145, and stays clear of the jump at 360.
        var (least, most) = (360f, 0f);

        for (var i = 0; i < 120; i++)
        {
            game.Step();
            least = MathF.Min(least, sign.Transform.Angles.Y);
            most = MathF.Max(most, sign.Transform.Angles.Y);
        }

        Assert.Equal(55, least, 1f);
        Assert.Equal(145, most, 1f);
    }

    [Fact]
    public void CallsAreRepeatedUntilTheyAreStopped()
    {
        using var game = new TestGame();
        var drips = 0;
        var tap = game.Add(new CoroutineInvoker { Span = .5f, Main = { () => drips++ } });
        game.RunFor(1);
        Assert.Equal(0, drips);

        tap.DoIt();
        game.RunFor(1.7f);
        // Calls come at .5, 1 and 1.5 seconds; the first one waits for a Span too.
        Assert.Equal(3, drips);
        tap.Stop();
        game.RunFor(1);
        Assert.Equal(3, drips);

        tap.Span = 0;
        tap.DoIt();
        // With a Span of 0 the first call comes at once and the next with the following step.
        Assert.Equal(4, drips);
        game.Step();
        Assert.Equal(5, drips);
    }

    private sealed class Blink : VideoClip
    {
        public override float Seconds => .2f;

        public override void Draw(SKCanvas canvas, float seconds) { }
    }

    [Fact]
    public void ACopiedCinemaTellsOfItsEndToo()
    {
        using var game = new TestGame();
        var audience = game.Add(new GameObject("Audience"));
        var cinema = new GameObject("Cinema")
        {
            new VideoPlayer { Clip = new Blink() },
            new VideoFinished { OnFinished = { () => audience.Add(new GameObject("Applause")) } },
        };
        game.Add(cinema);
        cinema.Clone();

        game.RunFor(1);

        // One applause from each cinema: the copy keeps the listener, and the clip ends after .2
        // seconds without telling twice.
        Assert.Equal(2, audience.Transform.Children.Count);
    }
}
