namespace Engine;

/// <summary>A convex part of a collider: all of it, or one triangle of a mesh.</summary>
internal readonly record struct ConvexPart(Collider Collider, Convex Solid);
