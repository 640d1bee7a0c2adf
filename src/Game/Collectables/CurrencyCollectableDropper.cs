namespace Torvik.Collectables;

/// <summary>Throws about what the player owns by the number. What it throws finds its own way back to the pool.</summary>
public sealed class CurrencyCollectableDropper : Dropper<CurrencyCollectable>;
