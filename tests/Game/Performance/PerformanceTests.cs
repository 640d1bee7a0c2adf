/*
 * Checks how a quality level is guessed from facts about the machine, measured by a benchmark,
 * kept for the next start and lowered while frames stay slow. The game's clock is driven by hand:
 * the length passed to Step is the frame time that the controller sees, so a test can play a fast
 * or a slow machine. Settings, display and machine facts are reached through static members, so a
 * test creates its TestGame first and then calls Make or sets them. Destroying the controller,
 * stepping and reading Instance again plays a restart.
 */
namespace Torvik.Performance.Tests;

public sealed class PerformanceTests
{
    /// <summary>
    /// Sets the tiers before Instance is first read. The numbers act as the share of the screen's
    /// rate that a tier needs: .5 at 60 Hz means 30 frames a second for Medium.
    /// </summary>
    private static PerformanceController Make()
    {
        PerformanceConfig.Instance.Tiers =
        [
            new(Quality.Low, .2f),
            new(Quality.Medium, .5f),
            new(Quality.High, 1),
            new(Quality.Ultra, 2.5f),
        ];
        return PerformanceController.Instance;
    }

    /// <summary>
    /// A test with a fixed result, where null means that it cannot tell.
    /// </summary>
    private sealed class Answer(float? result) : PerformanceTest
    {
        protected override float? Result => result;
    }

    /// <summary>
    /// A result becomes the index of the highest step in Results that it reaches: 10 gives 2, 5
    /// gives 1, 4 gives 0. The first test weighs 3 against 1, so 10 and 4 still give 2. A null
    /// takes no part, and only when both are null is there no guess.
    /// </summary>
    [Theory]
    [InlineData(10, 10, 2)]
    [InlineData(10, 4, 2)]
    [InlineData(5, 10, 1)]
    [InlineData(null, 0, 0)]
    [InlineData(null, null, null)]
    public void AGuessIsTheMiddleOfWhatTheTestsSay(int? weighty, int? light, int? expected)
    {
        PerformanceTest[] tests =
        [
            new Answer(weighty) { Results = [0, 5, 10], FinalResultRatio = 3 },
            new Answer(light) { Results = [0, 5, 10] },
        ];

        Assert.Equal(expected, PerformanceTest.Guess(tests));
    }

    [Fact]
    public void ADriverThatDoesNotTellItsMemoryHasNoSay()
    {
        using var game = new TestGame();
        var test = new GraphicsMemoryTest { Results = [0, 900] };
        Assert.Null(PerformanceTest.Guess([test]));

        // The same test object is asked again, so it must read the machine's facts at each guess.
        // 1024 reaches the step of 900.
        Machine.Graphics = GraphicsFacts.None with { Memory = 1024 };
        Assert.Equal(1, PerformanceTest.Guess([test]));
    }

    /// <summary>
    /// Version 4.6 lies above the step of 43, while 3.3 and ES 3.2 lie below it. The driver's own
    /// number must not be read instead: 22.3 would count as 223 and pass. A text without a version
    /// gives no guess.
    /// </summary>
    [Theory]
    [InlineData("None", null)]
    [InlineData("OpenGL 3.3 (Core Profile) Mesa 22.3.6", 0)]
    [InlineData("OpenGL 4.6.0 NVIDIA 535.129.03", 1)]
    [InlineData("OpenGL OpenGL ES 3.2 V@0502", 0)]
    public void NewerShadersAllowABetterPicture(string version, int? expected)
    {
        using var game = new TestGame();
        Machine.Graphics = GraphicsFacts.None with { Version = version };

        Assert.Equal(expected, PerformanceTest.Guess([new ShaderLevelTest { Results = [0, 43] }]));
    }

