/*
 * Compares vertices by the values of five fields, so that equal ones can share a hash key.
 */
namespace Kits;

internal sealed class VertexComparer : IEqualityComparer<Vertex>
{
    public static readonly VertexComparer Instance = new();

    public bool Equals(Vertex one, Vertex other) =>
        one.Position == other.Position
        && one.Normal == other.Normal
        && one.Color == other.Color
        && one.Surface == other.Surface
        && one.Joints == other.Joints;

    /// <summary>
    /// Vertices that differ only in Surface or Joints share a hash, and Equals separates them.
    /// </summary>
    public int GetHashCode(Vertex vertex) => HashCode.Combine(vertex.Position, vertex.Normal, vertex.Color);
}
