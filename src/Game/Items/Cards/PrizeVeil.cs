namespace Torvik.Items;

/// <summary>
/// Under cards that a click only hurries: whoever clicks on where he took them means that, unless it is the second half of a double
/// click.
/// </summary>
public sealed class PrizeVeil : Component, IScreen
{
    public bool IsSafe(GameObject target, double time) => true;
}
