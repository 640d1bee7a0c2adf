namespace Torvik.Content.Models;

/// <summary>A part that breaks off. Its models turn about its own middle.</summary>
/// <param name="Bare">The part after its ore has left it.</param>
/// <param name="Place">The place of its object below the rock's, in world units.</param>
/// <param name="OrePlace">The place of its ore, seen from its object; null for bare stone.</param>
public sealed record RockPartModels(Model Model, Model Bare, Vector3 Place, Vector3? OrePlace)
{
    public bool HasOre => OrePlace != null;
}

/// <summary>
/// A rock that can be mined. Show <see cref="Whole"/> until the first hit, then the parts; the last of them breaks
/// first.
/// </summary>
public sealed class RockModels
{
    internal RockModels(RockBody body, string ore, StonePaint stone, Func<Geometry> lump)
    {
        var name = $"{ore} {body.Name}";
        Whole = Modeller.Make(() => BuildWhole(body, stone, lump), Shading.Prop, name);
        Far = body.Far;
        Parts =
        [
            .. body.Parts.Select(
                (part, index) =>
                    new RockPartModels(
                        Modeller.Make(() => BuildPart(body, index, stone, lump), Shading.Part, $"{name} {index}"),
                        Modeller.Make(
                            () => body.PaintPart(index, stone).Move(-part.Middle),
                            Shading.Part,
                            $"{name} {index} bare"
                        ),
                        WorldScale.ToObject(part.Middle),
                        FindOre(body, index)
                    )
            ),
        ];
    }

    public Model Whole { get; }

    /// <summary>Drawn instead of the whole rock where it is only a few pixels large.</summary>
    public Model Far { get; }

    public IReadOnlyList<RockPartModels> Parts { get; }

    /// <summary>
    /// The whole rock. It stands as long as it is whole, and everybody looks down on it: much of it is never seen.
    /// </summary>
    private static Geometry BuildWhole(RockBody body, StonePaint stone, Func<Geometry> lump)
    {
        var rock = body.PaintWhole(stone);
        foreach (var place in body.Lumps)
            rock.Add(Grow(lump, place));
        return rock.Drop((_, normal) => normal.Y < -.75f);
    }

    private static Geometry BuildPart(RockBody body, int index, StonePaint stone, Func<Geometry> lump)
    {
        var part = body.PaintPart(index, stone);
        foreach (var place in body.Lumps)
        {
            if (place.Part == index)
                part.Add(Grow(lump, place));
        }
        return part.Move(-body.Parts[index].Middle);
    }

    private static Vector3? FindOre(RockBody body, int index)
    {
        foreach (var lump in body.Lumps)
        {
            if (lump.Part == index)
                return WorldScale.ToObject(lump.Place - body.Parts[index].Middle);
        }
        return null;
    }

    private static Geometry Grow(Func<Geometry> lump, RockBody.Lump place) =>
        lump().Turn(0, place.Part * 77, 0).Aim(place.Direction).Move(place.Place);
}
