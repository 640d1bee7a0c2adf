namespace Engine;

/// <summary>
/// The light of a level's floor plan: the sum of all fixed lights, their main direction, and the shade round
/// everything that stands there. Any number of lamps costs the renderer the same. When a rock vanishes, only its patch
/// is worked out anew.
/// </summary>
public sealed class LightGrid : Component
{
    /// <summary>The rows from which on a patch is worked out by several cores.</summary>
    private const int ManyRows = 64;

    /// <summary>Points on a side of a square that is first looked at as a whole.</summary>
    private const int WallPatch = 4;

    /// <summary>By how much <see cref="Wall"/> changes at most from one world unit to the next.</summary>
    private const float SteepestWall = 2;

    private static readonly PerGame<List<LightGrid>> Shown = new(() => []);

    private readonly GridArea _dirty = new();
    private Vector3[] _light = [];
    private Vector3[] _direction = [];
    private float[] _wall = [];
    private float[] _darkest = [];
    private float[] _shade = [];

    /// <summary>Side of the square that it covers, about its object's place, in world units.</summary>
    public float Size { get; set; } = 80;

    /// <summary>Points on a side.</summary>
    public int Cells { get; set; } = 192;

    /// <summary>
    /// How many world units a point on the floor (x, z) lies inside solid rock; negative in the open. Light does not
    /// pass through rock. Several threads ask at once, and expect distances without jumps. With null there are no
    /// walls.
    /// </summary>
    public Func<Vector2, float>? Wall { get; set; }

    /// <summary>
    /// The height of the floor at (x, z) in the world, for places with terraces. With null it is as high as this object
    /// everywhere.
    /// </summary>
    public Func<Vector2, float>? Floor { get; set; }

    /// <summary>Four bytes a point: light (square root of a sixth), and the shade.</summary>
    [Runtime]
    public byte[] LightBytes { get; private set; } = [];

    /// <summary>Four bytes a point: where its light mainly comes from, 128 being 0.</summary>
    [Runtime]
    public byte[] DirectionBytes { get; private set; } = [];

    /// <summary>Rises whenever the bytes change.</summary>
    [Runtime]
    public int Version { get; private set; }

    /// <summary>The corner with the lowest x and z.</summary>
    [Runtime]
    public Vector3 Origin { get; private set; }

    private float CellSize => Size / Cells;

    internal static void TellChange(Vector3 at, float reach)
    {
        foreach (var grid in Shown.Value)
            grid.MarkChanged(at, reach);
    }

    /// <summary>The grid that covers a point; of several the newest.</summary>
    public static LightGrid? Under(Vector3 point)
    {
        LightGrid? best = null;
        foreach (var grid in Shown.Value)
            if (grid.Covers(point))
                best = grid;
        return best;
    }

    protected override void OnEnable()
    {
        Origin = Transform.Position - new Vector3(Size / 2, 0, Size / 2);
        var count = Cells * Cells;
        _light = new Vector3[count];
        _direction = new Vector3[count];
        _darkest = new float[count];
        _shade = new float[count];
        LightBytes = new byte[count * 4];
        DirectionBytes = new byte[count * 4];
        Shown.Value.Add(this);
        Rebuild();
    }

    protected override void OnDisable() => Shown.Value.Remove(this);

    /// <summary>Works out everything anew, for example after the walls changed.</summary>
    public void Rebuild()
    {
        _wall = [];
        _dirty.Add(0, 0, Cells - 1, Cells - 1);
    }

    /// <summary>Light on a point of the floor, for rules that ask how bright a place is.</summary>
    public Vector3 LightAt(Vector3 point)
    {
        Update();
        var x = Math.Clamp((int)((point.X - Origin.X) / CellSize), 0, Cells - 1);
        var z = Math.Clamp((int)((point.Z - Origin.Z) / CellSize), 0, Cells - 1);
        return _light[z * Cells + x];
    }

    /// <summary>Brings the bytes up to date; the renderer calls it before each picture.</summary>
    public void Update()
    {
        if (_dirty.IsEmpty)
            return;

        FindWalls();
        var lights = FixedLight.Shown.Value;
        var shades = ContactShade.Shown.Value;
        foreach (var patch in _dirty.Patches)
            if (patch.Far - patch.Near < ManyRows)
                WorkOut(patch, lights, shades);
            else
                WorkOutTogether(patch, lights, shades);
        _dirty.Clear();
        Version++;
    }

    private bool Covers(Vector3 point) =>
        point.X >= Origin.X && point.Z >= Origin.Z && point.X < Origin.X + Size && point.Z < Origin.Z + Size;

    private void MarkChanged(Vector3 at, float reach)
    {
        var patch = PatchAround(at, reach);
        if (!patch.IsEmpty)
            _dirty.Add(patch.Left, patch.Near, patch.Right, patch.Far);
    }

    private GridPatch PatchAround(Vector3 at, float reach)
    {
        var x = (at.X - Origin.X) / CellSize;
        var z = (at.Z - Origin.Z) / CellSize;
        var cells = reach / CellSize;
        return new(
            Math.Max(0, (int)MathF.Floor(x - cells)),
            Math.Max(0, (int)MathF.Floor(z - cells)),
            Math.Min(Cells - 1, (int)MathF.Ceiling(x + cells)),
            Math.Min(Cells - 1, (int)MathF.Ceiling(z + cells))
        );
    }

    private Vector2 PointOf(int x, int z) => new(Origin.X + (x + .5f) * CellSize, Origin.Z + (z + .5f) * CellSize);

