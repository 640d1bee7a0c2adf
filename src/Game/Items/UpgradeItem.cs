using Torvik.Economy;

namespace Torvik.Items;

/// <summary>Shows the model for the level of an upgrade.</summary>
public sealed class UpgradeItem : Component
{
    private UpgradeNode _originUpgradeNode = null!;
    private GameObject? _shown;

    public required UpgradeNode UpgradeNode { get; set; }

    /// <summary>The object to which the model is added.</summary>
    public required GameObject SpawnPoint { get; set; }

    /// <summary>The models, by rising levels.</summary>
    public required IReadOnlyList<Look> Items { get; set; }

    /// <summary>Raised before another model replaces the present one.</summary>
    public event Action? OnUpgrade;

    /// <summary>The present model.</summary>
    public GameObject? CurrentItem => _shown.OrNull();

    public void OverrideUpgradeNode(UpgradeNode newNode)
    {
        Watch(newNode);
        Refresh();
    }

    public void UpgradeForFree() => UpgradeNode.BuyLevelForFree();

    public void RestoreDefaultUpgradesNodes() => OverrideUpgradeNode(_originUpgradeNode);

    public void Refresh()
    {
        OnUpgrade?.Invoke();
        ShowCurrent();
    }

    protected override void OnCreate()
    {
        _originUpgradeNode = UpgradeNode;
        UpgradeNode.LevelChanged += Refresh;
        ShowCurrent();
    }

    protected override void OnDestroy() => UpgradeNode.LevelChanged -= Refresh;

    private void Watch(UpgradeNode node)
    {
        UpgradeNode.LevelChanged -= Refresh;
        UpgradeNode = node;
        UpgradeNode.LevelChanged += Refresh;
    }

    private void ShowCurrent()
    {
        _shown.OrNull()?.Destroy();
        var look = Items[0];
        foreach (var item in Items)
        {
            if (item.Level > UpgradeNode.Level)
                break;
            look = item;
        }
        _shown = look.Model.Spawn(SpawnPoint);
    }

    /// <param name="Level">The first level that shows it.</param>
    public sealed record Look(int Level, Template Model);
}
