namespace Torvik.Hero.Controls;

/// <summary>The input of a player in one tick of a match.</summary>
/// <param name="Direction">
/// The direction over the ground, as x and z, in which the stick points in the player's own picture.
/// </param>
/// <param name="IsMoving">True if the stick is off its middle.</param>
public readonly record struct NetworkInputData(Vector2 Direction, bool IsMoving);
