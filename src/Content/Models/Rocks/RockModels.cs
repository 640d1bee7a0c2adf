namespace Torvik.Content.Models;

/// <summary>A part that breaks off. Its model turns about its own middle.</summary>
/// <param name="Place">Where its object sits below the rock's, in world units.</param>
public sealed record RockPart(Model Model, Vector3 Place, bool HasOre);

/// <summary>A rock that can be mined: show <see cref="Whole"/> until the first hit, then the parts, of which the last breaks first.</summary>
public sealed class RockModels
{
    internal RockModels(RockBody body, string ore, Func<Geometry> lump)
    {
        var name = $"{ore} {body.Name}";
        Whole = Modeller.Make(
            () => body.Lumps.Aggregate(body.PaintWhole(), (rock, place) => rock.Add(Grow(lump, place))),
            Shading.Prop,
            name
        );
        Parts =
        [
            .. body.Parts.Select(
                (part, index) =>
                    new RockPart(
                        Modeller.Make(() => BuildPart(body, index, lump), Shading.Part, $"{name} {index}"),
                        WorldScale.ToObject(part.Middle),
                        body.Lumps.Any(place => place.Part == index)
                    )
            ),
        ];
    }

    public Model Whole { get; }

    public IReadOnlyList<RockPart> Parts { get; }

    static Geometry BuildPart(RockBody body, int index, Func<Geometry> lump)
    {
        var part = body.PaintPart(index);
        foreach (var place in body.Lumps)
        {
            if (place.Part == index)
                part.Add(Grow(lump, place));
        }
        return part.Move(-body.Parts[index].Middle);
    }

    static Geometry Grow(Func<Geometry> lump, RockBody.Lump place) =>
        lump().Turn(0, place.Part * 77, 0).Aim(place.Direction).Move(place.Place);
}
