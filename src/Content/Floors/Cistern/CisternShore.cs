namespace Torvik.Content.Floors;

/// <summary>
/// Water and the quays along it, in pieces of a ring. Stand each at the ring's middle and turn it: it lies on the side
/// that it faces, at the height of its object.
/// </summary>
public static class CisternShore
{
    private static readonly Color Deep = Color.Hex(0x1F6FA8);
    private static readonly Color Shallow = Color.Hex(0x63C6EE);

    /// <summary>Water between two radii, in world units.</summary>
    public static Model Water(string name, float inner, float outer, float degrees) =>
        Modeller.Make(() => BuildWater(inner, outer, degrees), Shading.None, name);

    /// <summary>The kerb of a quay: cut stones with a lip of copper and a wall down into the water.</summary>
    /// <param name="edge">World units from the ring's middle to the water.</param>
    /// <param name="isInside">True if the water lies towards the middle.</param>
    public static Model Kerb(string name, float edge, float degrees, bool isInside) =>
        Modeller.Make(() => BuildKerb(edge, degrees, isInside), Shading.None, name);

    private static Geometry BuildWater(float inner, float outer, float degrees)
    {
        const float Cell = 2.7f;

        var across = Math.Max(2, (int)MathF.Round((outer - inner) / Cell));
        var along = Math.Max(2, (int)MathF.Round(outer * degrees * MathF.PI / 180 / Cell));
        var water = new Geometry();
        for (var ring = 0; ring <= across; ring++)
        for (var i = 0; i <= along; i++)
        {
            // Neighbours meet at their ends, so only points between the ends may wander.
            var isFree = i > 0 && i < along && ring > 0 && ring < across;
            var wander = isFree ? .7f : 0;
            var radius = inner + (outer - inner) * (ring + wander * (Noise.Hash(ring, i, 1) - .5f)) / across;
            var angle = degrees * ((i + wander * (Noise.Hash(ring, i, 2) - .5f)) / along - .5f);
            water.Points.Add(On(radius, angle));
        }
        for (var ring = 0; ring < across; ring++)
        for (var i = 0; i < along; i++)
        {
            var first = ring * (along + 1) + i;
            var above = first + along + 1;
            var isTurned = (ring + i) % 2 == 0;
            AddWave(water, ring, i, first, above, isTurned ? above + 1 : first + 1);
            AddWave(
                water,
                ring,
                i + 50,
                isTurned ? first : first + 1,
                isTurned ? above + 1 : above,
                isTurned ? first + 1 : above + 1
            );
        }
        return water.Glow(.42f).Gloss(1);
    }

    private static void AddWave(Geometry water, int ring, int i, int a, int b, int c)
    {
        var light = Noise.Hash(ring, i, 7);
        water.AddFace(Deep.Mix(Shallow, light > .93f ? .55f : light * .26f), a, b, c);
    }

    private static Geometry BuildKerb(float edge, float degrees, bool isInside)
    {
        const float Width = 3.1f;
        // Down to the lowest water, and in front of the bank's rock, which slopes as well.
        const float Depth = 7;
        const float Slope = 2;
        const float StoneLength = 2.9f;

        var land = isInside ? 1 : -1;
        var stones = (int)MathF.Round(edge * degrees * MathF.PI / 180 / StoneLength);
        var kerb = new Geometry();
        for (var i = 0; i < stones; i++)
        {
            var (from, to) = (degrees * ((float)i / stones - .5f), degrees * ((i + 1f) / stones - .5f));
            var color = Cistern.Stone.Times(.78f + .2f * Noise.Hash(i, (int)edge));
            var width = Width - .5f * Noise.Hash(i, (int)edge, 4);
            AddStrip(kerb, color, from, to, land, (edge + land * width, .02f), (edge + land * .34f, .10f));
            AddStrip(kerb, Cistern.Copper, from, to, land, (edge + land * .34f, .16f), (edge, .16f));
            AddStrip(kerb, Cistern.CopperLow, from, to, land, (edge, .16f), (edge, -.14f));
            AddStrip(
                kerb,
                color.Times(.62f),
                from,
                to,
                land,
                (edge + land * .1f, -.14f),
                (edge - land * Slope, -Depth)
            );
        }
        return kerb;
    }

    /// <summary>A face between two lines round the middle; the first lies farther from the water or higher.</summary>
    private static void AddStrip(
        Geometry shape,
        Color color,
        float from,
        float to,
        int land,
        (float Radius, float Height) far,
        (float Radius, float Height) near
    )
    {
        var first = shape.Points.Count;
        shape.Points.Add(On(far.Radius, from, far.Height));
        shape.Points.Add(On(near.Radius, from, near.Height));
        shape.Points.Add(On(near.Radius, to, near.Height));
        shape.Points.Add(On(far.Radius, to, far.Height));
        if (land < 0)
            shape.AddFace(color, first, first + 1, first + 2, first + 3);
        else
            shape.AddFace(color, first + 3, first + 2, first + 1, first);
    }

    private static Vector3 On(float radius, float degrees, float height = 0)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector3(sine * radius, height, cosine * radius) / WorldScale.UnitsPerMetre;
    }
}
