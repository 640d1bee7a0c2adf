namespace Torvik.Content.Models;

/// <summary>What the door of one floor looks like, so that it is known from afar.</summary>
/// <param name="Frame">Stands on the ground, its opening 2 metres wide and 2.4 high.</param>
/// <param name="Leaf">Hinged at the origin; the other is the same turned by half a turn. Place it at <see cref="DoorFaces.LeafPlace"/>.</param>
public sealed record DoorFace(Model Frame, Model Leaf);
