using Velmora.Achievements;
using Velmora.DevMode;
using Velmora.Leaderboards;

namespace Torvik.Honours;

public static class HonourCheats
{
    /// <summary>As if nothing had been achieved. What is counted anyway comes back at once, and is told again.</summary>
    [DebugWindowProperty("Forget Deeds")]
    public static void Forget()
    {
        AchievementsManager.Instance.ResetAll();
        LeaderboardsManager.Instance.ResetAll();
    }
}
