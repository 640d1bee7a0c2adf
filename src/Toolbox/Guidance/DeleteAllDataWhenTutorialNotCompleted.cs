using Torvik.States;

namespace Torvik.Guidance;

/// <summary>For games in which a player who leaves during the tutorial starts over.</summary>
public static class DeleteAllDataWhenTutorialNotCompleted
{
    public static void Run()
    {
        if (!Beginning.IsOver)
            DataSaveManager.Instance.ClearAllData();
    }
}
