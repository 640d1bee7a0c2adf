namespace Torvik.Travel;

/// <summary>The middle of the part of the town that portals show.</summary>
public sealed class CityPosition : MonoSingleton<CityPosition>;
