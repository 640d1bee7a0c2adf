namespace Velmora.Levels;

/// <summary>All levels of the game, world by world.</summary>
public sealed class LevelsCollection : ConfigAssetSingleton<LevelsCollection>
{
    private readonly Lazy<IDataProperty<int>> _unlockedLevel = new(static () =>
        DataSaveManager.Instance.GetProperty("unlocked_level", 0)
    );

    public IReadOnlyList<World> Worlds { get; set; } = [];

    /// <summary>The levels in the order in which they are played. A level's index is its place here.</summary>
    public IReadOnlyList<LevelConfig> LevelConfigs => [.. Worlds.SelectMany(static world => world.LevelConfigs)];

    /// <summary>The farthest level that can be played. It is saved.</summary>
    public int UnlockedLevelIndex
    {
        get => _unlockedLevel.Value.Value;
        set => _unlockedLevel.Value.Value = value;
    }

    /// <summary>The farthest level. If the game once had more levels, it is the last one.</summary>
    public LevelConfig UnlockedLevelConfig
    {
        get
        {
            var levels = LevelConfigs;
            return levels[Math.Clamp(UnlockedLevelIndex, 0, levels.Count - 1)];
        }
    }
}

/// <param name="Name">The text key of the name.</param>
public sealed record World(string Name, IReadOnlyList<LevelConfig> LevelConfigs);
