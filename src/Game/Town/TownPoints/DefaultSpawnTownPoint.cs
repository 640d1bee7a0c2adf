namespace Torvik.Town.TownPoints;

/// <summary>The usual place where the player appears.</summary>
public sealed class DefaultSpawnTownPoint : TownPoint
{
    public override void Activate() { }
}
