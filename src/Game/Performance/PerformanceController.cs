using Torvik.Ui;

namespace Torvik.Performance;

/// <summary>
/// Chooses the quality that this machine can hold, and watches the frame rate. <see cref="Display.QualityChanged"/> tells of
/// the choice.
/// </summary>
public sealed class PerformanceController : PersistentSingleton<PerformanceController>
{
    private readonly FpsTest _fpsTest = new();
    private readonly FpsWatch _watch;
    private bool _isWatching;
    private int _warnings;
    private bool _isShortOfMemory;

    public PerformanceController() => _watch = new FpsWatch(90, HandleRate);

    /// <summary>Raised after each benchmark.</summary>
    public event Action? BenchmarkFinished;

    /// <summary>The quality for this machine, chosen by a benchmark or by the player. Null before that.</summary>
    [Runtime]
    public Quality? QualityLevel
    {
        get => Preferences.Has(QualityKey) ? Clamp(Preferences.GetInt(QualityKey)) : null;
        set => Preferences.SetInt(QualityKey, (int)Clamp((int)(value ?? Quality.Low)));
    }

    /// <summary>
    /// Where a processor draws, everything but the lowest quality is out of reach, and measuring would only take long.
    /// </summary>
    private bool NeedsBenchmark =>
        (Config.RunEveryTime || QualityLevel is null) && Display.Current.HasRenderer && !Machine.Graphics.IsSoftware;

    /// <summary>The share of the full resolution that the last benchmark found.</summary>
    private static float MeasuredScale
    {
        get => Math.Clamp(Preferences.GetFloat(ScaleKey, 1), Config.LowestResolution, 1);
        set => Preferences.SetFloat(ScaleKey, value);
    }

    /// <summary>With it the world's picture in a window has as many pixels as in full screen.</summary>
    private static float FullScreenScale
    {
        get
        {
            var (window, screen) = (Display.Current.Pixels, Display.Current.ScreenPixels);
            return MathF.Max(1, MathF.Sqrt(screen.X * screen.Y / (window.X * window.Y)));
        }
    }

    private static PerformanceConfig Config => PerformanceConfig.Instance;

    private static string QualityKey => $"{Config.Name}_qualityLevel";
    private static string ScaleKey => $"{Config.Name}_renderScale";

    /// <returns>False if it is in force already.</returns>
    public bool TrySettingQualityLevel(Quality quality)
    {
        SetFrameRate(quality);
        if (Display.Current.Quality == quality)
            return false;

        Display.Current.Quality = quality;
        return true;
    }

    /// <summary>Keeps what the player wants, in full resolution: an earlier benchmark may have met a busy machine.</summary>
    public void Choose(Quality quality)
    {
        QualityLevel = quality;
        TrySettingQualityLevel(quality);
        Display.Current.RenderScale = MeasuredScale = 1;
    }

    /// <summary>Back to the frame rate of the quality in force.</summary>
    public void ResetFrameRate() => SetFrameRate(Display.Current.Quality);

    public void SetFrameRate60() => SetFrameRate(FPSLimit.MAX_60);

    public void UnlockFrameRate() => SetFrameRate(FPSLimit.NO_LIMIT);

    /// <summary>
    /// For the scene in which the game is played. Measures a new machine behind the waiting screen, and watches the frame rate
    /// from then on.
    /// </summary>
    public void StartBenchmark()
    {
        if (NeedsBenchmark)
            WaitingScreen.Show(() => MeasureUnseen().Forget());
        else
            StartMeasuringFPS();
    }

    /// <summary>Measures, and takes and keeps the quality that the machine can hold.</summary>
    /// <param name="isWanted">Measures also what is known already.</param>
    public async Task StartBenchmarking(bool isWanted = false)
    {
        StopMeasuringFPS();
        await NextFrame();
        if (!isWanted && !Config.RunEveryTime && QualityLevel is { } known)
        {
            TrySettingQualityLevel(known);
        }
        else
        {
            // Most begin in a small window, and soon fill the screen, some even while it is measured.
            Game.Current.FrameStarted += DrawAsInFullScreen;
            try
            {
                Choose(await GetQualitySettingsFromFPSTest());
            }
            finally
            {
                Game.Current.FrameStarted -= DrawAsInFullScreen;
            }
        }
        if (!Machine.Graphics.IsSoftware)
        {
            await StartAdaptiveResolution();
            MeasuredScale = Display.Current.RenderScale;
        }
        StartMeasuringFPS();
        BenchmarkFinished?.Invoke();
    }

