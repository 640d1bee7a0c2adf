/*
 * Sets up a rock that shows the damage of each blow as a number, with a board beside it.
 * BesideSmithy puts it into the main scene and shows it once the condition from Strollers.Opened
 * is met. Build makes rock and board around the origin, so that they can be placed anywhere; blows
 * arrive through the Struck event of RockTest.
 */
using Torvik.Combat;
using Torvik.Conditions;
using Torvik.Content.Floors;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Mining;
using Torvik.Places;
using static Kits.Shape;

namespace Torvik.Content.Town;

/// <summary>A rock beside the smithy, for players who want to know what the new pickaxe is worth.</summary>
[Content]
public static class TestRock
{
    /// <summary>
    /// A point on the ground: Y is the world's z, here and in ToSign.
    /// </summary>
    public static readonly Vector2 Place = new(32.4f, 7);

    /// <summary>The way from the rock to its sign.</summary>
    public static readonly Vector2 ToSign = new(2.8f, 2);

    private static readonly DamageTextLook Look = new();

    /// <summary>A plaster. It sticks where other rocks have their ore, and looks along z.</summary>
    public static Model Plaster { get; } = Modeller.Make(BuildPlaster, Shading.None);

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject BesideSmithy()
    {
        var rock = Build();
        rock.Transform.LocalPosition = new(Place.X, 0, Place.Y);
        return new GameObject("Test rock's lawn")
        {
            new SeeThrough(),
            rock,
            new ShownWhileMet { Condition = Strollers.Opened(CaveList.PostGallery), Met = rock },
        };
    }

    public static GameObject Build()
    {
        var models = Ores.Pennystone.Rocks[1];
        var shown = new GameObject("Parts");
        var parts = new RockPart[models.Parts.Count];
        for (var i = 0; i < parts.Length; i++)
        {
            var renderer = new MeshRenderer { Model = models.Parts[i].Bare };
            parts[i] = new RockPart { MeshRenderer = renderer };
            var part = new GameObject($"Part {i}", at: models.Parts[i].Place) { renderer, parts[i] };
            // Only parts with a place for ore get a plaster. That place also serves as the
            // direction to look in, so the plaster's face points away from the middle of the part.
            if (models.Parts[i].OrePlace is { } place)
                part.Add(
                    new GameObject("Plaster", at: place, turn: Angles.FromRotation(Angles.Look(place)))
                    {
                        new MeshRenderer { Model = Plaster, CastsShadow = false },
                    }
                );
            shown.Add(part);
        }
        var test = new RockTest { Parts = parts };
        test.Struck += damage =>
            DamageText.Of(damage, isCritical: false, Look).Show(test.Transform, new(-.6f, 2.2f, 0));
        var rock = new GameObject("Test rock", size: new(1.5f), layer: WorldLayers.Rocks)
        {
            new SphereCollider { Radius = 1, Centre = new(0, .8f, 0) },
            new NavObstacle { Radius = 1 },
            new ContactShade { Radius = 1.5f },
            shown,
            test,
        };
        // The board is the rock's neighbour and not its child, so the rock's size of 1.5 neither
        // enlarges it nor stretches ToSign.
        var sign = Signs.Board("sign_test_rock");
        sign.Transform.LocalPosition = new(ToSign.X, 0, ToSign.Y);
        sign.Transform.LocalAngles = new(0, 190, 0);
        return new("Test rock and sign") { rock, sign };
    }

    /// <summary>
    /// Two crossed strips, turned 38 degrees either way. The pad is .01 thicker than the strip, so
    /// it stands out on both faces instead of flickering in the same plane. The copy keeps the
    /// first turn from affecting the second strip.
    /// </summary>
    private static Geometry BuildPlaster()
    {
        var strip = Cube(.46f, .15f, .05f, Color.Hex(0xF0C9A0), 0);
        strip.Add(Cube(.14f, .15f, .06f, Color.Hex(0xFFF0DC), 0));
        return strip.Copy().Turn(0, 0, 38).Add(strip.Turn(0, 0, -38));
    }
}
