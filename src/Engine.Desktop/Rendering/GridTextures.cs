using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The graphics card's copy of the level's light grid.</summary>
internal sealed class GridTextures : IDisposable
{
    private readonly uint _noLight = Textures.Load([0, 0, 0, 255], 1, 1);
    private readonly uint _up = Textures.Load([128, 255, 128, 255], 1, 1);
    private uint _light;
    private uint _direction;
    private int _cells;
    private LightGrid? _grid;
    private int _version;

    /// <summary>Where it lies in the mirrored world: origin x, z, and 1 by its signed size.</summary>
    public Vector4 Area { get; private set; }
    public float Floor { get; private set; }

    public void Set(LightGrid? grid)
    {
        Area = default;
        Floor = 0;
        if (grid is null)
        {
            _grid = null;
            return;
        }

        grid.Update();
        Area = new(-grid.Origin.X, grid.Origin.Z, -1 / grid.Size, 1 / grid.Size);
        Floor = grid.Origin.Y;
        if (_grid == grid && _version == grid.Version)
            return;

        _grid = grid;
        _version = grid.Version;
        Upload(grid);
    }

    public void Use(Shader shader)
    {
        shader.Set("uGridArea", Area);
        shader.Set("uFloor", Floor);
        shader.SetTexture("uGridLight", 1, _grid is null ? _noLight : _light);
        shader.SetTexture("uGridDirection", 2, _grid is null ? _up : _direction);
    }

    public void Dispose()
    {
        Free();
        Rlgl.UnloadTexture(_noLight);
        Rlgl.UnloadTexture(_up);
    }

    private void Upload(LightGrid grid)
    {
        if (_cells == grid.Cells)
        {
            Textures.Update(_light, grid.LightBytes, _cells, _cells);
            Textures.Update(_direction, grid.DirectionBytes, _cells, _cells);
            return;
        }

        Free();
        _cells = grid.Cells;
        _light = Textures.Load(grid.LightBytes, _cells, _cells);
        _direction = Textures.Load(grid.DirectionBytes, _cells, _cells);
    }

    private void Free()
    {
        if (_cells == 0)
            return;

        Rlgl.UnloadTexture(_light);
        Rlgl.UnloadTexture(_direction);
        _cells = 0;
    }
}