    /// <summary>Measures without keeping what it finds; the measured quality stays in force.</summary>
    public async Task<Quality> GetQualitySettingsFromFPSTest()
    {
        if (Machine.Graphics.IsSoftware)
            return Config.Tiers[0].Quality;
        SetFrameRate60();
        await NextFrame();
        Display.Current.Quality = Config.MeasuredQuality;
        var fps = await _fpsTest.Run(50, Destroyed);
        return (Config.Tiers.FindLast(tier => Holds(tier, fps)) ?? Config.Tiers[0]).Quality;
    }

    /// <summary>Measures, and takes the resolution that the machine can hold with the quality in force.</summary>
    public async Task StartAdaptiveResolution() => SetAdaptiveResolution(await _fpsTest.Run(50, Destroyed));

    public void StartMeasuringFPS()
    {
        _watch.Restart();
        _isWatching = true;
    }

    public void StopMeasuringFPS() => _isWatching = false;

    /// <summary>Reports that the machine runs out of memory, and frees what is not in use as soon as the game is covered.</summary>
    public void HandleLowMemory()
    {
        if (_isShortOfMemory)
            return;

        _isShortOfMemory = true;
        Analytics.Diagnostic.LowMemory();
        WaitingScreen.OnHide += CleanUp;
        WindowsManager.Generic.LoadingWindow.StartHide += CleanUp;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        TrySettingQualityLevel(QualityLevel ?? Guess());
        Display.Current.RenderScale = MeasuredScale;
        Game.Current.MemoryIsLow += HandleLowMemory;
    }

    protected override void OnFrame()
    {
        if (_isWatching)
            _watch.Take();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Game.Current.MemoryIsLow -= HandleLowMemory;
    }

    private static Quality Guess()
    {
        if (Machine.Graphics.IsSoftware)
            return Config.Tiers[0].Quality;
        return Display.Current.HasRenderer && PerformanceTest.Guess(Config.StaticTests) is { } guess
            ? Clamp(guess)
            : Config.FirstGuess;
    }

    private static Quality Clamp(int quality) => (Quality)Math.Clamp(quality, 0, (int)Config.Tiers[^1].Quality);

    /// <summary>Whether a machine that draws so fast while it is measured reaches the full rate with a quality.</summary>
    private static bool Holds(PerformanceTier tier, float fps) =>
        fps >= RateOf(LimitOf(tier.Quality)) * tier.Cost * (1 - Config.Tolerance);

    private static FPSLimit LimitOf(Quality quality) => quality > Config.MaxForLowFps ? Config.HighFps : Config.LowFps;

    /// <summary>What is seen of it on this screen.</summary>
    private static int RateOf(FPSLimit limit) =>
        limit switch
        {
            FPSLimit.NO_LIMIT => Display.Current.RefreshRate,
            FPSLimit.HALF => Display.Current.RefreshRate / 2,
            _ => Math.Min((int)limit, Display.Current.RefreshRate),
        };

    private static void SetFrameRate(Quality quality) => SetFrameRate(LimitOf(quality));

    private static void SetFrameRate(FPSLimit limit) =>
        Display.Current.FrameLimit = limit switch
        {
            FPSLimit.NO_LIMIT => 0,
            FPSLimit.HALF => RateOf(limit),
            _ => (int)limit,
        };

    private static void DrawAsInFullScreen() => Display.Current.RenderScale = FullScreenScale;

    private async Task MeasureUnseen()
    {
        try
        {
            await StartBenchmarking();
        }
        finally
        {
            WaitingScreen.Hide();
        }
    }

    private void CleanUp()
    {
        _isShortOfMemory = false;
        WaitingScreen.OnHide -= CleanUp;
        WindowsManager.Generic.LoadingWindow.StartHide -= CleanUp;
        Pools.ReleaseAll(force: false);
        Machine.GiveBackMemory();
    }

    private void HandleRate(float fps)
    {
        _warnings = fps < Config.SlowFps ? _warnings + 1 : 0;
        if (_warnings < Config.WarningsThreshold)
            return;

        _warnings = 0;
        Analytics.Diagnostic.LowFrameRate(fps);
        if (Config.UseAdaptiveResolutionWhenLowFps.Value)
            SetAdaptiveResolution(fps);
    }

    /// <summary>Makes the world's picture smaller by as much as the rate falls short, or full again.</summary>
    private static void SetAdaptiveResolution(float fps)
    {
        var display = Display.Current;
        var limit = display.FrameLimit > 0 ? Math.Min(display.FrameLimit, display.RefreshRate) : display.RefreshRate;
        var target = MathF.Min(Config.TargetFps, limit - 1);
        display.RenderScale = Math.Clamp(fps / target, Config.LowestResolution, 1);
    }
}
