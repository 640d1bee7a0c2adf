using Torvik.Collectables;

namespace Torvik.Levels;

/// <summary>Experience to pick up.</summary>
public sealed class LevelCollectable : GenericCollectable
{
    /// <summary>The number of stars that fly if it is worth a whole level.</summary>
    private const int StarsOfLevel = 64;
    private const int MostStars = 200;

    public required LevelNode Node { get; set; }

    public int ExpAmount { get; set; } = 1;

    public void SetAmount(int amount) => ExpAmount = amount;

    /// <summary>Gives the experience. That of the main level flies to where this level is shown.</summary>
    protected override void OnCollect()
    {
        if (MainLevelLabelContainer.Instance is { } label && label.Label.Node == Node)
            label.AddExp(ExpAmount, (int)Math.Clamp(Node.HowManyLevelsWillGet(ExpAmount) * StarsOfLevel, 1, MostStars));
        else
            Node.AddExp(ExpAmount);
    }
}
