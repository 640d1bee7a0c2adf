namespace Torvik.Town.TownPoints;

/// <summary>Inside the tavern, for players who left the game there.</summary>
public sealed class TavernInteriorTownPoint : TownPoint
{
    /// <summary>Shows the inside.</summary>
    public Signal OnActivated { get; } = [];

    public override void Activate() => OnActivated.Raise();
}
