/*
 * Appends index triples, counted from 0 within the polygon, to the caller's list. A triangle or
 * convex outline becomes a fan; otherwise ears are clipped until three corners remain. Corners
 * must run counterclockwise around the normal, because each turn test relies on it.
 */
namespace Kits;

/// <summary>Cuts a flat polygon into triangles, also one with inward corners.</summary>
internal static class Triangulation
{
    public static void Add(ReadOnlySpan<Vector3> polygon, Vector3 normal, List<int> triangles)
    {
        if (polygon.Length == 3 || IsConvex(polygon, normal))
        {
            AddFan(polygon.Length, triangles);
            return;
        }

        // Holds polygon indices, while ear is a place in this list. With corners 0 to 4 and ear 0,
        // the triangle is 4, 0, 1.
        var rest = Enumerable.Range(0, polygon.Length).ToList();
        while (rest.Count > 3)
        {
            var ear = FindEar(polygon, normal, rest);
            if (ear < 0)
                break;
            triangles.Add(rest[(ear + rest.Count - 1) % rest.Count]);
            triangles.Add(rest[ear]);
            triangles.Add(rest[(ear + 1) % rest.Count]);
            rest.RemoveAt(ear);
        }
        // Also fans what remains when no ear was found, so n corners still give n - 2 triangles.
        for (var i = 2; i < rest.Count; i++)
            triangles.AddRange([rest[0], rest[i - 1], rest[i]]);
    }

    private static void AddFan(int count, List<int> triangles)
    {
        for (var i = 2; i < count; i++)
        {
            triangles.Add(0);
            triangles.Add(i - 1);
            triangles.Add(i);
        }
    }

    private static bool IsConvex(ReadOnlySpan<Vector3> polygon, Vector3 normal)
    {
        for (var i = 0; i < polygon.Length; i++)
        {
            var next = polygon[(i + 1) % polygon.Length];
            // The negative limit lets corners on a straight line pass as convex.
            if (TurnsRight(polygon[i], next, polygon[(i + 2) % polygon.Length], normal, -1e-9f))
                return false;
        }
        return true;
    }

    private static int FindEar(ReadOnlySpan<Vector3> polygon, Vector3 normal, List<int> rest)
    {
        for (var i = 0; i < rest.Count; i++)
        {
            var before = polygon[rest[(i + rest.Count - 1) % rest.Count]];
            var tip = polygon[rest[i]];
            var after = polygon[rest[(i + 1) % rest.Count]];
            // A straight corner is no ear, as its triangle would have no area.
            if (TurnsRight(before, tip, after, normal, 1e-10f))
                continue;

            var isFree = true;
            foreach (var other in rest)
            {
                var point = polygon[other];
                // Compares places, not indices, so another corner at the same place doesn't block
                // the ear.
                if (point == before || point == tip || point == after)
                    continue;
                // A point exactly on an edge gives 0, counts as inside and blocks the ear.
                isFree &=
                    TurnsRight(before, tip, point, normal, 0)
                    || TurnsRight(tip, after, point, normal, 0)
                    || TurnsRight(after, before, point, normal, 0);
            }
            if (isFree)
                return i;
        }
        return -1;
    }

    private static bool TurnsRight(Vector3 from, Vector3 over, Vector3 to, Vector3 normal, float limit) =>
        Vector3.Dot(Vector3.Cross(over - from, to - over), normal) < limit;
}
