/*
 * Adds ExpAmount to the level node when the base class calls OnCollect, so changes before that
 * still count.
 */
using Torvik.Levels;

namespace Torvik.Collectables;

/// <summary>Experience.</summary>
public sealed class LevelCollectable : GenericCollectable
{
    public required LevelNode Node { get; set; }

    public int ExpAmount { get; set; } = 1;

    public void SetAmount(int amount) => ExpAmount = amount;

    protected override void OnCollect() => Node.AddExp(ExpAmount);
}
