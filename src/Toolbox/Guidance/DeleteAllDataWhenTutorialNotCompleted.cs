using Torvik.States;

namespace Torvik.Guidance;

/// <summary>For games that start over for players who left during the tutorial.</summary>
public static class DeleteAllDataWhenTutorialNotCompleted
{
    public static void Run()
    {
        if (!Beginning.IsOver)
            DataSaveManager.Instance.ClearAllData();
    }
}
