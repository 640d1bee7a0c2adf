namespace Velmora.Levels;

/// <summary>Tells which level is to be played, and from which chunk on.</summary>
public sealed class LevelsSelector : MonoBehaviourSingleton<LevelsSelector>
{
    /// <summary>Raised with the indices of level and chunk.</summary>
    public event Action<int, int>? LevelSelected;

    /// <summary>Chooses a level. Does nothing for one that the game doesn't have.</summary>
    public void SelectLevel(LevelConfig level, int chunk)
    {
        var levels = LevelsCollection.Instance.LevelConfigs;
        for (var i = 0; i < levels.Count; i++)
        {
            if (levels[i] != level)
                continue;
            SelectLevel(i, chunk);
            return;
        }
    }

    public void SelectLevel(int level, int chunk) => LevelSelected?.Invoke(level, chunk);

    /// <summary>Chooses the level and chunk that the player has got to.</summary>
    public void SelectNextLevel()
    {
        var next = LevelsCollection.Instance.UnlockedLevelConfig;
        SelectLevel(next, next.UnlockedChunkIndex);
    }
}
