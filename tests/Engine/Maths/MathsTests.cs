/*
 * Checks the number, vector and dice helpers against values worked out by hand, mostly at the
 * edges: overshoot, half turns, empty lines, negative indices. The dice tests draw thousands of
 * times while a TestGame is alive and allow for chance in their ranges. The last test reads the
 * methods of VectorExtensions by reflection and takes the expected result from each name.
 */
namespace Engine.Tests;

public sealed class MathsTests
{
    /// <summary>
    /// The step is a distance without a sign: from 5 to 1 with 3 it goes down to 2. A step of 9
    /// from 1 stops at 5.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 2, 3)]
    [InlineData(1, 5, 9, 5)]
    [InlineData(5, 1, 3, 2)]
    public void MovesNeverPassTheirGoal(float from, float to, float most, float expected)
    {
        Assert.Equal(expected, Numbers.MoveTowards(from, to, most));
        Assert.Equal(new Vector3(0, expected, 0), new Vector3(0, from, 0).MoveTowards(new(0, to, 0), most));
    }

    /// <summary>
    /// The result is signed and lies from -180 up to, but not including, 180 in these cases: 540 is
    /// half a turn from 0 and gives -180, as does -90 to 90.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 20)]
    [InlineData(10, 350, -20)]
    [InlineData(0, 540, -180)]
    [InlineData(-90, 90, -180)]
    public void AnglesTakeTheShortWay(float from, float to, float expected) =>
        Assert.Equal(expected, Numbers.AngleBetween(from, to), 0.001f);

