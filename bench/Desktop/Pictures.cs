/*
 * Times whole frames of a rock cave through the real renderer, then swaps that renderer for
 * BareRocks and prints how many times dearer the rocks were. The steps of Run build on each other:
 * the empty world is timed before the rocks exist, and the same camera is later turned and moved
 * to put them out of sight or all in sight. Host, renderer and bare layer are released in reverse
 * order, so the window outlives what draws in it.
 */
using Engine.Desktop;
using Torvik.Content.Models;

namespace Bench.Desktop;

/// <summary>
/// Measures frames of a full cave in each quality, and the cost of two thousand rocks beside a bare instanced call.
/// Needs a screen.
/// </summary>
internal sealed class Pictures : Section
{
    private const int Across = 45;

    public override void Run(Game game)
    {
        using var host = new DesktopHost(game, new DesktopOptions { FixedFrame = 1 / 60f });
        using var world = new WorldRenderer(waitsForModels: true);
        host.Add(world);
        // With vertical sync on, a frame would wait for the screen and the times would show its
        // refresh rate.
        Display.Current.VerticalSync = false;
        Looks.Base = SceneLook.Cave;

        Display.Current.Quality = Quality.Low;
        var camera = AddCamera(game, height: 21.8f, distance: 20.4f);
        // This time is taken off both sides of the ratio at the end, so it must be measured before
        // the cave is added.
        var empty = Measure("an empty world, Low", host.RunFrame);
        AddCave(game);
        foreach (var quality in Enum.GetValues<Quality>())
        {
            Display.Current.Quality = quality;
            Measure($"a cave with {game.Scenes.FindAll<MeshRenderer>().Count} rocks, {quality}", host.RunFrame);
            Console.WriteLine($"    {world.DrawnTriangles} triangles");
        }

        // The loop above leaves the last quality set. The ratio needs Low, as the empty world was
        // measured in it.
        Display.Current.Quality = Quality.Low;
        MeasureGarbage("garbage of a frame", host.RunFrame);
        camera.Transform.Forward = Vector3.UnitY;
        Measure("the same, all out of sight (culling alone)", host.RunFrame);

        // From so far above hardly anything is drawn, but everything is sent.
        camera.Transform.Position = new(0, 900, 0);
        camera.Transform.Forward = -Vector3.UnitY;
        // The camera now hangs 900 units up, so its far limit has to lie beyond that or the rocks
        // would be cut away.
        camera.Far = 2000;
        var rocks = Measure("the same, all in sight from far above", host.RunFrame);
        camera.GameObject.Destroy();
        game.Step();
        using var bare = new BareRocks(Ores.Rocks[0].Get(Detail.Low), Across * Across);
        // Only one of the two layers may draw during the last measurement, or the bare call would
        // be charged for the renderer too.
        host.Remove(world);
        host.Add(bare);
        var plain = Measure("one bare instanced call with as many", host.RunFrame);
        // With 3 ms for the rocks, 1 ms empty and 1.5 ms plain this prints 2 / 0.5 = 4.0. The
        // floor of .01 keeps noise from giving a division by zero or a negative ratio.
        Console.WriteLine($"    {(rocks - empty) / Math.Max(.01, plain - empty):0.0} x plain");
    }

    private static void AddCave(Game game)
    {
        for (var i = 0; i < Across * Across; i++)
        {
            // Whole-number division centres the square on the origin: i = 0 lies at (-44, 0, -44),
            // i = 1012 at (0, 0, 0) and i = 2024 at (44, 0, 44).
            var place = new Vector3(i % Across - Across / 2, 0, i / Across - Across / 2) * 2;
            var rock = new GameObject("Rock", place, turn: new(0, i * 47, 0))
            {
                new MeshRenderer { Model = Ores.Rocks[i % 12], Tint = Color.Hex(0xFFB02E) },
                new ContactShade(),
            };
            // One rock in three gets a light, 675 of the 2,025.
            if (i % 3 == 0)
                rock.Add(new FixedLight { Intensity = 1, Range = 4 });
            game.Scenes.Active.Add(rock);
        }
        game.Scenes.Active.Add(new GameObject("Grid") { new LightGrid { Size = Across * 2 } });
    }

    private static Camera AddCamera(Game game, float height, float distance)
    {
        var camera = new Camera();
        var place = new GameObject("Camera", new(0, height, -distance)) { camera };
        place.Transform.LookAt(Vector3.Zero);
        game.Scenes.Active.Add(place);
        return camera;
    }
}
