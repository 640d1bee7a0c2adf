namespace Engine;

/// <summary>
/// Reciprocal velocity obstacles: each neighbour forbids the velocities that would lead to a collision soon, and takes
/// half of the trouble itself. What is left of the plane is searched for the velocity nearest to the wanted one.
/// </summary>
internal sealed class Avoidance
{
    /// <summary>Collisions later than this don't matter yet, in seconds.</summary>
    private const float Horizon = 1.5f;

    public const int MostNeighbours = 8;

    /// <summary>The share of their width that two agents give up for each other in a crowd.</summary>
    private const float MostSqueeze = .4f;

    /// <summary>Velocities to the left of the direction are allowed.</summary>
    private record struct Border(Vector2 Point, Vector2 Direction)
    {
        public readonly float Excess(Vector2 velocity) => Cross(Direction, Point - velocity);
    }

    private readonly Border[] _borders = new Border[MostNeighbours];
    private readonly Border[] _projected = new Border[MostNeighbours];
    private int _count;

    public void Clear() => _count = 0;

    public void Add(NavAgent agent, NavAgent other, float seconds)
    {
        var offset = new Vector2(other.Position.X - agent.Position.X, other.Position.Z - agent.Position.Z);
        var velocity = agent.Flow - other.Flow;
        float radius = (agent.Radius + other.Radius + 0.05f) * Squeeze(agent.Boldness);
        var border =
            offset.LengthSquared() > radius * radius
                ? Ahead(offset, velocity, radius, out var change)
                : Overlapping(offset, velocity, radius, seconds, agent.Pace, out change);
        border.Point = agent.Flow + change * Share(agent, other);
        _borders[_count++] = border;
    }

    public Vector2 Solve(Vector2 wish, float speed)
    {
        int failed = SolveNearest(_borders, _count, speed, wish, isDirection: false, out var velocity);
        if (failed < _count)
            SolveLeastBad(failed, speed, ref velocity);
        return velocity;
    }

    /// <summary>What is left of the width of two agents when one of them pushes through.</summary>
    public static float Squeeze(float boldness) => 1 - boldness * MostSqueeze;

    /// <summary>How much of the way around each other this agent goes.</summary>
    public static float Share(NavAgent agent, NavAgent other)
    {
        if (other.Wish == default && other.Flow == default)
            return 1;
        if (agent.Priority == other.Priority)
            return 0.5f;
        return agent.Priority > other.Priority ? 0.9f : 0.1f;
    }

    private static Border Ahead(Vector2 offset, Vector2 velocity, float radius, out Vector2 change)
    {
        var miss = velocity - offset / Horizon;
        float distanceSquared = offset.LengthSquared();
        float towards = Vector2.Dot(miss, offset);
        if (towards < 0 && towards * towards > radius * radius * miss.LengthSquared())
        {
            float length = miss.Length();
            var outwards = miss / length;
            change = outwards * (radius / Horizon - length);
            return new Border(default, new Vector2(outwards.Y, -outwards.X));
        }
        float leg = MathF.Sqrt(distanceSquared - radius * radius);
        var direction =
            Cross(offset, miss) > 0
                ? new Vector2(offset.X * leg - offset.Y * radius, offset.X * radius + offset.Y * leg)
                : -new Vector2(offset.X * leg + offset.Y * radius, -offset.X * radius + offset.Y * leg);
        direction /= distanceSquared;
        change = direction * Vector2.Dot(velocity, direction) - velocity;
        return new Border(default, direction);
    }

    private static Border Overlapping(
        Vector2 offset,
        Vector2 velocity,
        float radius,
        float seconds,
        float speed,
        out Vector2 change
    )
    {
        var miss = velocity - offset / seconds;
        float length = miss.Length();
        var outwards = length > 1e-5f ? miss / length : Vector2.UnitX;
        change = outwards * (radius / seconds - length);
        if (change.LengthSquared() > speed * speed)
            change = Vector2.Normalize(change) * speed;
        return new Border(default, new Vector2(outwards.Y, -outwards.X));
    }

    /// <returns>The number of borders, or the first that can't be kept.</returns>
    private static int SolveNearest(
        Border[] borders,
        int count,
        float speed,
        Vector2 wish,
        bool isDirection,
        out Vector2 velocity
    )
    {
        velocity = isDirection ? wish * speed : wish;
        if (!isDirection && wish.LengthSquared() > speed * speed)
            velocity = Vector2.Normalize(wish) * speed;
        for (int i = 0; i < count; i++)
        {
            if (borders[i].Excess(velocity) <= 0)
                continue;
            if (!SolveOn(borders, i, speed, wish, isDirection, ref velocity))
                return i;
        }
        return count;
    }

    /// <summary>The best velocity on one border that keeps all borders before it.</summary>
    private static bool SolveOn(
        Border[] borders,
        int index,
        float speed,
        Vector2 wish,
        bool isDirection,
        ref Vector2 velocity
    )
    {
        var (point, direction) = borders[index];
        float along = Vector2.Dot(point, direction);
        float rest = along * along + speed * speed - point.LengthSquared();
        if (rest < 0)
            return false;
        float low = -along - MathF.Sqrt(rest);
        float high = -along + MathF.Sqrt(rest);
        for (int i = 0; i < index; i++)
        {
            float turn = Cross(direction, borders[i].Direction);
            float inside = Cross(borders[i].Direction, point - borders[i].Point);
            if (MathF.Abs(turn) < 1e-5f)
            {
                if (inside < 0)
                    return false;
                continue;
            }
            if (turn >= 0)
                high = MathF.Min(high, inside / turn);
            else
                low = MathF.Max(low, inside / turn);
            if (low > high)
                return false;
        }
        float best = isDirection
            ? (Vector2.Dot(wish, direction) > 0 ? high : low)
            : Math.Clamp(Vector2.Dot(direction, wish - point), low, high);
        velocity = point + direction * best;
        return true;
    }

    /// <summary>In a crowd no velocity may be free. This takes the one that breaks the worst border least.</summary>
    private void SolveLeastBad(int first, float speed, ref Vector2 velocity)
    {
        float worst = 0;
        for (int i = first; i < _count; i++)
        {
            if (_borders[i].Excess(velocity) <= worst)
                continue;
            int count = Project(i);
            var direction = _borders[i].Direction;
            var inwards = new Vector2(-direction.Y, direction.X);
            if (SolveNearest(_projected, count, speed, inwards, isDirection: true, out var found) == count)
                velocity = found;
            worst = _borders[i].Excess(velocity);
        }
    }

    /// <summary>The lines on which earlier borders are broken just as much as this one.</summary>
    private int Project(int index)
    {
        int count = 0;
        var (point, direction) = _borders[index];
        for (int i = 0; i < index; i++)
        {
            var other = _borders[i];
            float turn = Cross(direction, other.Direction);
            Vector2 crossing;
            if (MathF.Abs(turn) >= 1e-5f)
                crossing = point + direction * (Cross(other.Direction, point - other.Point) / turn);
            else if (Vector2.Dot(direction, other.Direction) > 0)
                continue;
            else
                crossing = (point + other.Point) / 2;
            _projected[count++] = new Border(crossing, Vector2.Normalize(other.Direction - direction));
        }
        return count;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
