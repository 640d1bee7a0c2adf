namespace Torvik.Content.Models;

/// <summary>Lays a floor of uneven triangles after a function of the place.</summary>
public static class Ground
{
    /// <summary>
    /// The ground at a place of the scene (x, z), all in world units. Give paths and grass one colour each: their
    /// borders then run along whole triangles.
    /// </summary>
    public delegate (float Height, Color Color) Shape(Vector2 place);

    private const float TileSize = 20;

    /// <summary>How much the triangles' brightness differs.</summary>
    private const float Unevenness = .045f;

    /// <returns>Tiles for objects at the scene's origin, so that only those in view are drawn.</returns>
    /// <param name="cell">The triangles' usual size.</param>
    /// <param name="pull">
    /// Moves corners of triangles by about half of that at most, such as onto an edge that should be seen.
    /// </param>
    public static IReadOnlyList<Model> Lay(
        string name,
        Vector2 min,
        Vector2 max,
        float cell,
        Shape shape,
        Func<Vector2, Vector2>? pull = null
    )
    {
        var tiles = new List<Model>();
        for (var z = min.Y; z < max.Y; z += TileSize)
        {
            for (var x = min.X; x < max.X; x += TileSize)
            {
                var from = new Vector2(x, z);
                var to = Vector2.Min(from + new Vector2(TileSize), max);
                tiles.Add(
                    Modeller.Make(() => BuildTile(from, to, cell, shape, pull), Shading.None, $"{name} {tiles.Count}")
                );
            }
        }
        return tiles;
    }

    private static Geometry BuildTile(Vector2 min, Vector2 max, float cell, Shape shape, Func<Vector2, Vector2>? pull)
    {
        // Neighbouring tiles find the same points, because each hangs only on its number in the whole grid.
        var firstX = (int)MathF.Floor(min.X / cell);
        var firstZ = (int)MathF.Floor(min.Y / cell);
        var columns = (int)MathF.Floor(max.X / cell) - firstX;
        var rows = (int)MathF.Floor(max.Y / cell) - firstZ;
        var tile = new Geometry();
        var places = new Vector2[(columns + 1) * (rows + 1)];
        for (var i = 0; i < places.Length; i++)
        {
            var place = PlaceOf(firstX + i % (columns + 1), firstZ + i / (columns + 1)) * cell;
            places[i] = place = pull?.Invoke(place) ?? place;
            tile.Points.Add(new Vector3(-place.X, shape(place).Height, place.Y) / WorldScale.UnitsPerMetre);
        }
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var near = row * (columns + 1) + column;
                var far = near + columns + 1;
                if ((firstZ + row) % 2 == 0)
                {
                    AddTriangle(near, near + 1, far);
                    AddTriangle(near + 1, far + 1, far);
                }
                else
                {
                    AddTriangle(near, far + 1, far);
                    AddTriangle(near, near + 1, far + 1);
                }
            }
        }
        return tile;

        void AddTriangle(int a, int b, int c)
        {
            var middle = (places[a] + places[b] + places[c]) / 3;
            var uneven = Noise.Hash((int)MathF.Floor(middle.X * 9), (int)MathF.Floor(middle.Y * 9)) * 2 - 1;
            tile.AddFace(shape(middle).Color.Times(1 + uneven * Unevenness), a, b, c);
        }
    }

    private static Vector2 PlaceOf(int column, int row)
    {
        const float Jitter = .35f;
        var x = column + (Noise.Hash(column, row, 1) * 2 - 1) * Jitter + (row & 1) * .5f;
        var z = row + (Noise.Hash(column, row, 2) * 2 - 1) * Jitter;
        return new(x, z);
    }
}
