using Torvik.Content.Models;
using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Content.Mining;

/// <summary>
/// The four rocks of all caves, each as a whole and in its 7, 8, 9 or 10 parts. The ore dresses them.
/// </summary>
[Content]
public static class RockTemplates
{
    public static IReadOnlyList<RockPrefabsData> All { get; } =
    [new(Boulder, BoulderParts), new(Slabs, SlabsParts), new(Spire, SpireParts), new(Ridge, RidgeParts)];

    [Unseen]
    public static GameObject Boulder() => Whole("Boulder");

    [Unseen]
    public static GameObject Slabs() => Whole("Slabs");

    [Unseen]
    public static GameObject Spire() => Whole("Spire");

    [Unseen]
    public static GameObject Ridge() => Whole("Ridge");

    public static GameObject BoulderParts() => Parts(0);

    public static GameObject SlabsParts() => Parts(1);

    public static GameObject SpireParts() => Parts(2);

    public static GameObject RidgeParts() => Parts(3);

    private static GameObject Whole(string name) =>
        new(name, layer: WorldLayers.Rocks, active: false)
        {
            new MeshRenderer().As(out var renderer),
            new SphereCollider { Radius = .95f, Centre = new(0, .7f, 0) }.As(out var collider),
            new ContactShade { Radius = 1.05f },
            new NavObstacle { Radius = .9f },
            new FixedLight { Intensity = 1.1f, Range = 3.6f }.As(out var glow),
            new ManagedRock { WholeModel = new RockWholeModel(renderer, collider), Glow = glow },
        };

    private static GameObject Parts(int index)
    {
        // The places of the parts are the same for every ore.
        var models = Ores.Pennystone.Rocks[index].Parts;
        var rock = new GameObject("Parts");
        var parts = new ManagedRockPart[models.Count];
        for (var i = 0; i < parts.Length; i++)
        {
            var renderer = new MeshRenderer { Model = models[i].Model };
            parts[i] = new ManagedRockPart { MeshRenderer = renderer, OrePlace = models[i].OrePlace };
            var at = models[i].Place;
            // Parts pass from rock to rock. None of them lastingly belongs to a rock that hides the player.
            rock.Add(
                new GameObject($"Part {i}", at, layer: WorldLayers.Rocks, tag: SeeThrough.StaysSolid)
                {
                    renderer,
                    parts[i],
                }
            );
        }
        rock.Add(new ManagedRockCutModelValuesContainer { CutModelObject = rock, Parts = parts });
        return rock;
    }
}
