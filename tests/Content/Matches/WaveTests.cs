/*
 * Checks how a JSON text from the remote config replaces the waves that a scene gives to
 * CooperationWaveFactory. Build puts the text under the key that the factory reads, sets up three
 * wave spawners and one for the boss, and adds everything to the test game. The tests read Config,
 * Spawners and BossDelay as soon as Build returns, without letting the game run.
 * RemoteConfig.Config is static, so Build has to set it before the factory enters the game.
 */
using Torvik.Content.Enemies;
using Torvik.Multiplayer;
using Velmora;

namespace Torvik.Content.Matches.Tests;

public sealed class WaveTests : IDisposable
{
    /// <summary>
    /// Two is a valid text with two waves, one fewer than the three spawners that Build hands over,
    /// which leaves the last spawner without a wave.
    /// </summary>
    private const string Key = "test_waves";
    private const string Two =
        """{"delay":20,"waves":[{"E":[{"id":1,"qt":3,"hp":55,"dmg":7,"c":9}],"X":6},{"E":[{"id":77}],"X":8}],"boss":{"E":[{"id":0,"qt":1}]}}""";

    /// <summary>
    /// Compared by reference, so a test can tell the scene's boss from an equal one that was read
    /// from the text.
    /// </summary>
    private static readonly WaveConfiguration.Wave SceneBoss = new();

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>A text that isn't about waves leaves the scene's waves as they are.</summary>
    [Theory]
    [InlineData("", 30, 1)]
    [InlineData("{\"waves\":[{", 30, 1)]
    [InlineData("[1, 2]", 30, 1)]
    [InlineData("{\"delay\":5}", 30, 1)]
    [InlineData("{\"delay\":5,\"waves\":[null]}", 30, 1)]
    [InlineData("{\"delay\":38000,\"waves\":[{}]}", 300, 1)]
    [InlineData(Two, 20, 2)]
    public void ARemoteTextReplacesThem(string text, int delay, int waves)
    {
        // A text is taken whole or not at all: a delay of 5 beside a null wave leaves 30. A delay
        // of 38000 with a usable wave is taken but cut to 300.
        var factory = Build(text);

        Assert.Equal((delay, waves), (factory.Config.Delay, factory.WavesCount));
        Assert.Equal(delay, factory.Spawners[0].SpawnDelay);
        // With Two this is 20 * (2 + 2) = 80, with the scene's single wave 30 * 3 = 90.
        Assert.Equal(delay * (waves + 2), factory.BossDelay);
    }

    /// <summary>The match ends with the boss, so he has to be beatable.</summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("{\"E\":[{\"qt\":0}]}")]
    [InlineData("{\"E\":[{\"hp\":0}]}")]
    public void ABossWhomNobodyCanBeatLeavesThatOfTheScene(string boss) =>
        Assert.Same(SceneBoss, Build($"{{\"waves\":[],\"boss\":{boss}}}").Config.Boss);

    [Fact]
    public void ATextSaysWhoComesAndForWhat()
    {
        var spawners = Build(Two).Spawners;

        var set = Assert.Single(spawners[0].SpawnSettings);
        // The enemy number 1 is an index into AvailableEnemies, where Build puts Damps second.
        Assert.Equal(
            (Damps.Pool, 3, 55, 7, 9),
            (set.Template.Pool, set.Amount, set.Template.Health, set.Template.Damage, set.Template.CurrencyDrop)
        );
        // No enemy has that number, so it is one of those who may come.
        Assert.Contains(Assert.Single(spawners[1].SpawnSettings).Template.Pool, new[] { Nibs.Pool, Damps.Pool });
        // The third spawner has no wave in the text, so it keeps no reward and no enemies.
        Assert.Equal([6, 8, 0], spawners.Select(static spawner => spawner.Need<SpawnerExpReward>().Exp));
        Assert.Empty(spawners[2].SpawnSettings);
    }

    [Fact]
    public void OtherNumbersAreTriedByCopyingThem()
    {
        var factory = Build(Two);
        factory.CopyConfigToCopyBuffer();
        var clipboard = InputState.Current.Clipboard;
        // In Two, 55 occurs only as the health of the first enemy, so the replacement touches
        // nothing else.
        var copy = clipboard.Text.Replace("55", "66");

        // A text that can't be read is refused with false, and the factory still accepts a good
        // one afterwards.
        clipboard.Text = "waves";
        Assert.False(factory.CreateFromCopyBuffer());
        clipboard.Text = copy;
        Assert.True(factory.CreateFromCopyBuffer());

        // A single entry shows that the new waves take the place of the old ones and aren't
        // appended to them.
        var set = Assert.Single(factory.Spawners[0].SpawnSettings);
        Assert.Equal(
            (Damps.Pool, 3, 66, 9),
            (set.Template.Pool, set.Amount, set.Template.Health, set.Template.CurrencyDrop)
        );
        Assert.Single(factory.BossSpawner.SpawnSettings);
    }

    private CooperationWaveFactory Build(string text)
    {
        RemoteConfig.Config = new EditorRemoteConfig(new Dictionary<string, string> { [Key] = text });
        var root = new GameObject("Waves");
        var spawners = new NetworkEnemySpawner[4];
        for (var i = 0; i < spawners.Length; i++)
            root.Add(new GameObject($"{i}") { (spawners[i] = new NetworkEnemySpawner()), new SpawnerExpReward() });
        var factory = new CooperationWaveFactory
        {
            AvailableEnemies = [Nibs.OnFloor(0), Damps.OnFloor(0)],
            Spawners = spawners[..3],
            BossSpawner = spawners[3],
            ConfigKey = Key,
            Config = new() { Waves = [new()], Boss = SceneBoss },
        };
        // Adding the factory to a root that already holds the spawners makes them enter the game
        // together.
        root.Add(factory);
        _game.Add(root);
        return factory;
    }
}
