using Torvik.Ui;

namespace Torvik.Content.Rules.Tests;

/// <summary>Checks the rules for all code of the program. The samples show that each rule can fail.</summary>
public sealed class CodeRuleTests
{
    private static readonly Type[] Samples = [.. typeof(CodeRuleTests).Assembly.GetTypes().Where(IsSample)];

    [Fact]
    public void OverriddenHooksCallTheirBase()
    {
        Assert.Equal(["Forgetful.OnEnable"], Names(CodeRules.FindForgottenBaseCalls(Samples)));
        Assert.None(CodeRules.FindForgottenBaseCalls(GameAssemblies.Types));
    }

    [Fact]
    public void NothingWritableIsStatic()
    {
        Assert.Equal(
            ["Forgetful.Count", "Forgetful.Last", "Forgetful.Happened"],
            Names(CodeRules.FindWritableStatics(Samples))
        );
        Assert.None(CodeRules.FindWritableStatics(GameAssemblies.Types));
    }

    [Fact]
    public void ResultsOfRoutinesJobsAndTasksAreUsed()
    {
        Assert.Equal(
            ["Forgetful.OnFrame", "Forgetful.OnFrame", "Forgetful.OnFrame"],
            Names(CodeRules.FindDroppedResults(Samples))
        );
        Assert.None(CodeRules.FindDroppedResults(GameAssemblies.Types));
    }

    [Fact]
    public void EveryModelAndClipIsShown()
    {
        Assert.Equal(["Forgetful.Grimace"], Names(CodeRules.FindUnseen(Samples)));
        Assert.None(CodeRules.FindUnseen(GameAssemblies.Types));
    }

    /// <summary>
    /// All features use these namespaces. If one of them used a feature, all the others would depend on that feature.
    /// </summary>
    [Fact]
    public void TheInterfaceKnowsNoFeatureOfTheGame()
    {
        string[] ground = ["Torvik.Ui", "Torvik.Controls", "Torvik.Localization", "Torvik.States"];
        var game = typeof(UiAnimState).Assembly.GetTypes().ToLookup(static type => type.Namespace);

        Assert.NotEmpty(CodeRules.FindUsesBeyond(ground, game["Torvik.Combat"]));
        Assert.None(CodeRules.FindUsesBeyond(ground, ground.SelectMany(name => game[name])));
    }

    private static bool IsSample(Type type) =>
        type.FullName!.Contains(nameof(Forgetful), StringComparison.Ordinal) || type == typeof(Careful);

    private static IEnumerable<string> Names(IEnumerable<string> faults) =>
        faults.Select(fault => fault.Split(' ')[0].Split('+')[^1]);

    private class Careful : Component
    {
        protected override void OnEnable() { }

        protected override void OnDisable() { }
    }

    private sealed class Forgetful : Careful
    {
        public static int Count = 1;

        [ProcessWide("a sample")]
        public static int Allowed = 1;

        public static string Last { get; set; } = "";

        public static event Action? Happened;

        public static Clip Grimace => Smile;

        private static Clip Smile { get; } = new("Smile", 1);

        protected override void OnEnable() => Happened?.Invoke();

        protected override void OnDisable() => base.OnDisable();

        protected override void OnFrame()
        {
            Blink();
            _ = Walk();
            _ = Write();
            Run(Blink());
            Walk().Forget();
        }

        private static IEnumerator<Wait> Blink()
        {
            yield return default;
        }

        private async Job Walk() => await NextFrame();

        private async Task<int> Write()
        {
            await NextFrame();
            return Count;
        }
    }
}
