using Velmora.Achievements;
using Velmora.DevMode;
using Velmora.Leaderboards;

namespace Torvik.Honours;

public static class HonourCheats
{
    /// <summary>
    /// Forgets all achievements. Those that follow from saved counts come back at once, and are shown again.
    /// </summary>
    [DebugWindowProperty("Forget Deeds")]
    public static void Forget()
    {
        AchievementsManager.Instance.ResetAll();
        LeaderboardsManager.Instance.ResetAll();
    }
}
