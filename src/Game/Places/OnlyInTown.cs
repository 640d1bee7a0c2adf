namespace Torvik.Places;

/// <summary>Nobody has to think or walk for what lives in the town while the player is under ground.</summary>
public sealed class OnlyInTown : Component
{
    protected override void OnStart() => TownModel.Instance?.AddMountainObjects(GameObject);
}
