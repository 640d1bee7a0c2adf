using Torvik.Collectables;
using Torvik.Luck;

namespace Torvik.Town.Buildings;

/// <summary>
/// A present that the town leaves for the player once. It waits until he opens it, however often he leaves the game.
/// </summary>
public sealed class ThankYouBox : Component
{
    private IDataProperty<bool>? _isTaken;

    public required string Id { get; init; }
    public required ChestCollectable Chest { get; init; }

    public event Action? Taken;

    public bool IsTaken => Saved.Value;

    private IDataProperty<bool> Saved => _isTaken ??= DataSaveManager.Instance.GetProperty($"{Id}_thanked", false);

    protected override void OnEnable()
    {
        Chest.OnOpened.Add(Remember);
        Chest.Collected += OnCollected;
    }

    protected override void OnDisable()
    {
        Chest.OnOpened.Remove(Remember);
        Chest.Collected -= OnCollected;
    }

    private void Remember() => Saved.Value = true;

    private void OnCollected(ICollectable chest) => Taken?.Invoke();
}
