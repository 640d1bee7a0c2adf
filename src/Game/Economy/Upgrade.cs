namespace Torvik.Economy;

/// <summary>The saved level of one upgrade, beginning with 1. There is one for each id.</summary>
public sealed class Upgrade
{
    private static readonly PerGame<Dictionary<string, Upgrade>> Known = new(() => []);

    private readonly IDataProperty<int> _level;

    private Upgrade(string id) => _level = DataSaveManager.Instance.GetProperty($"upgrade_{id}_level", 1);

    public event Action? Changed;

    public int Level
    {
        get => _level.Value;
        set
        {
            _level.Value = value;
            Changed?.Invoke();
        }
    }

    public static Upgrade Get(string id)
    {
        if (!Known.Value.TryGetValue(id, out var upgrade))
            Known.Value.Add(id, upgrade = new Upgrade(id));
        return upgrade;
    }
}
