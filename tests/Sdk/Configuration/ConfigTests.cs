/*
 * Tests the configuration tree, the typed nodes that are filled from it, and the patches that
 * change it while the game runs. Config.Update merges a document into a tree, and nodes already
 * handed out follow. ConfigTools builds on this with a packaged text and at most one stored patch.
 * Core.Config is the configuration in use, whereas LoadConfig shows what the next start would see,
 * so many tests compare the two.
 */
namespace Orlith.Tests;

public sealed class ConfigTests
{
    /// <summary>
    /// A node whose defaults, 3 and "rye", differ from the patched values, so a test can tell which
    /// were used. Updates counts how often the node was told of a change.
    /// </summary>
    public sealed class Bakery : ConfigNode
    {
        public override string Key => "bakery";
        public int Loaves { get; set; } = 3;
        public List<string> Sorts { get; set; } = ["rye"];
        public int Updates { get; private set; }

        protected override void OnContentExternallyUpdated() => Updates++;
    }

    private static Config Load(string text) => new(Json.GetPropertyTreeFromJson(text));

    [Fact]
    public void PathsLeadThroughSubtrees()
    {
        using var game = new TestGame();
        var config = Load("""{"a":{"b":{"c":"1"}}}""");

        Assert.Equal("1", config.GetProperty("a/b/c")!.Value);
        Assert.Null(config.GetProperty("a/x/c"));
        // Asking with a default creates the missing property, along with the subtree "x" on the
        // way to it, so the key exists afterwards.
        Assert.Equal("2", config.GetProperty("a/x/d", "2")!.Value);
        Assert.True(config.ContainsPropertyKey("a/x/d"));
        // "a/b" exists, but as a subtree, and that doesn't count as a property.
        Assert.False(config.ContainsPropertyKey("a/b"));
    }

    [Fact]
    public void AMergeTellsOfEachChangeOnceAfterwards()
    {
        using var game = new TestGame();
        var config = Load("""{"x":"0","y":"5","tree":{"z":"1"}}""");
        List<string> told = [];
        // Reads y inside the handler. It sees 6 and not 5, so the handlers run only when the whole
        // merge is done.
        config.GetProperty("x")!.ValueChangedFrom += (now, before) =>
            told.Add($"{before}>{now} y={config.GetProperty("y")!.Value}");
        config.ObjectChanged += () => told.Add("changed");

        // Two values change but ObjectChanged comes once. The text for "tree" can't displace a
        // subtree, so "tree/z" keeps its 1.
        config.Update(Json.GetPropertyTreeFromJson("""{"x":"1","y":"6","tree":"text"}"""));

        Assert.Equal(["0>1 y=6", "changed"], told);
        Assert.Equal("1", config.GetProperty("tree/z")!.Value);
    }

    [Fact]
    public void AMergedDocumentCanBeWritten()
    {
        using var game = new TestGame();
        // The values change from null to text, from number to text and from text to null. The
        // output is compared letter by letter, so the order of keys and the form of null count
        // too.
        const string changes = """{"note":"tea, hot","price":"free, today","cups":null}""";
        var config = Load("""{"note":null,"price":5,"cups":"two"}""");

        config.Update(Json.GetPropertyTreeFromJson(changes));

        Assert.Equal(changes, Json.GetJsonFromPropertyTree(config));
    }

    [Theory]
    [InlineData("""{"bakery":{"loaves":7}}""")]
    [InlineData("{}")]
    public void SettingsInUseFollowPatches(string document)
    {
        using var game = new TestGame();
        var config = Load(document);

        var bakery = config.GetConfigNode<Bakery>();
        // A list is patched by index: "1" adds "oat" behind the default "rye" at 0. Two settings
        // change, yet the node is told once, and this also holds if the document had no such
        // section before.
        config.Update(Json.GetPropertyTreeFromJson("""{"bakery":{"loaves":8,"sorts":{"1":"oat"}}}"""));

        Assert.Same(bakery, config.GetConfigNode<Bakery>());
        Assert.Equal((8, 1), (bakery.Loaves, bakery.Updates));
        Assert.Equal(["rye", "oat"], bakery.Sorts);
    }

