namespace Torvik.Collectables;

/// <summary>Throws about coins, gems and the like. They find their own way back to the pool.</summary>
public sealed class CurrencyCollectableDropper : Dropper<CurrencyCollectable>;
