namespace Torvik.Travel;

/// <summary>The middle of what portals show of the town.</summary>
public sealed class CityPosition : MonoSingleton<CityPosition>;
