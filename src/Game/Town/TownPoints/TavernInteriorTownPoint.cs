namespace Torvik.Town.TownPoints;

/// <summary>The place inside the tavern, for players who left the game there.</summary>
public sealed class TavernInteriorTownPoint : TownPoint
{
    /// <summary>Raised when the player appears here, so that the inside is shown.</summary>
    public Signal OnActivated { get; } = [];

    public override void Activate() => OnActivated.Raise();
}
