namespace Torvik.Economy;

/// <summary>One upgrade of the player. A match replaces it by one of its own.</summary>
public sealed class PlayerUpgradeNodeHolder : IDisposable
{
    private readonly UpgradeNode _defaultNode;

    public PlayerUpgradeNodeHolder(UpgradeNode defaultNode)
    {
        _defaultNode = Node = defaultNode;
        Node.LevelChanged += Relay;
    }

    /// <summary>Raised when the level changes, or the upgrade itself is replaced.</summary>
    public event Action? LevelChanged;

    public UpgradeNode Node { get; private set; }

    public bool IsOverridden => Node != _defaultNode;

    public int Level => Node.Level;

    public float Value => Node.Value;

    public int Price => Node.Price;

    public void Override(UpgradeNode newNode)
    {
        Node.LevelChanged -= Relay;
        Node = newNode;
        Node.LevelChanged += Relay;
        Relay();
    }

    public void Restore() => Override(_defaultNode);

    public void BuyLevelForFree() => Node.BuyLevelForFree();

    /// <inheritdoc cref="UpgradeNode.FreeAdd"/>
    public void FreeAdd(int levels) => Node.FreeAdd(levels);

    public void SetLevel(int value) => Node.SetLevel(value);

    /// <summary>
    /// Stops listening to the upgrade, which lives longer. The owner calls this when it is destroyed.
    /// </summary>
    public void Dispose() => Node.LevelChanged -= Relay;

    private void Relay() => LevelChanged?.Invoke();
}
