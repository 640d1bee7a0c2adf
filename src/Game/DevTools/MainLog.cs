using Velmora.DevMode;

namespace Torvik.DevTools;

/// <summary>Remembers the highest health that each kind of bar has shown, to help with balancing.</summary>
public sealed class MainLog : Singleton<MainLog>
{
    private readonly Dictionary<BarParents, int> _healths = [];

    public enum BarParents
    {
        Player,
        Enemy,
        Boss,
        Spawner,
    }

    [DebugWindowInfo("Largest Health")]
    public static string Describe() =>
        string.Join('\n', Enum.GetValues<BarParents>().Select(static kind => $"{kind} : {Instance.GetLargest(kind)}"));

    public int GetLargest(BarParents parent) => _healths.GetValueOrDefault(parent);

    public void LogHealth(BarParents parent, int health) => _healths[parent] = Math.Max(health, GetLargest(parent));
}
