/*
 * Checks the report on outdated modules that VersionChecker gets from the simulated handset's
 * module service. Each test puts releases or a fault into Handset.Current.Modules.Settings, and
 * Ask then sends the modules and runs the game until the answer is there. Version parsing is
 * tested on its own, without a game.
 */
using Device;
using Orlith.ModuleInfo;

namespace Orlith.Tests;

public sealed class VersionCheckerTests
{
    private static readonly ModuleRelease[] Releases =
    [
        new("clock", "1.0", new(2026, 1, 5)) { Flaw = "Runs \"backwards\"." },
        new("clock", "1.1", new(2026, 1, 12)),
        new("clock", "2.0", new(2026, 2, 9)),
        new("door", "3.0", new(2026, 1, 5)),
    ];

    /// <summary>
    /// Versions behind counts the later releases of the same module, and weeks run from its own
    /// release to the newest: 35 days give 5 and 28 days give 4. A flaw is reported in place of the
    /// news of a later version. The last version holds a quote and a backslash, which must survive
    /// the way there and back.
    /// </summary>
    [Theory]
    [InlineData("clock", "1.0", 3, "Runs \"backwards\".", 2, 5)]
    [InlineData("clock", "1.1", 1, "2.0 has come out.", 1, 4)]
    [InlineData("clock", "2.0", 0, "", 0, 0)]
    [InlineData("clock", "\"9\\", 2, "This version has never been released.", 0, 0)]
    public void TheServiceTellsHowOldAModuleIs(
        string id,
        string version,
        int status,
        string details,
        int behind,
        int weeks
    )
    {
        using var game = new TestGame();
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson("{}")));
        Handset.Current.Modules.Settings = new() { Releases = Releases };

        // The second module shows that answers keep the order of the questions, which reading the
        // first answer relies on.
        var answer = Ask(game, new() { Id = id, Version = version }, new() { Id = "door", Version = "3.0" });

        Assert.Equal(["clock", "door"], answer!.Select(static one => one.ModuleId));
        var found = answer![0];
        Assert.Equal(
            (version, status, details, behind, weeks),
            (found.CurrentVersion, found.Status, found.StatusDetails, found.NewerPublicVersionsCount, found.WeeksBehind)
        );
    }

    /// <summary>
    /// At most four numbers are kept and the rest is cut off. A version without any number becomes
    /// 0.0.0 instead of failing.
    /// </summary>
    [Theory]
    [InlineData("1.2.3.4.5/beta", "1.2.3.4")]
    [InlineData("7.1", "7.1")]
    [InlineData("soon", "0.0.0")]
    public void VersionsCanBeCompared(string version, string number) =>
        Assert.Equal(number, $"{new CoreModuleData { Version = version }.Number}");

    [Fact]
    public void WithoutAReportTheLogSaysWhy()
    {
        using var game = new TestGame();
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson("{}")));
        Handset.Current.Modules.Settings = new() { IsBroken = true };
        var lines = new List<string>();
        game.Game.Log.Arrived += line => lines.Add(line.Text);

        Assert.Null(Ask(game, new CoreModuleData { Id = "clock" }));

        Assert.Contains(lines, static line => line.Contains("503", StringComparison.Ordinal));
    }

    private static IReadOnlyList<CoreModuleDataWithStatus>? Ask(TestGame game, params CoreModuleData[] modules)
    {
        var answer = new VersionChecker().CheckModulesAsync(modules);
        // The game has to run until the task is complete, so that reading Result doesn't block.
        game.Await(() => answer.IsCompleted);
        return answer.Result;
    }
}
