/*
 * Checks the order and timing of sequences: appended, joined and inserted parts, callbacks, loops,
 * nesting, completing and killing. Say builds a tween that writes its start, completion and kill
 * into _told, and Told joins these notes so that a whole course of events can be compared as one
 * string. The list belongs to the instance, which xUnit makes anew for each test case.
 */
namespace Engine.Tests;

public sealed class SequenceTests
{
    private readonly List<string> _told = [];

    private string Told => string.Join(" ", _told);

    /// <summary>
    /// Notes "+" at the start, "-" on completion and "x" on kill. The value itself is ignored.
    /// </summary>
    private Tween Say(string name, float seconds) =>
        Tween
            .Value(0, 1, seconds, _ => { })
            .OnStart(() => _told.Add("+" + name))
            .OnComplete(() => _told.Add("-" + name))
            .OnKill(() => _told.Add("x" + name));

    [Theory]
    [InlineData(.05f)]
    [InlineData(.25f)]
    [InlineData(5)]
    public void PartsPlayAtTheirPlacesHoweverLongTheFrames(float frame)
    {
        using var game = new TestGame();
        var times = new List<string>();
        double start = Time.Now;
        // A runs from 0 to 1 and B from 1 to 3. C joins at B's start, waits .25 and runs from 1.25
        // to 1.75. The interval then ends at 3.5, where the appended callback is called.
        var sequence = new Sequence()
            .Append(Say("A", 1))
            .Append(Say("B", 2))
            .Join(Say("C", .5f).SetDelay(.25f))
            .AppendInterval(.5f)
            .AppendCallback(() => _told.Add("call"))
            .InsertCallback(.5f, () => _told.Add("early"))
            .OnComplete(() => _told.Add("done"))
            .OnKill(() => times.Add($"{Time.Now - start:0.00}"));

        game.Game.RunUntil(() => !sequence.IsAlive(), 10, frame);

        // One frame of 5 seconds covers everything. B, which starts first, is then brought to its
        // end before C begins, while short frames let C finish inside B. The end is noted at the
        // frame's time, so 5.00 instead of 3.50.
        var expected =
            frame < 5 ? "+A early -A +B +C -C -B call xA xB xC done" : "+A early -A +B -B +C -C call xA xB xC done";
        Assert.Equal(expected, Told);
        Assert.Equal([frame < 5 ? "3.50" : "5.00"], times);
    }

    [Fact]
    public void ACallFindsEverythingWhereItBelongsAtItsMoment()
    {
        using var game = new TestGame();
        float value = 0;
        // Both callbacks fall into a single step of 2 seconds. The value has to be brought to .25
        // and .75 before each call, not straight to 1.
        new Sequence()
            .Append(Tween.Value(0, 1, 1, v => value = v).SetEase(Ease.Linear))
            .InsertCallback(.25f, () => _told.Add($"{value:0.00}"))
            .InsertCallback(.75f, () => _told.Add($"{value:0.00}"));

        game.Step(2);

        Assert.Equal("0.25 0.75", Told);
    }

    [Fact]
    public void LoopsGoBackAndForthOrStartOver()
    {
        using var game = new TestGame();
        var body = game.Add(new GameObject("Body")).Transform;
        Sequence There() =>
            new Sequence()
                .Append(body.LocalMoveXTo(1, 1).SetEase(Ease.Linear))
                .Append(body.LocalMoveYTo(1, 1).SetEase(Ease.Linear));
        string Place() => $"{body.LocalPosition.X:0.0}/{body.LocalPosition.Y:0.0}";

        // On the way back the parts run in reverse: Y returns to 0 before X does. At 2.5 seconds,
        // half a second into the return, the place is 1.0/0.5.
        var swing = There().SetLoops(-1, LoopType.Yoyo);
        var places = new List<string>();
        for (var i = 0; i < 9; i++)
        {
            game.Step(.5f);
            places.Add(Place());
        }
        Assert.Equal(
            "0.5/0.0 1.0/0.0 1.0/0.5 1.0/1.0 1.0/0.5 1.0/0.0 0.5/0.0 0.0/0.0 0.5/0.0",
            string.Join(" ", places)
        );
        // The endless swing would go on writing the same position, so it has to end before the
        // next sequence starts.
        swing.Kill();

        body.LocalPosition = default;
        There().SetLoops(2).OnComplete(() => _told.Add("done"));
        // A pass lasts 2 seconds, so 2.5 is half a second into the second one: X is at .5 and Y is
        // back at 0.
        game.Step(2.5f);
        Assert.Equal("0.5/0.0", Place());
        game.Step(1.5f);
        Assert.Equal(("1.0/1.0", "done"), (Place(), Told));
    }

    [Fact]
    public void CompletingFinishesEveryPartAndKillingNone()
    {
        using var game = new TestGame();
        // Complete plays all parts inside the call, without a frame. The parts are killed only
        // after the last one has completed.
        new Sequence().Append(Say("A", 1)).Append(Say("B", 1)).OnComplete(() => _told.Add("done")).Complete();
        Assert.Equal("+A -A +B -B xA xB done", Told);

        _told.Clear();
        var sequence = new Sequence().Append(Say("A", 1)).Append(Say("B", 1)).OnComplete(() => _told.Add("done"));
        game.Step(.5f);
        sequence.Kill();
        game.Step(5);
        // B never started, yet it gets its kill call too. Nothing completes.
        Assert.Equal("+A xA xB", Told);
    }

    [Fact]
    public void AnEmptyOneCompletesAndOneWithinAnotherPlays()
    {
        using var game = new TestGame();
        new Sequence().OnComplete(() => _told.Add("empty"));
        // The inner sequence takes 2 seconds, so C has just started at 2.5. No kills are noted, as
        // the outer sequence still lives.
        new Sequence().Append(new Sequence().Append(Say("A", 1)).Append(Say("B", 1))).Append(Say("C", 1));

        game.Step(.5f);
        game.Step(2);

        Assert.Equal("empty +A -A +B -B +C", Told);
    }

    [Fact]
    public void RealTimeOfAPartMakesTheWholeSequenceRunOnIt()
    {
        using var game = new TestGame();
        // Only A asks for real time, but B must follow it, or it would stand still at a scale of
        // 0.
        new Sequence().Append(Say("A", 1).SetUpdate(true)).Append(Say("B", 1));
        Time.Scale = 0;

        game.Step(3);

        Assert.Equal("+A -A +B -B xA xB", Told);
    }
}