    private void FindWalls()
    {
        if (Wall is null || _wall.Length > 0)
            return;

        _wall = new float[Cells * Cells];
        SharedLoop.Run(0, (Cells + WallPatch - 1) / WallPatch, FindWalls);
    }

    /// <summary>
    /// Most of a level is deep in the rock or well away from it. There one point tells for all points round it.
    /// </summary>
    private void FindWalls(int row)
    {
        var toCorner = (WallPatch - 1) / 2f * CellSize * MathF.Sqrt(2) * SteepestWall;
        var near = row * WallPatch;
        var far = Math.Min(near + WallPatch, Cells);
        for (var left = 0; left < Cells; left += WallPatch)
        {
            var right = Math.Min(left + WallPatch, Cells);
            var middle = Wall!((PointOf(left, near) + PointOf(left + WallPatch - 1, near + WallPatch - 1)) / 2);
            if (middle < -toCorner)
                continue;

            for (var z = near; z < far; z++)
            for (var x = left; x < right; x++)
                _wall[z * Cells + x] = middle > 1 + toCorner ? 1 : Math.Clamp(Wall(PointOf(x, z)), 0, 1);
        }
    }

    /// <summary>
    /// A method of its own, because room for the call's values is made as soon as the method begins, and small patches
    /// need none.
    /// </summary>
    private void WorkOutTogether(GridPatch patch, List<FixedLight> lights, List<ContactShade> shades) =>
        SharedLoop.Run(patch.Near, patch.Far + 1, row => WorkOut(patch with { Near = row, Far = row }, lights, shades));

    private void WorkOut(GridPatch patch, List<FixedLight> lights, List<ContactShade> shades)
    {
        for (var z = patch.Near; z <= patch.Far; z++)
        {
            var first = z * Cells + patch.Left;
            var count = patch.Right - patch.Left + 1;
            _light.AsSpan(first, count).Clear();
            _direction.AsSpan(first, count).Clear();
            _darkest.AsSpan(first, count).Fill(1);
            _shade.AsSpan(first, count).Fill(1);
        }
        foreach (var light in lights)
            AddLight(light, PatchAround(light.Place, light.Range).Within(patch));
        foreach (var shade in shades)
            AddShade(shade, PatchAround(shade.Place, shade.Reach).Within(patch));
        Encode(patch);
    }

    private void AddLight(FixedLight light, GridPatch patch)
    {
        var strength = light.Strength;
        var brightness = strength.X + strength.Y + strength.Z;
        var height = Math.Max(.1f, light.Place.Y - Origin.Y - .5f);
        for (var z = patch.Near; z <= patch.Far; z++)
        for (var x = patch.Left; x <= patch.Right; x++)
        {
            var way = new Vector2(light.Place.X, light.Place.Z) - PointOf(x, z);
            var distance = way.Length();
            if (distance >= light.Range)
                continue;

            var near = 1 - distance / light.Range;
            var share = near * near / (1 + distance * distance * .037f) * Passing(x, z, way);
            var index = z * Cells + x;
            _light[index] += strength * share;
            _direction[index] += Vector3.Normalize(new(way.X, height, way.Y)) * (brightness * share);
        }
    }

    /// <summary>How much light comes through on a straight way over the floor.</summary>
    private float Passing(int x, int z, Vector2 way)
    {
        if (_wall.Length == 0)
            return 1;

        var cells = way / CellSize;
        var steps = (int)(Math.Max(MathF.Abs(cells.X), MathF.Abs(cells.Y)) / 1.5f);
        var thickest = 0f;
        for (var i = 1; i < steps; i++)
        {
            var part = i / (float)steps;
            var column = Math.Clamp((int)(x + cells.X * part), 0, Cells - 1);
            var row = Math.Clamp((int)(z + cells.Y * part), 0, Cells - 1);
            thickest = Math.Max(thickest, _wall[row * Cells + column]);
        }
        return 1 - thickest;
    }

    private void AddShade(ContactShade shade, GridPatch patch)
    {
        var centre = new Vector2(shade.Place.X, shade.Place.Z);
        for (var z = patch.Near; z <= patch.Far; z++)
        for (var x = patch.Left; x <= patch.Right; x++)
        {
            var distance = Vector2.Distance(PointOf(x, z), centre) / shade.Radius;
            var open = 1 - shade.Strength * (1 - Math.Clamp((distance - .72f) / .85f, 0, 1));
            var index = z * Cells + x;
            _darkest[index] = Math.Min(_darkest[index], open);
            _shade[index] *= .6f + .4f * open;
        }
    }

    private void Encode(GridPatch patch)
    {
        for (var z = patch.Near; z <= patch.Far; z++)
        for (var x = patch.Left; x <= patch.Right; x++)
        {
            var index = z * Cells + x;
            var light = Vector3.SquareRoot(_light[index] / 6);
            Write(LightBytes, index, light * 255, Math.Min(_darkest[index], _shade[index]) * 255);

            // A little straight up keeps places between two lamps from turning black.
            var direction = _direction[index];
            direction.Y += direction.Length() * .12f + 1e-6f;
            Write(DirectionBytes, index, Vector3.Normalize(direction) * 127 + new Vector3(128), 255);
        }
    }

    private static void Write(byte[] bytes, int index, Vector3 value, float last)
    {
        bytes[index * 4] = (byte)Math.Clamp(value.X, 0, 255);
        bytes[index * 4 + 1] = (byte)Math.Clamp(value.Y, 0, 255);
        bytes[index * 4 + 2] = (byte)Math.Clamp(value.Z, 0, 255);
        bytes[index * 4 + 3] = (byte)Math.Clamp(last, 0, 255);
    }
}
