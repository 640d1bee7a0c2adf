namespace Torvik.Combat;

/// <summary>Remembers the largest health that each kind of bar has shown, for whoever tunes them.</summary>
public sealed class MainLog : MonoSingleton<MainLog>
{
    private readonly Dictionary<BarParents, int> _healths = [];

    public enum BarParents
    {
        Player,
        Enemy,
        Boss,
        Spawner,
    }

    public int GetLargest(BarParents parent) => _healths.GetValueOrDefault(parent);

    public void LogHealth(BarParents parent, int health) => _healths[parent] = Math.Max(health, GetLargest(parent));
}
