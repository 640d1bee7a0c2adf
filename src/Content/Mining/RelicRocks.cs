/*
 * Builds a glowing rock that breaks in parts, and a hoard that pairs it with hidden gems. Rock
 * shows the whole model first and keeps the cut one from Parts ready beside it. Hoard adds the
 * gems, a save container and the spawner that links rock and prize.
 */
using Torvik.Caves;
using Torvik.Content.Models;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Relics;

namespace Torvik.Content.Mining;

/// <summary>Rocks that hide something lost long ago.</summary>
[Content]
public static class RelicRocks
{
    /// <summary>
    /// Replaces the greater height that ChunkPrizes gives its pickups. The trigger moves down too:
    /// its centre lies at 1.5 - 2.6 = -1.1, and with a radius of 2.6 it reaches up to 1.5.
    /// </summary>
    private const float PrizeHeight = 1.5f;

    private static readonly Color Glow = Color.Hex(0xFFD77A);

    /// <summary>A rock with gems that the player gets once, for three blows without a pause.</summary>
    public static GameObject Hoard(string name, int gems)
    {
        var rock = Rock();
        var gem = ChunkPrizes.LooseGems(gems);
        // Hidden from the start; HiddenPrize holds the reference to it.
        gem.Active = false;
        // Near enough to the ground for players to see that it is within reach.
        gem.Transform.LocalPosition = new(0, PrizeHeight, 0);
        return new(name)
        {
            rock,
            gem,
            new CollectableSaveContainer(),
            new HiddenPrize { Prize = gem }.As(out var hidden),
            new RelicRockSpawner { Rock = rock.Need<RelicRock>(), Prize = hidden },
        };
    }

    /// <summary>A spire of nine parts: three blows without a pause.</summary>
    public static GameObject Rock()
    {
        // Needs at least three rocks in the models of Lastpenny. Whole and parts must come from
        // the same entry to fit each other.
        var models = Ores.Lastpenny.Rocks[2];
        return new("Relic Rock", size: new(1.35f), layer: WorldLayers.Rocks)
        {
            new MeshRenderer { Model = models.Whole, Tint = Glow }.As(out var renderer),
            new SphereCollider { Radius = 1, Centre = new(0, .8f, 0) }.As(out var collider),
            new ContactShade(),
            new FixedLight
            {
                Color = Glow,
                Intensity = 3,
                Range = 7,
            },
            new GameObject("Orb", at: new(0, 1.6f, 0))
            {
                new Halo { Color = Glow, Radius = 2.4f },
            }.As(out var orb),
            Parts(models).As(out var parts),
            new RelicRock
            {
                WholeModel = new RockWholeModel(renderer, collider),
                CutModelContainer = parts.Need<RelicRockCutModelValuesContainer>(),
                Orb = orb,
                Color = Glow,
            },
        };
    }

    private static GameObject Parts(RockModels models)
    {
        var rock = new GameObject("Parts");
        var parts = new RockPart[models.Parts.Count];
        for (var i = 0; i < parts.Length; i++)
        {
            // The same renderer goes to the scene object and to its RockPart, so both speak of one
            // thing.
            var renderer = new MeshRenderer { Model = models.Parts[i].Model, Tint = Glow };
            parts[i] = new RockPart { MeshRenderer = renderer };
            rock.Add(new GameObject($"Part {i}", at: models.Parts[i].Place, active: false) { renderer, parts[i] });
        }
        // Sits on the very object it names as the cut model. Rock finds it there with Need, so it
        // must not move to a child.
        rock.Add(new RelicRockCutModelValuesContainer { CutModelObject = rock, Parts = parts });
        return rock;
    }
}
