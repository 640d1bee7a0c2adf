/*
 * Checks the life of a single Tween: values per frame, delay, loops, pausing, completing, killing,
 * awaiting and ending with an object. Tweens start by themselves once created and advance when the
 * TestGame steps, so the tests configure them first and then run frames. Callbacks made by Tell
 * write into _told, and Told joins them, which lets a test compare which calls came and in what
 * order. Expected numbers mostly rely on a linear ease, where the value equals the share of time
 * passed.
 */
namespace Engine.Tests;

public sealed class TweenTests
{
    private sealed class Lamp : Component
    {
        public float Glow { get; set; }
        public Color Color { get; set; }
    }

    private readonly List<string> _told = [];

    private string Told => string.Join(" ", _told);

    /// <summary>
    /// Returns a callback that adds the given word when it is called, not now.
    /// </summary>
    private Action Tell(string what) => () => _told.Add(what);

    [Fact]
    public void ATweenSetsEachFramesValueThenCompletesAndEnds()
    {
        using var game = new TestGame();
        var values = new List<float>();
        var tween = Tween
            .To(() => 0, values.Add, 10f, 1)
            .SetEase(Ease.Linear)
            .OnComplete(Tell("complete"))
            .OnKill(Tell("kill"));

        game.Game.RunFor(.75f, .25f);
        Assert.True(tween.IsAlive());
        // Only the first of these four frames still belongs to the tween. The others must add no
        // values.
        game.Game.RunFor(1, .25f);

        Assert.Equal([2.5f, 5, 7.5f, 10], values);
        Assert.Equal("complete kill", Told);
        Assert.False(tween.IsAlive());
    }

    [Fact]
    public void WholeNumbersAreRoundedHalvesToEven()
    {
        using var game = new TestGame();
        var values = new List<int>();
        // Ten frames give .5, 1, 1.5 and so on. Halves go to the even neighbour, so .5 becomes 0,
        // while 1.5 and 2.5 both become 2.
        Tween.Count(0, 5, 1, values.Add).SetEase(Ease.Linear);
        // A float can't hold this number exactly, so the end shows that whole numbers aren't
        // passed through one.
        Tween.Count(0, 123_456_789, 1, value => _told.Add($"{value}"));

        game.Game.RunFor(1, .1f);

        Assert.Equal([0, 1, 2, 2, 2, 3, 4, 4, 4, 5], values);
        Assert.Equal("123456789", _told[^1]);
    }

    [Fact]
    public void TheStartValueIsReadWhenTheDelayIsOver()
    {
        using var game = new TestGame();
        var lamp = new Lamp { Glow = 5 };
        game.Add(lamp);
        Tween
            .To(lamp, l => l.Glow, (l, value) => l.Glow = value, 20, 1)
            .SetDelay(.3f)
            .SetEase(Ease.Linear)
            .OnStart(Tell("start"));

        game.Step(.25f);
        Assert.Equal(("", 5), (Told, lamp.Glow));
        // The delay of .3 isn't over after .25, so this change still becomes the start value. At
        // .5 the tween has run for .2 seconds: 10 + .2 * (20 - 10) = 12.
        lamp.Glow = 10;
        game.Step(.25f);

        Assert.Equal("start", Told);
        Assert.Equal(12, lamp.Glow, 1e-4f); // 0.2 s of the way
    }

    [Theory]
    [InlineData(LoopType.Restart, "0.3 0.6 0.9 0.2 0.5 0.8 0.1 0.4 0.7 1.0")]
    [InlineData(LoopType.Yoyo, "0.3 0.6 0.9 0.8 0.5 0.2 0.1 0.4 0.7 1.0")]
    [InlineData(LoopType.Incremental, "0.3 0.6 0.9 1.2 1.5 1.8 2.1 2.4 2.7 3.0")]
    public void LoopsCarryTheTimeBeyondTheirEndOver(LoopType type, string expected)
    {
        using var game = new TestGame();
        var values = new List<string>();
        Tween
            .Value(0, 1, 1, value => values.Add($"{value:0.0}"))
            .SetEase(Ease.Linear)
            .SetLoops(3, type)
            .OnStep(Tell("step"))
            .OnComplete(Tell("complete"));

        game.Game.RunFor(4, .3f);

        Assert.Equal(expected, string.Join(" ", values));
        // The last pass reports its step too, before the completion.
        Assert.Equal("step step step complete", Told);
    }

    /// <summary>
    /// With Yoyo an even number of passes ends at the start value and an odd number at the end
    /// value. An endless tween has no last pass and completes to 10.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 10)]
    [InlineData(-1, 10)]
    public void CompletingJumpsToTheEndInsideTheCall(int loops, float end)
    {
        using var game = new TestGame();
        float value = -1;
        var tween = Tween
            .Value(0, 10, 1, v => value = v)
            .SetDelay(5)
            .SetLoops(loops, LoopType.Yoyo)
            .OnStart(Tell("start"))
            .OnComplete(Tell("complete"))
            .OnKill(Tell("kill"));

        // Neither the delay nor a frame is waited for: start, completion and kill all come inside
        // this call. The second Kill finds an ended tween and adds nothing.
        tween.Kill(complete: true);
        tween.Kill();

        Assert.Equal(end, value);
        Assert.Equal("start complete kill", Told);
    }

