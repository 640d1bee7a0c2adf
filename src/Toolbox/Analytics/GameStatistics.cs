/*
 * Keeps the number of completed levels in the save data, with 0 passed as the default.
 */
namespace Torvik.Analytics;

public static class GameStatistics
{
    private static readonly PerGame<IDataProperty<int>> Completed = new(() =>
        DataSaveManager.Instance.GetProperty("total_levels_complete_count", 0)
    );

    public static int TotalLevelsCompleteCount
    {
        // The first Value gives the saved property, the second its number.
        get => Completed.Value.Value;
        set => Completed.Value.Value = value;
    }
}
