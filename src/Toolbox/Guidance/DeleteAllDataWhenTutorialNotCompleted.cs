using Torvik.States;

namespace Torvik.Guidance;

/// <summary>For games in which whoever leaves before the end of the beginning starts over.</summary>
public static class DeleteAllDataWhenTutorialNotCompleted
{
    public static void Run()
    {
        if (!Beginning.IsOver)
            DataSaveManager.Instance.ClearAllData();
    }
}
