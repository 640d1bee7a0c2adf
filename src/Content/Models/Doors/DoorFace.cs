namespace Torvik.Content.Models;

/// <summary>The look of one floor's door, which players know from afar.</summary>
/// <param name="Frame">The frame stands on the ground. Its opening is 2 metres wide and 2.4 high.</param>
/// <param name="Leaf">
/// One leaf, whose hinge is at the origin. The other one is the same, turned by half a turn. Place it at
/// <see cref="DoorFaces.LeafPlace"/>.
/// </param>
public sealed record DoorFace(Model Frame, Model Leaf);
