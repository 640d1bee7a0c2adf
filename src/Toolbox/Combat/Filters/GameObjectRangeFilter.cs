namespace Torvik.Combat;

/// <summary>Passes what is near enough. The range grows with the object.</summary>
public sealed class GameObjectRangeFilter : Component, IGameObjectFilter
{
    /// <summary>At the object's natural size.</summary>
    public float OwnRange { get; set; }

    public float Range => OwnRange * Transform.Scale.X;

    public void SetRange(float newRange) => OwnRange = newRange;

    public bool IsPassing(GameObject candidate) =>
        Vector3.Distance(Transform.Position, candidate.Transform.Position) <= Range;
}