    /// <summary>
    /// 30 of 60 frames are .5 and just reach Medium, but 28 are .47 and fall to Low. The resolution
    /// is the measured rate over one less than the rate aimed at, 59 for Medium and 29 for Low, and
    /// at most 1.
    /// </summary>
    [Theory]
    [InlineData(60, 60, Quality.High, 1)]
    [InlineData(60, 30, Quality.Medium, 30 / 59f)]
    [InlineData(60, 28, Quality.Low, 28 / 29f)]
    [InlineData(50, 50, Quality.High, 1)]
    public void ABenchmarkFindsTheQualityThatTheMachineHolds(int screen, float fps, Quality found, float resolution)
    {
        using var game = new TestGame();
        Display.Current.RefreshRate = screen;
        var controller = Make();
        // Low enough not to cut off the 30 / 59 that one row expects.
        PerformanceConfig.Instance.LowestResolution = .1f;

        var benchmark = controller.StartBenchmarking();
        // The bound of 200 frames lets a benchmark that does not finish fail the assertion below
        // instead of hanging the run.
        for (var i = 0; i < 200 && !benchmark.IsCompleted; i++)
            game.Step(1 / fps);

        Assert.True(benchmark.IsCompletedSuccessfully);
        Assert.Equal((found, found), (Display.Current.Quality, controller.QualityLevel));
        Assert.Equal(resolution, Display.Current.RenderScale, .001f);

        // As at the next start.
        controller.GameObject.Destroy();
        game.Step();
        Display.Current.RenderScale = 1;
        // No step follows, so the scale cannot be measured here and must come from what the first
        // run stored.
        PerformanceController.Instance.StartBenchmark();
        Assert.Equal(resolution, Display.Current.RenderScale, .001f);
    }

    /// <summary>On a screen of 60 Hz each picture stays for one beat, two or three.</summary>
    [Fact]
    public void AMachineIsMeasuredByItsOwnSpeedAndNotByTheScreensBeat()
    {
        using var game = new TestGame();
        Display.Current.RefreshRate = 60;
        var controller = Make();

        var benchmark = controller.StartBenchmarking();
        // With vertical sync the machine seems to reach 20 frames, a share of .33 and thus Low.
        // Without it the true 30 show, which are .5 and Medium. So the benchmark has to switch the
        // sync off while it measures and on again afterwards.
        for (var i = 0; i < 200 && !benchmark.IsCompleted; i++)
            game.Step(Display.Current.VerticalSync ? 1 / 20f : 1 / 30f);

        Assert.Equal(Quality.Medium, controller.QualityLevel);
        Assert.True(Display.Current.VerticalSync);
    }

    [Fact]
    public void TheQualityHoldsWhenTheWindowFillsTheScreenLater()
    {
        using var game = new TestGame();
        Display.Current.RefreshRate = 60;
        Display.Current.ScreenPixels = Display.Current.Pixels * 1.5f;
        var controller = Make();

        var benchmark = controller.StartBenchmarking();
        // The scale applies to both sides, so the cost grows with its square. A picture filling
        // the screen has 1.5 * 1.5 = 2.25 times the window's pixels, and 60 / 2.25 = 26.7 frames
        // are .44 of the screen's rate, below Medium.
        for (var i = 0; i < 200 && !benchmark.IsCompleted; i++)
            game.Step(MathF.Pow(Display.Current.RenderScale, 2) / 60);

        Assert.Equal((Quality.Low, 1f), (controller.QualityLevel, Display.Current.RenderScale));
    }

    [Fact]
    public void TheQualityHoldsWhenTheWindowFillsTheScreenMeanwhile()
    {
        using var game = new TestGame();
        var display = Display.Current;
        display.RefreshRate = 60;
        display.ScreenPixels = display.Pixels * 1.5f;
        var controller = Make();

        var benchmark = controller.StartBenchmarking();
        for (var i = 0; i < 200 && !benchmark.IsCompleted; i++)
        {
            if (i == 10)
                display.Pixels = display.ScreenPixels;
            // The frame time follows the pixels drawn, and a full screen at scale 1 takes exactly
            // 1/60 second, which is High. If a scale of 1.5 meant for the small window stayed
            // after frame 10, frames would take 2.25 times as long and the result would be Low.
            var drawn = display.Pixels * display.RenderScale;
            game.Step(drawn.X * drawn.Y / (display.ScreenPixels.X * display.ScreenPixels.Y) / 60);
        }

        Assert.Equal((Quality.High, 1f), (controller.QualityLevel, display.RenderScale));
    }

