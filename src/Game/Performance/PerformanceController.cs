namespace Torvik.Performance;

/// <summary>
/// Chooses the quality that this machine can hold, and watches the frame rate. <see cref="Display.QualityChanged"/> tells of
/// the choice.
/// </summary>
public sealed class PerformanceController : PersistentSingleton<PerformanceController>
{
    private readonly FpsTest _fpsTest = new();
    private int _watch;
    private int _warnings;

    /// <summary>Raised after each benchmark.</summary>
    public event Action? BenchmarkFinished;

    /// <summary>The quality that was chosen for this machine, by a benchmark or by the player; null before that.</summary>
    [Runtime]
    public Quality? QualityLevel
    {
        get => Preferences.Has(QualityKey) ? Clamp(Preferences.GetInt(QualityKey)) : null;
        set => Preferences.SetInt(QualityKey, (int)Clamp((int)(value ?? Quality.Low)));
    }

    private static PerformanceConfig Config => PerformanceConfig.Instance;

    private static string QualityKey => $"{Config.Name}_qualityLevel";

    /// <returns>False if it is in force already.</returns>
    public bool TrySettingQualityLevel(Quality quality)
    {
        SetFrameRate(quality);
        if (Display.Current.Quality == quality)
            return false;

        Display.Current.Quality = quality;
        return true;
    }

    /// <summary>Back to the frame rate of the quality in force.</summary>
    public void ResetFrameRate() => SetFrameRate(Display.Current.Quality);

    public void SetFrameRate60() => Display.Current.FrameLimit = 60;

    public void UnlockFrameRate() => Display.Current.FrameLimit = 0;

    /// <summary>Measures, and takes and keeps the quality that the machine can hold.</summary>
    public async Task StartBenchmarking()
    {
        StopMeasuringFPS();
        await NextFrame();
        if (!Config.RunEveryTime && QualityLevel is { } known)
        {
            TrySettingQualityLevel(known);
        }
        else
        {
            var found = await GetQualitySettingsFromFPSTest();
            QualityLevel = found;
            TrySettingQualityLevel(found);
        }
        SetAdaptiveResolution(await _fpsTest.Run(50, Destroyed));
        StartMeasuringFPS();
        BenchmarkFinished?.Invoke();
    }

    /// <summary>Measures without keeping what it finds; the measured quality stays in force.</summary>
    public async Task<Quality> GetQualitySettingsFromFPSTest()
    {
        SetFrameRate60();
        await NextFrame();
        Display.Current.Quality = Config.MeasuredQuality;
        var fps = await _fpsTest.Run(50, Destroyed);
        return Best(tier => fps >= tier.Fps);
    }

    public void StartMeasuringFPS() => Watch(++_watch).Forget();

    public void StopMeasuringFPS() => _watch++;

    protected override void OnCreate()
    {
        base.OnCreate();
        var graphics = Machine.Graphics;
        TrySettingQualityLevel(
            QualityLevel
                ?? Best(tier =>
                    Machine.MemoryMegabytes >= tier.MemoryMegabytes && !(tier.NeedsGraphicsCard && graphics.IsSoftware)
                )
        );
    }

    private static Quality Clamp(int quality) => (Quality)Math.Clamp(quality, 0, (int)Config.Tiers[^1].Quality);

    private static Quality Best(Predicate<PerformanceTier> isReached) =>
        (Config.Tiers.FindLast(isReached) ?? Config.Tiers[0]).Quality;

    private static void SetFrameRate(Quality quality) =>
        Display.Current.FrameLimit = quality > Config.MaxForLowFps ? Config.HighFps : Config.LowFps;

    private async Job Watch(int watch)
    {
        while (_watch == watch)
        {
            var fps = await _fpsTest.Run(90, Destroyed);
            _warnings = fps < Config.SlowFps ? _warnings + 1 : 0;
            if (_warnings < Config.WarningsThreshold || _watch != watch)
                continue;

            _warnings = 0;
            Analytics.Diagnostic.LowFrameRate(fps);
            if (Config.UseAdaptiveResolutionWhenLowFps.Value)
                SetAdaptiveResolution(fps);
        }
    }

    /// <summary>Makes the world's picture smaller by as much as the rate falls short, or full again.</summary>
    private static void SetAdaptiveResolution(float fps)
    {
        var display = Display.Current;
        var target = display.FrameLimit > 0 ? MathF.Min(Config.TargetFps, display.FrameLimit - 1) : Config.TargetFps;
        display.RenderScale = Math.Clamp(fps / target, Config.LowestResolution, 1);
    }
}