    [Fact]
    public void ANewPatchTakesThePlaceOfTheStoredOne()
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText("""{"n":{"k":"1"},"m":"0"}""");

        // Holds for the configuration in use only, and is not stored.
        Assert.True(ConfigTools.ApplyPatch("""{"n":{"today":"tea"}}""", permanent: false));
        Assert.True(ConfigTools.ApplyPatch("""{"n":{"k":"2"},"extra":{"a":1}}""", permanent: true));
        Assert.Equal("2", ConfigTools.LoadConfig().GetProperty("n/k")!.Value);
        // Replaces the stored patch and isn't merged with it. So n/k falls back from "2" to the
        // packaged "1", while m becomes "5".
        Assert.True(ConfigTools.ApplyPatch("""{"m":"5"}""", permanent: true));
        Exceptions.Initialize(new DiagnosticsConfig());
        // A text that breaks off and one with a duplicate key are both refused as a whole, so m
        // stays "5".
        Assert.False(ConfigTools.ApplyPatch("""{"m":"6" """, permanent: true));
        Assert.False(ConfigTools.ApplyPatch("""{"m":"6","m":"7"}""", permanent: true));

        Assert.Equal(("1", "5"), (Core.Config.GetProperty("n/k")!.Value, Core.Config.GetProperty("m")!.Value));
        // The temporary value outlasts the later permanent patches in the running game, but the
        // next start doesn't have it.
        Assert.Equal(
            (true, false),
            (Core.Config.ContainsKey("n/today"), ConfigTools.LoadConfig().ContainsKey("n/today"))
        );
        Assert.Equal(
            ("1", "5"),
            (ConfigTools.LoadConfig().GetProperty("n/k")!.Value, ConfigTools.LoadConfig().GetProperty("m")!.Value)
        );
        // The stored patch belonged to the former packaged text. With a new one it no longer
        // applies, so m is "0" and not "5".
        ConfigTools.UsePackagedText("""{"m":"0","newer":true}""");
        Assert.Equal("0", ConfigTools.LoadConfig().GetProperty("m")!.Value);
    }

    /// <summary>
    /// A shipped null gives the class's default of 3.
    /// </summary>
    [Theory]
    [InlineData("5", 5)]
    [InlineData("null", 3)]
    public void AChangeThatCantBeReadLeavesWhatWasShipped(string shipped, int expected)
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText($$"""{ "bakery": { "loaves": {{shipped}} } }""");
        var inUse = Core.Config.GetConfigNode<Bakery>();
        // Two bad patches in a row, so that the second can't fall back on what the first one left
        // behind.
        foreach (var loaves in (string[])["many", "lots"])
        {
            ConfigTools.ApplyPatch($$"""{ "bakery": { "loaves": "{{loaves}}" } }""", permanent: true);

            Assert.Equal((expected, expected), (inUse.Loaves, ConfigTools.LoadConfig().GetConfigNode<Bakery>().Loaves));
        }
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"bakery":{"loaves":null,"sorts":null}}""")]
    public void WhatAPatchTookBackHasItsDefaultAgain(string second)
    {
        using var game = new TestGame();
        ConfigTools.UsePackagedText("""{"bakery":{}}""");
        ConfigTools.ApplyPatch("""{"bakery":{"loaves":9,"sorts":["oat","corn"]}}""", permanent: true);
        var inUse = Core.Config.GetConfigNode<Bakery>();
        Assert.Equal((9, 2), (inUse.Loaves, inUse.Sorts.Count));

        // The stored patch is either replaced by an empty one or has its values set to null. Both
        // must bring back the defaults, in the node in use as well as after a restart.
        ConfigTools.ApplyPatch(second, permanent: true);

        var atTheNextStart = ConfigTools.LoadConfig().GetConfigNode<Bakery>();
        Assert.Equal((3, 3), (inUse.Loaves, atTheNextStart.Loaves));
        Assert.Equal(
            [
                ["rye"],
                ["rye"],
            ],
            [inUse.Sorts, atTheNextStart.Sorts]
        );
        // The node was fetched after the first patch, so only the second one counts.
        Assert.Equal(1, inUse.Updates);
    }
}
