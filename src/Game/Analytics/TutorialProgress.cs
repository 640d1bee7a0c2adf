namespace Torvik.Analytics;

/// <summary>The milestones of the first minutes, for calls that content adds to events.</summary>
public static class TutorialProgress
{
    public static void EnteredCavesHub() => Tutorial.SetProgress(10);

    public static void EnteredCave() => Tutorial.SetProgress(20);

    public static void StartedMining() => Tutorial.SetProgress(30);

    public static void RescuedVillagers() => Tutorial.SetProgress(40);

    public static void ReturnedToTown() => Tutorial.SetProgress(50);

    public static void VisitedShop() => Tutorial.SetProgress(60);

    public static void SoldResources() => Tutorial.SetProgress(70);

    public static void VisitedBlacksmith() => Tutorial.SetProgress(80);

    public static void Upgraded() => Tutorial.SetProgress(90);
}