    [Fact]
    public void TurnsKeepTheLengthAndReachTheGoal()
    {
        var from = new Vector3(0, 0, 2);

        Assert.Equal(30, Vectors.Angle(from, from.TurnTowards(Vector3.UnitX, 30)), 0.01f);
        // Straight backwards there is no single axis to turn about, yet the length must stay 2.
        Assert.Equal(2, from.TurnTowards(-Vector3.UnitZ, 30).Length(), 0.001f);
        // 100 degrees is more than the 90 needed, so it ends on the goal's direction but keeps its
        // own length of 2, not 9.
        Assert.Equal(new Vector3(2, 0, 0), from.TurnTowards(Vector3.UnitX * 9, 100));
        Assert.Equal(Vector3.Zero, Vector3.Zero.Normalized());
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    [InlineData(240)]
    public void FollowingIsTheSameAtEveryFrameRate(int frames)
    {
        // The velocity is carried from call to call by reference. The goal of 0.908 equals 1 -
        // 5e^-4, where a critically damped spring of rate 2 / 0.5 stands after one second, however
        // that second is cut up.
        float velocity = 0;
        float place = 0;
        for (int i = 0; i < frames; i++)
            place = Numbers.Follow(place, 1, ref velocity, 0.5f, 1f / frames);

        Assert.Equal(0.908f, place, 0.002f);
    }

    [Fact]
    public void DiceKeepTheirBoundsAndWeights()
    {
        using var game = new TestGame();
        var counts = new int[4];
        for (int i = 0; i < 4000; i++)
        {
            // The upper bound is exclusive, so only 3 and 4 may come.
            Assert.InRange(Dice.Range(3, 5), 3, 4);
            Assert.InRange(Dice.Direction.Length(), 0.999f, 1.001f);
            Assert.InRange(Dice.InCircle.Length(), 0, 1.001f);
            counts[Dice.PickWeighted([1, 0, 3, -2])]++;
        }

        // Weights of zero and below are never picked. Index 2 should come three times as often as
        // index 0, about 3000 against 1000, and with no positive weight the answer is -1.
        Assert.Equal((0, 0), (counts[1], counts[3]));
        Assert.InRange((float)counts[2] / counts[0], 2.5f, 3.5f);
        Assert.Equal(-1, Dice.PickWeighted([0, 0]));
    }

    [Fact]
    public void NumbersCrowdAroundTheirMiddle()
    {
        using var game = new TestGame();
        const int Draws = 4000;
        var near = 0;
        var sum = 0f;
        for (var i = 0; i < Draws; i++)
        {
            var drawn = Dice.Gauss(10, 2);
            sum += drawn;
            if (MathF.Abs(drawn - 10) < 2)
                near++;
        }

        // About 68.3 percent of a normal distribution lies within one deviation of its mean. With
        // 4000 draws both tolerances are more than five standard errors wide, so chance hardly
        // breaks them.
        Assert.Equal(10, sum / Draws, .2f);
        Assert.Equal(.683f, near / (float)Draws, .04f);
    }

    [Fact]
    public void ABowLeansAndPointsHaveAMiddle()
    {
        // Halfway, the ends weigh a quarter each and the control point a half: x = 0.5 + 0.5, y =
        // 1.
        Assert.Equal(new Vector3(1, 1, 0), Vectors.CubicBezier(default, new(1, 2, 0), new(2, 0, 0), .5f));
        Assert.Equal(new Vector3(1, 1, 0), Vectors.CenterOfVectors(new(0, 3, 0), new(2, 0, 0), new(1, 0, 0)));
        Assert.Equal(250, Numbers.Map(15, 0, 10, 100, 200));
    }

    [Fact]
    public void PointsAreRoundedComparedAndFoundOnLines()
    {
        // Halves go to the even digit: 1.25 becomes 1.2, but 2.75 becomes 2.8.
        Assert.Equal(new Vector3(1.2f, 2.8f, -.5f), new Vector3(1.25f, 2.75f, -.5f).Round(1));
        Assert.Equal(new Vector3(0, 2, 2), new Vector3(.5f, 1.5f, 2.5f).Round(0));
        // The tolerance grows with the size of the values: a gap of 0.0005 is nothing at 1000 but
        // counts at 1.
        Assert.True(Vectors.Approximately(new(1000, 0, 0), new(1000.0005f, 0, 0)));
        Assert.False(Vectors.Approximately(new(1, 0, 0), new(1.0005f, 0, 0)));
        Assert.Equal(Vector3.UnitY, new Vector3(.001f, 2, 0).NormalizeApproximately(.01f));
        Assert.True(new Vector3(0, float.NaN, 0).IsNaN());

        Assert.Equal(new Vector3(3, 0, 0), Vectors.FindNearestPointOnLine(default, new(9, 0, 0), new(3, 4, 0)));
        // Beyond the end the nearest point is the end itself. A line whose ends coincide gives
        // that point.
        Assert.Equal(new Vector3(9, 0, 0), Vectors.FindNearestPointOnLine(default, new(9, 0, 0), new(30, 4, 0)));
        Assert.Equal(Vector3.One, Vectors.FindNearestPointOnLine(Vector3.One, Vector3.One, default));
        // 4 and not 5, because this line goes on beyond the origin.
        Assert.Equal(4, new Vector3(-3, 4, 0).DistanceToLine((default, Vector3.UnitX)));
        Assert.Equal([12, 0, -3], Numbers.ParseToInt("12", "x", "-3"));
        Assert.Equal((false, true), (default(Quaternion).IsValid(), Quaternion.Identity.IsValid()));
    }

    [Theory]
    [InlineData(15, 0, 10, 100, 200, 250, 200)]
    [InlineData(-5, 0, 10, 100, 200, 50, 100)]
    [InlineData(5, 0, 10, 200, 100, 150, 150)]
    [InlineData(15, 0, 10, 200, 100, 50, 100)]
    public void RangesGoOnUnlessTheyAreHeld(
        float value,
        float from,
        float to,
        float newFrom,
        float newTo,
        float mapped,
        float held
    )
    {
        Assert.Equal(mapped, Numbers.Map(value, from, to, newFrom, newTo));
        Assert.Equal(held, Numbers.MapClamp(value, from, to, newFrom, newTo));
    }

    /// <summary>
    /// A negative index counts from the end, so -1 of 5 gives 4. The looping variant answers -1
    /// instead, leaves 3 alone, and past the end gives 0 for 12 and 1 for 17, the remainders by
    /// loopAfter.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 3)]
    [InlineData(-1, 4, -1)]
    [InlineData(-5, 0, -1)]
    [InlineData(12, 2, 0)]
    [InlineData(17, 2, 1)]
    public void IndicesRunRound(int index, int inBounds, int looped)
    {
        Assert.Equal(inBounds, Numbers.IndexInBounds(index, 5));
        Assert.Equal(looped, Numbers.IndexInBoundsLoopAfter(index, 5, loopAfter: 2));
    }

    /// <summary>
    /// A tiny gap counts as the same place (0) and is reported as a distance of exactly 0. A
    /// distance equal to the threshold is still near (-1).
    /// </summary>
    [Theory]
    [InlineData(5e-6f, 2, 0)]
    [InlineData(2, 2, -1)]
    [InlineData(2, 1.9f, 1)]
    public void NearIsToldFromFar(float apart, float threshold, int expected)
    {
        var goal = new Vector3(0, apart, 0);

        Assert.Equal(expected, Vectors.DistanceCheck(default, goal, threshold));
        Assert.Equal(expected, Vectors.DistanceCheck(default, goal, threshold, out var distance));
        Assert.Equal(expected == 0 ? 0 : apart, distance);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ALineMeetsAPlaneAlsoBehindItsStart(float normal)
    {
        // With an upright normal only the height of 1 matters, not X and Z. The line through (0,
        // 5, 0) and (1, 4, 0) falls by 1 for each step in x and so meets it at x = 4. A normal of
        // length 2 must change nothing.
        var floor = new Vector3(9, 1, 9);

        Assert.Equal(new(4, 1, 0), Vectors.RayVsPlane(new(0, 5, 0), new(1, 4, 0), floor, new(0, normal, 0)));
        Assert.Equal(new(-1, 1, 0), Vectors.RayVsPlane((default, new(-1, 1, 0)), floor, new(0, normal, 0)));
    }

    [Fact]
    public void EachLetterPicksItsPart()
    {
        // The filter drops instance methods inherited from object. The fixed count makes the test
        // fail if methods are missing, rather than pass over an empty list.
        var picks = typeof(VectorExtensions).GetMethods().Where(static one => one.IsStatic).ToArray();
        Assert.Equal(77, picks.Length);

        foreach (var pick in picks)
        {
            float[] parts = pick.Invoke(null, [new Vector3(1, 2, 3)]) switch
            {
                Vector2 flat => [flat.X, flat.Y],
                Vector3 full => [full.X, full.Y, full.Z],
                _ => [],
            };
            // The parts 1, 2 and 3 stand for X, Y and Z, and 0 for an empty place, so a result of
            // (1, 0, 3) must belong to a name ending in X0Z.
            Assert.Equal(pick.Name["As".Length..], string.Concat(parts.Select(static part => "0XYZ"[(int)part])));
        }
    }
}
