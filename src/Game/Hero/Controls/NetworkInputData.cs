namespace Torvik.Hero.Controls;

/// <summary>What a player wants in one tick of a match.</summary>
/// <param name="Direction">Over the ground, as x and z: the way that the stick points in the player's own picture.</param>
/// <param name="IsMoving">The stick is off its middle.</param>
public readonly record struct NetworkInputData(Vector2 Direction, bool IsMoving);
