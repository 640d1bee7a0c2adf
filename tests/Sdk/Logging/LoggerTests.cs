/*
 * Checks which messages the static Log lets through to its output. Some tests hand settings
 * straight to Log.Logger.Follow, others start Core with a packaged configuration and look at
 * Log.CanDisplayLog. Messages that pass end up in Notebook, whose lines the tests compare.
 * Settings builds the configuration, with a general mask and optional rules for categories.
 */
namespace Orlith.Tests;

public sealed class LoggerTests
{
    /// <summary>Keeps the lines that are written.</summary>
    public sealed class Notebook : ILoggerOutput
    {
        /// <summary>
        /// The settings name the output by its type, so a test never holds the instance that Log
        /// writes to. The lines are static for that reason, and kept per game.
        /// </summary>
        private static readonly PerGame<List<string>> Written = new(() => []);

        public static List<string> Lines => Written.Value;

        public void Log(string message, uint priority, Severity severity, object? context) => Lines.Add(message);
    }

    private static LoggerConfiguratorConfigNode Settings(Severity mask, params CategoryConfig[] categories)
    {
        // The output is given as a type name, so this assembly has to be registered before the
        // name is looked up.
        ReflectionUtility.Register(typeof(Notebook).Assembly);
        return new()
        {
            ReleaseBuildFilterSettings = new()
            {
                OutputType = typeof(Notebook).FullName!,
                TypeFilter = mask,
                AutogenerateCategories = true,
            },
            CustomCategories = [.. categories],
        };
    }

    [Fact]
    public void OnlyWhatPassesTheFilterIsPutTogether()
    {
        using var game = new TestGame();
        Log.Logger.Follow(Settings(Severity.Warning | Severity.Error));

        // The message would throw if it were built, so getting past this line proves that the
        // filter is asked first.
        Log.Info(() => throw new InvalidOperationException("Nobody reads this."));
        Log.WarningFormat("{0} hens", 3);

        Assert.Equal(["3 hens"], Notebook.Lines);
        Assert.False(Log.CanDisplayLog(Severity.Info));
    }

    /// <summary>
    /// Two rules match this class. The longer category wins, so an Info with priority 1 passes
    /// although the rule for "Orlith" admits errors alone; without a priority it stays below the
    /// minimum. The neighbour's warning fails under either rule.
    /// </summary>
    [Fact]
    public void TheMostSpecificRuleForTheCallerDecides()
    {
        using var game = new TestGame();
        var settings = Settings(
            Severity.All,
            new CategoryConfig { Category = "Orlith", LogTypeFilter = Severity.Error },
            new CategoryConfig { Category = "Orlith.Tests.LoggerTests", MinimumPriority = 1 }
        );
        Log.Logger.Follow(settings);

        Log.Info("in passing");
        Log.Info("in earnest", priority: 1);
        Neighbour.Write();

        Assert.Equal(["in earnest"], Notebook.Lines);
    }

    [Fact]
    public void APatchOfTheConfigurationChangesTheFilterAtOnce()
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText("""{ "logger": { "releaseBuildFilterSettings": { "typeFilter": 4 } } }""");
        Core.UseServices();
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized);
        Assert.False(Log.CanDisplayLog(Severity.Warning));

        // No restart comes between the patch and the check, so the running logger itself must take
        // over the new mask. Mask 4 leaves warnings out and mask 7 includes them.
        ConfigTools.ApplyPatch("""{ "logger": { "releaseBuildFilterSettings": { "typeFilter": 7 } } }""", false);

        Assert.True(Log.CanDisplayLog(Severity.Warning));
    }

    /// <summary>
    /// Otherwise such a remote change would keep the SDK from starting, so that it could never get a better one.
    /// </summary>
    [Fact]
    public void AnOutputThatIsNoneLeavesTheLogAsItWas()
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText(
            """{ "logger": { "releaseBuildFilterSettings": { "outputType": "Orlith.Log" } } }"""
        );
        Core.UseServices();

        Core.Initialize();

        // Getting here within the limit shows that a type which is no output doesn't stop the
        // start. Info can still be displayed afterwards.
        game.WaitFor(() => Core.IsInitialized, 5);
        Assert.True(Log.CanDisplayLog(Severity.Info));
    }

    private static class Neighbour
    {
        public static void Write() => Log.Warning("next door");
    }

    /// <summary>
    /// The bodies of async methods and lambdas run in nested types with generated names. The rule
    /// for LoggerTests has to reach them, or the two Info messages would show up in the notebook.
    /// </summary>
    [Fact]
    public void ARuleForAClassCountsForItsTasksAndLambdas()
    {
        using var game = new TestGame();
        Log.Logger.Follow(
            Settings(
                Severity.All,
                new CategoryConfig { Category = "Orlith.Tests.LoggerTests", LogTypeFilter = Severity.Error }
            )
        );

        // The task writes its message before its first await, thus within this call and before the
        // lines are compared.
        WriteAsync().Forget();
        // The braces are no valid placeholder. Without arguments the text must come through as it
        // is instead of being formatted, which would throw.
        List<string> texts = ["{ no format }"];
        texts.ForEach(text => Log.InfoFormat(text));
        texts.ForEach(text => Log.ErrorFormat(text));

        Assert.Equal(texts, Notebook.Lines);
    }

    private static async Task WriteAsync()
    {
        Log.Info("from a task");
        await Frames.Next();
    }
}
