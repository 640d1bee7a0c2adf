using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The graphics card's copies of the levels' light grids: one for the level that is seen, and one for a level seen
/// through a portal.
/// </summary>
internal sealed class GridTextures : IDisposable
{
    private readonly uint _noLight = Textures.Load([0, 0, 0, 255], 1, 1);
    private readonly uint _up = Textures.Load([128, 255, 128, 255], 1, 1);

    /// <summary>The copies. The one that was used last comes first.</summary>
    private readonly Copy[] _copies = [new(), new()];
    private bool _hasGrid;
    private Func<Vector2, float>? _floor;

    /// <summary>Where it lies in the mirrored world: origin x, z, and 1 by its signed size.</summary>
    public Vector4 Area { get; private set; }
    private float Floor { get; set; }

    public void Set(LightGrid? grid)
    {
        Area = default;
        Floor = 0;
        _floor = grid?.Floor;
        _hasGrid = grid is not null;
        if (grid is null)
            return;

        grid.Update();
        Area = new(-grid.Origin.X, grid.Origin.Z, -1 / grid.Size, 1 / grid.Size);
        Floor = grid.Origin.Y;
        if (!_copies[0].IsOf(grid))
            Array.Reverse(_copies);
        _copies[0].Take(grid);
    }

    public float FloorBelow(Vector3 place) => _floor?.Invoke(place.AsXZ()) ?? Floor;

    public void Use(Shader shader)
    {
        shader.Set("uGridArea", Area);
        shader.Set("uFloor", Floor);
        shader.SetTexture("uGridLight", 1, _hasGrid ? _copies[0].Light : _noLight);
        shader.SetTexture("uGridDirection", 2, _hasGrid ? _copies[0].Direction : _up);
    }

    public void Dispose()
    {
        foreach (var copy in _copies)
            copy.Free();
        Rlgl.UnloadTexture(_noLight);
        Rlgl.UnloadTexture(_up);
    }

    private sealed class Copy
    {
        private int _cells;
        private int _version;

        /// <summary>
        /// The bytes of the grid. They tell which grid it was, without keeping a place in memory that is gone.
        /// </summary>
        private byte[]? _bytes;

        public uint Light { get; private set; }
        public uint Direction { get; private set; }

        public bool IsOf(LightGrid grid) => _bytes == grid.LightBytes;

        public void Take(LightGrid grid)
        {
            if (IsOf(grid) && _version == grid.Version)
                return;

            (_bytes, _version) = (grid.LightBytes, grid.Version);
            if (_cells == grid.Cells)
            {
                Textures.Update(Light, grid.LightBytes, _cells, _cells);
                Textures.Update(Direction, grid.DirectionBytes, _cells, _cells);
                return;
            }

            Free();
            _cells = grid.Cells;
            Light = Textures.Load(grid.LightBytes, _cells, _cells);
            Direction = Textures.Load(grid.DirectionBytes, _cells, _cells);
        }

        public void Free()
        {
            if (_cells == 0)
                return;

            Rlgl.UnloadTexture(Light);
            Rlgl.UnloadTexture(Direction);
            _cells = 0;
        }
    }
}
