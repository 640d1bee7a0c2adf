namespace Torvik.Town.TownPoints;

/// <summary>The usual place.</summary>
public sealed class DefaultSpawnTownPoint : TownPoint
{
    public override void Activate() { }
}
