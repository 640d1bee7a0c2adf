namespace Torvik.Items;

/// <summary>
/// Lies under cards that a click only hurries. A click on it counts, unless it is the second half of a double click.
/// </summary>
public sealed class PrizeVeil : Component, IScreen
{
    public bool IsSafe(GameObject target, double time) => true;
}
