/*
 * The box is made of 24 points, three for each corner, and faces that pick them by corner and
 * axis. A corner is a number from 0 to 7 whose bits 0, 1 and 2 say whether it lies on the positive
 * side of x, y and z. The sides come first; only a bevel above 0 adds the 12 edge strips and 8
 * corner triangles that close the gaps between them.
 */
namespace Kits;

/// <summary>Builds the box that most models consist of: 44 triangles with bevelled edges, 12 without.</summary>
internal static class BeveledBox
{
    public static Geometry Make(Vector3 half, float bevel, Color color)
    {
        var box = new Geometry();
        // The cap leaves at least a tenth of the smallest half for the flat sides, so they cannot
        // shrink to nothing or turn over.
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * .9f);
        if (DetailScope.IsLow || bevel <= 0)
            bevel = 0;

        // Each corner has three points, one on each of the sides that meet there.
        for (var corner = 0; corner < 8; corner++)
        {
            for (var axis = 0; axis < 3; axis++)
            {
                var point = half - new Vector3(bevel);
                // With halves of 1 and a bevel of .1, the x point of corner 7 is (1, .9, .9), and
                // that of corner 6 is (-1, .9, .9).
                point[axis] = half[axis];
                for (var i = 0; i < 3; i++)
                    point[i] *= SignOf(corner, i);
                // The point lands at index corner * 3 + axis, which Add and AddBevels count on.
                box.Points.Add(point);
            }
        }
        for (var axis = 0; axis < 3; axis++)
            AddSides(box, axis, color);
        if (bevel > 0)
            AddBevels(box, color.Times(1.18f));
        return box;
    }

    private static int SignOf(int corner, int axis) => (corner >> axis & 1) * 2 - 1;

    private static void AddSides(Geometry box, int axis, Color color)
    {
        var (next, last) = (1 << (axis + 1) % 3, 1 << (axis + 2) % 3);
        var far = 1 << axis;
        // For x this takes corners 1, 3, 7, 5, counter-clockwise from outside. The opposite side
        // goes round the other way, as it is seen from the other direction.
        Add(box, color, SideKind.Surface, far, axis, far | next, axis, far | next | last, axis, far | last, axis);
        Add(box, color, SideKind.Surface, 0, axis, last, axis, next | last, axis, next, axis);
    }

    private static void AddBevels(Geometry box, Color color)
    {
        for (var along = 0; along < 3; along++)
        {
            var (one, other) = ((along + 1) % 3, (along + 2) % 3);
            for (var edge = 0; edge < 4; edge++)
            {
                // The two bits of edge choose the signs on the other two axes; to is the same
                // corner at the positive end of the edge.
                var from = (edge & 1) << one | (edge >> 1) << other;
                var to = from | 1 << along;
                // Changing one sign mirrors the strip and would turn it inside out, so the order
                // of its points depends on whether the signs agree.
                if (SignOf(from, one) * SignOf(from, other) > 0)
                    Add(box, color, SideKind.Bevel, from, one, from, other, to, other, to, one);
                else
                    Add(box, color, SideKind.Bevel, from, one, to, one, to, other, from, other);
            }
        }
        for (var corner = 0; corner < 8; corner++)
        {
            var first = corner * 3;
            // The same holds for corners: x, y, z order faces outwards only with an even number of
            // negative signs.
            var isRight = SignOf(corner, 0) * SignOf(corner, 1) * SignOf(corner, 2) > 0;
            var face = isRight
                ? box.AddFace(color, first, first + 1, first + 2)
                : box.AddFace(color, first + 2, first + 1, first);
            face.Kind = SideKind.Bevel;
        }
    }

    /// <summary>
    /// Takes pairs of corner and axis: 7, 1 means point 7 * 3 + 1 = 22.
    /// </summary>
    private static void Add(Geometry box, Color color, SideKind kind, params ReadOnlySpan<int> cornersAndAxes)
    {
        var points = new int[cornersAndAxes.Length / 2];
        for (var i = 0; i < points.Length; i++)
            points[i] = cornersAndAxes[i * 2] * 3 + cornersAndAxes[i * 2 + 1];
        box.AddFace(color, points).Kind = kind;
    }
}
