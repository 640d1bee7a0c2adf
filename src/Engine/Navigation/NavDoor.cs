namespace Engine;

/// <summary>A way from one rectangle of cells into another: a piece of their common edge, or a link.</summary>
/// <param name="A">One end of the edge; where a link begins.</param>
/// <param name="B">The other end; where a link ends.</param>
internal readonly record struct NavDoor(int To, Vector2 A, Vector2 B, NavLink? Link)
{
    /// <summary>Where the shortest way to a goal passes the door, on whichever side of it the goal lies.</summary>
    public Vector2 Cross(Vector2 from, Vector2 goal)
    {
        if (Link is not null)
            return A;
        var edge = B - A;
        var (start, end) = (from - A, goal - A);
        float startAside = MathF.Abs(edge.X * start.Y - edge.Y * start.X);
        float endAside = MathF.Abs(edge.X * end.Y - edge.Y * end.X);
        float aside = startAside + endAside;
        float along = Vector2.Dot(start, edge);
        if (aside > 1e-6f)
            along = (along * endAside + Vector2.Dot(end, edge) * startAside) / aside;
        return A + edge * Math.Clamp(along / edge.LengthSquared(), 0, 1);
    }
}
