namespace Torvik.Content.PlaceKit;

/// <summary>Something of a floor's own that its rocks have grown round.</summary>
/// <param name="Room">The radius of its foot.</param>
/// <param name="Light">The colour of its light; null if it does not shine.</param>
public sealed record Keepsake(Model Model, float Room = 1, float Scale = 1, Color? Light = null);
