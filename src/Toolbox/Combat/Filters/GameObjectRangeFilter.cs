namespace Torvik.Combat;

/// <summary>Lets objects pass that are near enough. The range grows with the size of the filter's object.</summary>
public sealed class GameObjectRangeFilter : Component, IGameObjectFilter
{
    /// <summary>The range at the object's natural size.</summary>
    public float OwnRange { get; set; }

    public float Range => OwnRange * Transform.Scale.X;

    public void SetRange(float newRange) => OwnRange = newRange;

    public bool IsPassing(GameObject candidate) =>
        Vector3.Distance(Transform.Position, candidate.Transform.Position) <= Range;
}
