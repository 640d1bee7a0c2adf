namespace Engine;

/// <summary>A way from one rectangle of cells into another: a piece of their common edge, or a link.</summary>
/// <param name="A">One end of the edge; where a link begins.</param>
/// <param name="B">The other end; where a link ends.</param>
internal readonly record struct NavDoor(int To, Vector2 A, Vector2 B, NavLink? Link)
{
    /// <summary>Where the straight line to a goal passes the door, or comes nearest to passing it.</summary>
    public Vector2 Cross(Vector2 from, Vector2 goal)
    {
        if (Link is not null)
            return A;
        var edge = B - A;
        var way = goal - from;
        float turn = edge.X * way.Y - edge.Y * way.X;
        float share =
            MathF.Abs(turn) < 1e-6f
                ? Vector2.Dot(from - A, edge) / edge.LengthSquared()
                : ((from.X - A.X) * way.Y - (from.Y - A.Y) * way.X) / turn;
        return A + edge * Math.Clamp(share, 0, 1);
    }
}
