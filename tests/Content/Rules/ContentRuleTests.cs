/*
 * Builds each registered template and scene, looks for unset members and then lets it run briefly
 * in a TestGame of its own. Config assets are only checked as data. The keys come from Registry,
 * which GameAssemblies fills before the tests run. The finders are in ContentRules, and the last
 * test gives two of them samples with known faults.
 */
namespace Torvik.Content.Rules.Tests;

/// <summary>Builds and runs all content of the game.</summary>
public sealed class ContentRuleTests
{
    private const float Lifetime = 0.2f;

    [Fact]
    public void KeysAreUnique() => Assert.None(Registry.All.Faults);

    [Fact]
    public void TemplatesAreCompleteAndLive() =>
        AssertAll(Registry.All.AllTemplates.Select(entry => entry.FullKey), key => Live(Registry.Template(key)));

    [Fact]
    public void ScenesAreCompleteAndLive() => AssertAll(Registry.All.AllScenes, LiveInScene);

    /// <summary>A scene's name that is spelled differently makes a second scene, which nobody ever sees.</summary>
    [Fact]
    public void NoSceneIsSpelledInTwoWays() =>
        Assert.None(
            from scene in Registry.All.AllScenes
            group scene by string.Concat(scene.Where(char.IsLetterOrDigit)).ToLowerInvariant() into same
            where same.Count() > 1
            select string.Join(" / ", same)
        );

    [Fact]
    public void AssetsAreCompleteAndHaveIdsOfTheirOwn()
    {
        using var game = new TestGame();
        ConfigAsset[] assets = [.. Assets.All<ConfigAsset>()];

        Assert.None(assets.SelectMany(asset => ContentRules.FindUnset(asset, $"{asset.Name}: ")));
        Assert.None(ContentRules.FindSharedIds(assets));
        Assert.None(ContentRules.FindSharedWindows(assets));
        Assert.None(ContentRules.FindMissingIcons(assets));
    }

    [Fact]
    public void TheRulesFindWhatIsMissing()
    {
        using var game = new TestGame();
        var tree = new GameObject("mine")
        {
            new GameObject("lamp")
            {
                new Lamp { Wick = "cotton" },
                new Lamp(),
            },
        };
        Oil[] oils = [new() { Id = "a" }, new() { Id = "b" }, new() { Id = "a" }, new(), new()];

        // Only the second lamp is at fault. Owner is null as well but declared nullable, and Flame
        // carries the Runtime attribute, so neither is expected here.
        Assert.Equal(["mine/lamp: Lamp.Wick is not set"], ContentRules.FindUnset(tree));
        // The two oils without an id do not count as sharing one. The oils have no names either,
        // so only the comma between them is left.
        Assert.Equal("Oil 'a': , ", Assert.Single(ContentRules.FindSharedIds(oils)));
    }

    /// <summary>
    /// Goes on after a failure, so one run names all broken keys. Failed asserts are exceptions too
    /// and are collected the same way.
    /// </summary>
    private static void AssertAll(IEnumerable<string> keys, Action<string> check)
    {
        var failures = new List<string>();
        foreach (string key in keys)
            try
            {
                check(key);
            }
            catch (Exception error)
            {
                failures.Add($"{key}: {error}");
            }
        Assert.True(failures.Count == 0, string.Join("\n\n", failures));
    }

    private static void Live(Template template)
    {
        using var game = new TestGame();
        var tree = template();
        // Must come before the tree enters the game, where running components could fill in what
        // the content forgot.
        Assert.None(ContentRules.FindUnset(tree));
        game.Add(tree);
        game.RunFor(Lifetime);
    }

    private static void LiveInScene(string key)
    {
        using var game = new TestGame();
        // These trees serve only the check. Load gets just the key, not the trees.
        Assert.None(Registry.BuildScene(key).SelectMany(ContentRules.FindUnset));
        game.Game.Scenes.Load(key);
        game.RunFor(Lifetime);
    }

    private sealed class Lamp : Component
    {
        public string Wick = null!;
        public string? Owner = null;

        [Runtime]
        public string Flame = null!;
    }

    private sealed class Oil : ConfigAsset
    {
        public string Id { get; set; } = "";
    }
}
