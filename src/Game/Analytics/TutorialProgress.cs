using Torvik.States;

namespace Torvik.Analytics;

/// <summary>
/// The milestones of the first minutes, which content reports by its events. Each is reported once in a run of the
/// game, and none after the smithy is built.
/// </summary>
public static class TutorialProgress
{
    private static readonly PerGame<HashSet<int>> Reported = new(() => []);

    public static void EnteredCavesHub() => Reach(10);

    public static void EnteredCave() => Reach(20);

    public static void StartedMining() => Reach(30);

    public static void RescuedVillagers() => Reach(40);

    public static void ReturnedToTown() => Reach(50);

    public static void VisitedShop() => Reach(60);

    public static void SoldResources() => Reach(70);

    public static void VisitedBlacksmith() => Reach(80);

    public static void Upgraded() => Reach(90);

    private static void Reach(int step)
    {
        if (!Beginning.IsOver && Reported.Value.Add(step))
            Tutorial.SetProgress(step);
    }
}
