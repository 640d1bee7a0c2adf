using Torvik.Ui;

namespace Torvik.Performance;

/// <summary>
/// Chooses the quality that this machine can hold, and watches the frame rate. Listen to
/// <see cref="Display.QualityChanged"/> to hear of the choice.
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
    /// True if this machine has to be measured. A machine without a graphics card is not: only the lowest quality is
    /// within its reach, and measuring would only take long.
    /// </summary>
    private bool NeedsBenchmark =>
        (Config.RunEveryTime || QualityLevel is null) && Display.Current.HasRenderer && !Machine.Graphics.IsSoftware;

    /// <summary>The share of the full resolution that the last benchmark found.</summary>
    private static float MeasuredScale
    {
        get => Math.Clamp(Preferences.GetFloat(ScaleKey, 1), Config.LowestResolution, 1);
        set => Preferences.SetFloat(ScaleKey, value);
    }

    /// <summary>
    /// The render scale at which the world's picture in a window has as many pixels as in full screen.
    /// </summary>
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

    /// <returns>False if this quality was set already.</returns>
    public bool TrySettingQualityLevel(Quality quality)
    {
        SetFrameRate(quality);
        if (Display.Current.Quality == quality)
            return false;

        Display.Current.Quality = quality;
        return true;
    }

    /// <summary>
    /// Keeps the quality that the player has chosen, and draws in full resolution: an earlier benchmark may have met a
    /// busy machine.
    /// </summary>
    public void Choose(Quality quality)
    {
        QualityLevel = quality;
        TrySettingQualityLevel(quality);
        Display.Current.RenderScale = MeasuredScale = 1;
    }

    /// <summary>Goes back to the frame rate of the present quality.</summary>
    public void ResetFrameRate() => SetFrameRate(Display.Current.Quality);

    public void SetFrameRate60() => SetFrameRate(FPSLimit.MAX_60);

    public void UnlockFrameRate() => SetFrameRate(FPSLimit.NO_LIMIT);

    /// <summary>
    /// Call this in the scene in which the game is played. It measures a new machine behind the waiting screen, and
    /// watches the frame rate from then on.
    /// </summary>
    /// <param name="isCovered">
    /// False to measure in full sight, as in a match: that doesn't wait for a player who sees nothing.
    /// </param>
    public void StartBenchmark(bool isCovered = true)
    {
        if (!NeedsBenchmark)
            StartMeasuringFPS();
        else if (isCovered)
            WaitingScreen.Show(() => MeasureUnseen().Forget());
        else
            StartBenchmarking().Forget();
    }

    /// <summary>Measures the machine, and sets and saves the quality that it can hold.</summary>
    /// <param name="isWanted">True to measure even if the quality is known already.</param>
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
            // Most players begin in a small window and soon fill the screen, some even while the machine is measured.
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

    /// <summary>
    /// Measures the quality that the machine can hold without saving it. Afterwards the game still draws with the
    /// quality of the measurement.
    /// </summary>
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

    /// <summary>Measures the machine, and sets the resolution that it can hold with the present quality.</summary>
    public async Task StartAdaptiveResolution() => SetAdaptiveResolution(await _fpsTest.Run(50, Destroyed));

    public void StartMeasuringFPS()
    {
        _watch.Restart();
        _isWatching = true;
    }

    public void StopMeasuringFPS() => _isWatching = false;

    /// <summary>
    /// Reports that the machine is running out of memory. Frees what is not in use as soon as a loading or waiting
    /// screen covers the game.
    /// </summary>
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

    /// <summary>
    /// True if a machine that reached this rate while it was measured holds the full rate with this quality.
    /// </summary>
    private static bool Holds(PerformanceTier tier, float fps) =>
        fps >= RateOf(LimitOf(tier.Quality)) * tier.Cost * (1 - Config.Tolerance);

    private static FPSLimit LimitOf(Quality quality) => quality > Config.MaxForLowFps ? Config.HighFps : Config.LowFps;

    /// <summary>The frames a second that this screen can show within the limit.</summary>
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

    /// <summary>
    /// Makes the world's picture smaller by as much as the rate falls short of the target, or full again.
    /// </summary>
    private static void SetAdaptiveResolution(float fps)
    {
        var display = Display.Current;
        var limit = display.FrameLimit > 0 ? Math.Min(display.FrameLimit, display.RefreshRate) : display.RefreshRate;
        var target = MathF.Min(Config.TargetFps, limit - 1);
        display.RenderScale = Math.Clamp(fps / target, Config.LowestResolution, 1);
    }
}
