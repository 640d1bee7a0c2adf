using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// The hat that every clerk wears since the rent has doubled: as high as the rent, with its seal on the band.
/// </summary>
internal static class BetterHat
{
    private static readonly Color Silk = Color.Hex(0x55457A);

    /// <summary>The part of the head's width that the brim needs to sit on. Thinner things are under the hat.</summary>
    private const float Seat = .4f;

    /// <summary>The joints that carry the hat of bodies without a head.</summary>
    private static readonly J[] Trunk = [J.Pack, J.Chest, J.Hips];

    /// <param name="body">The body that is to wear it. The hat sits on its head, if there is one.</param>
    internal static Geometry For(Geometry body)
    {
        var head = On(J.Head);
        if (head.Count == 0)
            head = Trunk.Select(On).Where(static faces => faces.Count > 0).MaxBy(Top) ?? body.Faces;
        var points = head.SelectMany(static face => face.Points).Distinct().Select(i => body.Points[i]);
        var fromTop = points.OrderByDescending(static point => point.Y).ToArray();
        var (first, last) = (fromTop.Min(static point => point.X), fromTop.Max(static point => point.X));
        var (width, middle) = (last - first, (first + last) / 2);
        var (left, right, count) = (middle, middle, 0);
        // Both sides have to carry it: a feather behind one ear carries no hat.
        while (MathF.Min(middle - left, right - middle) < width * Seat / 2)
        {
            var x = fromTop[count++].X;
            (left, right) = (MathF.Min(left, x), MathF.Max(right, x));
        }
        // The middle, not the average: a face has many points.
        var under = fromTop[..count];
        var depth = (under.Min(static point => point.Z) + under.Max(static point => point.Z)) / 2;
        return Build()
            .Scale(width * Seat)
            .Turn(-6, 0, 7)
            .Move(middle, fromTop[count - 1].Y, depth)
            .On((J)head[0].FirstJoint);

        // Only faces that move with the joint altogether: a puddle's feet are not its head.
        List<Face> On(J joint) =>
            body.Faces.FindAll(face => face.FirstJoint == (int)joint && (face.Weights?.Min() ?? 1) == 1);
        float Top(List<Face> faces) => faces.Max(face => face.Points.Max(i => body.Points[i].Y));
    }

    /// <summary>The hat, one metre across the crown.</summary>
    private static Geometry Build()
    {
        var hat = Lathe(
            12,
            Silk,
            (.74f, -.03f),
            (.78f, .03f),
            (.5f, .06f),
            (.46f, .42f),
            (.54f, .8f),
            (.5f, .84f),
            (0, .82f)
        );
        hat.Add(Lathe(12, Paints.Wax, (.51f, .08f), (.5f, .28f)));
        return hat.Add(Lathe(8, Paints.Gold, (.14f, 0), (.12f, .06f), (0, .07f)).Turn(90, 0, 0), 0, .19f, .48f);
    }
}
