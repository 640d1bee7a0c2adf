namespace Torvik.Content.PlaceKit;

/// <summary>Something of a floor's own that its rocks have grown round.</summary>
/// <param name="Room">Radius of its foot.</param>
/// <param name="Light">Null for what does not shine.</param>
public sealed record Keepsake(Model Model, float Room = 1, float Scale = 1, Color? Light = null);