    [Fact]
    public void KillingStopsWhereItIsAndALeftOverHandleHarmsNobody()
    {
        using var game = new TestGame();
        float first = 0;
        float second = 0;
        var old = Tween
            .Value(0, 1, 1, v => first = v)
            .SetEase(Ease.Linear)
            .OnComplete(Tell("complete"))
            .OnKill(Tell("kill"));
        game.Step(.5f);
        old.Kill();
        game.Step(.5f);
        Assert.Equal((.5f, "kill"), (first, Told));

        // The ended tween's run serves the next one.
        Tween.Value(0, 1, 1, v => second = v).SetEase(Ease.Linear);
        // The old handle must not reach the tween that now uses its run. Otherwise it would
        // complete it, or InCubic would give about .42 at .75 instead of .75. A default handle
        // belongs to no tween and does nothing either.
        old.Kill(complete: true);
        old.SetEase(Ease.InCubic).OnComplete(Tell("wrong"));
        default(Tween).Kill();
        game.Step(.5f);
        game.Step(.25f);

        Assert.Equal((.75f, "kill"), (second, Told));
    }

    [Fact]
    public void PausingResumingAndRestarting()
    {
        using var game = new TestGame();
        float value = 0;
        var tween = Tween.Value(0, 1, 1, v => value = v).SetEase(Ease.Linear);

        game.Step(.25f);
        tween.Pause();
        // Time spent in a pause doesn't count, so resuming goes on from .25.
        game.Step(5);
        Assert.Equal((.25f, true), (value, tween.IsPaused()));

        tween.Resume();
        game.Step(.25f);
        Assert.Equal(.5f, value);

        tween.Restart();
        // Restart sets the start value inside the call, not with the next frame.
        Assert.Equal(0, value);
        game.Step(.25f);
        Assert.Equal(.25f, value);
    }

    [Fact]
    public void UnscaledTweensRunInAPausedGame()
    {
        using var game = new TestGame();
        float scaled = 0;
        float real = 0;
        Tween.Value(0, 1, 1, v => scaled = v).SetEase(Ease.Linear);
        Tween.Value(0, 1, 1, v => real = v).SetEase(Ease.Linear).SetUpdate(isIndependentUpdate: true);
        // Both tweens exist already, so the scale takes effect on running ones as well.
        Time.Scale = 0;

        game.Step(.5f);

        Assert.Equal((0, .5f), (scaled, real));
    }

    [Fact]
    public void ATweenEndsWithItsObject()
    {
        using var game = new TestGame();
        var lamp = new Lamp();
        game.Add(lamp);
        // The three tweens are tied to the object in different ways: by the component as target,
        // by EndWith and by the transform that is moved.
        Tween.To(lamp, l => l.Color, (l, value) => l.Color = value, Color.White, 1).OnKill(Tell("own"));
        Tween.Value(0, 1, 1, _ => _told.Add("value")).EndWith(lamp).OnKill(Tell("bound"));
        lamp.Transform.MoveTo(Vector3.One, 1).OnKill(Tell("moved"));
        game.Step(.25f);

        lamp.GameObject.Destroy();
        game.Step(.25f);

        // "value" stands there once, from the step before the destruction. Afterwards only the
        // kills come, without another update.
        Assert.Equal("value own bound moved", Told);
    }

    [Fact]
    public void ATweenCanBeAwaited()
    {
        using var game = new TestGame();
        async Task Play()
        {
            await Tween.Value(0, 1, .5f, _ => { });
            _told.Add("first");
            await new Sequence().AppendInterval(.5f);
            _told.Add("second");
        }

        // Play runs up to its first await before it returns. The sequence is created only when the
        // first tween has ended, so its half second starts counting there.
        var play = Play();
        game.Game.RunFor(.5f, .1f);
        Assert.Equal("first", Told);
        game.Game.RunFor(.7f, .1f);
        Assert.Equal(("first second", true), (Told, play.IsCompletedSuccessfully));
    }

    [Fact]
    public void FailuresAreReportedAndStopOnlyTheirOwnTween()
    {
        using var game = new TestGame();
        float value = 0;
        Tween.Value(0, 1, 1, _ => throw new InvalidOperationException("setter"));
        Tween.Value(0, 1, 1, v => value = v).OnUpdate(() => throw new InvalidOperationException("callback"));

        game.Step(.5f);
        game.Step(.6f);

        // The failing setter is reported once, as its tween ends with the error. The failing
        // callback is reported in both steps, because its tween runs on and still reaches 1.
        Assert.Equal(["setter", "callback", "callback"], game.TakeErrors().Select(error => error.Message));
        Assert.Equal(1, value);
    }

    [Fact]
    public void AllTweensOfAnObjectCanBeKilled()
    {
        using var game = new TestGame();
        var lamp = new Lamp();
        game.Add(lamp);
        lamp.Transform.MoveTo(new(3, 0, 0), 1);
        lamp.Transform.ScaleTo(2, 1);

        // The two tweens are found by their common target and jump to their ends without a frame.
        Tween.KillAll(lamp.Transform, complete: true);

        Assert.Equal((new Vector3(3, 0, 0), new Vector3(2)), (lamp.Transform.Position, lamp.Transform.LocalScale));
    }

    [Fact]
    public void OnceWarmTweensMakeNoGarbage()
    {
        using var game = new TestGame();
        var body = game.Add(new GameObject("Body")).Transform;
        void Play()
        {
            for (var i = 0; i < 20; i++)
            {
                body.MoveYTo(i, .1f).SetEase(Ease.OutBack);
                body.LocalRotateTo(new(0, 90, 0), .1f);
                body.ShakeScale(.1f, .2f);
                new Sequence().Append(body.ScaleTo(1, .05f)).Join(body.LocalMoveXTo(1, .05f)).SetLoops(2);
            }
            // Fifteen steps of .01 outlast all the tweens above, including the sequence with its
            // two passes of .05. Each round thus ends its tweens before the next one starts new
            // ones.
            for (var i = 0; i < 15; i++)
                game.Step(.01f);
        }
        // The first rounds may allocate while things are set up. Only a round after them is
        // measured.
        for (var i = 0; i < 5; i++)
            Play();

        Assert.Equal(0, Garbage.Of(Play));
    }
}
