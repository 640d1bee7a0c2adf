namespace Torvik.Enemies.Buildings;

/// <summary>
/// The buildings below it share their fate. Each loses health with every enemy that comes out of any of them, or from
/// beside them, and all fall with the last.
/// </summary>
public sealed class EnemyBuildingGroup : Component;
