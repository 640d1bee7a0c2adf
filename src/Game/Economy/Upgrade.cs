namespace Torvik.Economy;

/// <summary>The saved level of one upgrade, beginning with 1. There is one for each id.</summary>
public sealed class Upgrade
{
    private static readonly OnePerId<Upgrade> Known = new(static id => new Upgrade(id));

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

    public static Upgrade Get(string id) => Known.Get(id);
}
