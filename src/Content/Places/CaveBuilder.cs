using Torvik.Content.Models;

namespace Torvik.Content.Places;

/// <summary>Builds a floor of Mount Arrears: the rock round its plan, its ground and its light; the rest is furnishing.</summary>
public sealed class CaveBuilder : PlaceBuilder
{
    readonly CaveStone _stone;
    readonly GameObject _rock = new("Rock");

    public CaveBuilder(string name, FloorPlan plan, CaveGround ground, CaveStone stone, int seed)
        : base(name, plan, seed)
    {
        _stone = stone;
        Root.Add(_rock);
        foreach (var tile in ground.Tiles)
            _rock.Add(
                new GameObject("Floor")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        AddColliders();
        AddRow(depth: 1.5f, spacing: 2.9f, width: 1, tallest: 6.2f);
        AddRow(depth: 4.9f, spacing: 4.1f, width: 1.35f, tallest: 8.5f);
        AddPlan(isCave: true);
    }

    /// <summary>Stones, pebbles and spikes of the cave itself, on what is still free.</summary>
    public void ScatterStones()
    {
        Scatter(_stone.Spikes, spacing: 4.5f, chance: .3f, from: .9f, to: 2.2f, least: .7f, most: 1.3f, room: .8f);
        Scatter(_stone.Slabs, spacing: 3.4f, chance: .5f, from: 1, patchy: .5f, least: .8f, most: 1.7f);
        Scatter(_stone.Pebbles, spacing: 3.1f, chance: .45f, from: .6f, to: 3.5f);
    }

    /// <summary>A row of great rocks within the wall. Those before the camera stay below its line to the digger.</summary>
    void AddRow(float depth, float spacing, float width, float tallest)
    {
        const float ModelHeight = 4.6f;

        foreach (var loop in Outline.Trace(Plan, -depth))
        foreach (var (place, way) in Outline.Walk(loop, spacing))
        {
            // Right of the outline lies the rock.
            var at = place + new Vector2(way.Y, -way.X) * Next(-.2f, .5f);
            var skyline = CaveGround.SkylineAt(Plan, at) * .98f;
            var height = MathF.Min(skyline, tallest * Next(.62f, 1));
            var isSlender = height > 5 && depth < 2 && Next(0, 1) < .14f;
            var size = width * Next(.86f, 1.14f);
            var turn = new Vector3(0, Next(0, 360), 0);
            _rock.Add(
                new GameObject(
                    "Wall",
                    new(at.X, HeightAt(at.X, at.Y) - .1f, at.Y),
                    turn,
                    new(size, height / ModelHeight, size)
                )
                {
                    new MeshRenderer { Model = Pick(isSlender ? _stone.Pillars : _stone.Walls) },
                }
            );
        }
    }
}
