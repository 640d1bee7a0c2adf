namespace Torvik.Places;

/// <summary>
/// Switches its object off while the player is underground, so that nobody has to think or walk for what lives in the
/// town.
/// </summary>
public sealed class OnlyInTown : Component
{
    protected override void OnStart() => TownModel.Instance?.AddMountainObjects(GameObject);
}