    /// <summary>While a cave loads, the world is not drawn, and frames take as long as loading does.</summary>
    [Fact]
    public void TheLoadOfTheFirstCaveSaysNothingAboutTheMachine()
    {
        using var game = new TestGame();
        Display.Current.RefreshRate = 60;
        var controller = Make();

        var benchmark = controller.StartBenchmarking();
        // While the world is locked, 6 seconds pass at 20 frames, a share of .33. If they counted,
        // the result would be Low. The measurement has to wait for Unlock and then be done within
        // 3 seconds.
        Display.Current.World.Lock(this);
        game.RunFor(6, step: 1 / 20f);
        Display.Current.World.Unlock(this);
        game.WaitFor(() => benchmark.IsCompleted, limit: 3);

        Assert.Equal((Quality.High, 1f), (controller.QualityLevel, Display.Current.RenderScale));
    }

    /// <summary>A machine is often busy just after a game was installed.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAMeasurementOnABusyMachineTheFullPictureComesBack(bool isMeasuredAgain)
    {
        using var game = new TestGame();
        Display.Current.RefreshRate = 60;
        var controller = Make();
        // 10 of 60 frames push the scale below 1. Both ways that follow must undo this, and the
        // stored value too, or the next start would bring the small picture back.
        Measure(fps: 10);
        Assert.True(Display.Current.RenderScale < 1);

        if (isMeasuredAgain)
            Measure(fps: 60);
        else
            controller.Choose(Quality.High);
        Assert.Equal((Quality.High, 1f), (Display.Current.Quality, Display.Current.RenderScale));

        // As at the next start.
        controller.GameObject.Destroy();
        game.Step();
        Assert.Equal(Quality.High, PerformanceController.Instance.QualityLevel);
        Assert.Equal(1, Display.Current.RenderScale);

        void Measure(float fps)
        {
            var benchmark = controller.StartBenchmarking(isWanted: true);
            for (var i = 0; i < 200 && !benchmark.IsCompleted; i++)
                game.Step(1 / fps);
            Assert.True(benchmark.IsCompletedSuccessfully);
        }
    }

    [Fact]
    public void APlayersChoiceIsInForceFromTheStart()
    {
        using var game = new TestGame();
        Make().QualityLevel = Quality.Medium;
        PerformanceController.Instance.GameObject.Destroy();
        // The destroyed controller has to be gone before Instance is read, so that a new one is
        // made and takes up the stored choice.
        game.Step();

        Assert.Equal(Quality.Medium, PerformanceController.Instance.QualityLevel);
        Assert.Equal(Quality.Medium, Display.Current.Quality);
    }

    [Fact]
    public void OnlyWhatIsSlowForLongMakesThePictureSmaller()
    {
        using var game = new TestGame();
        var controller = Make();
        PerformanceConfig.Instance.UseAdaptiveResolutionWhenLowFps = new("adaptive", true);
        controller.SetFrameRate60();
        controller.StartMeasuringFPS();

        // Frames last 1/15 second, so this is 3 times 50 frames, or 10 seconds, and the picture
        // must still be whole. After 4 times 50 more, 350 in all, the scale has to be at its
        // lowest.
        game.RunFor(50 / 15f * 3, 1 / 15f);
        Assert.Equal(1, Display.Current.RenderScale);
        game.RunFor(50 / 15f * 4, 1 / 15f);

        Assert.Equal(PerformanceConfig.Instance.LowestResolution, Display.Current.RenderScale);
    }
}
