namespace Torvik.Ui;

/// <summary>Holds the floating texts of a scene: <c>FloatingTextsRoot.Instance?.Pool.GetItem().Show(...)</c>.</summary>
public sealed class FloatingTextsRoot : MonoSingleton<FloatingTextsRoot>
{
    /// <summary>World units from the point to either side.</summary>
    private const float Aside = .95f;

    /// <summary>Seconds in which a text rises to make room for the next one on its side.</summary>
    private const float RisingTime = .12f;
    private const int Rows = 3;
    private const float RowHeight = 37;

    private readonly (double Time, int Row)[] _sides = [(-1, 0), (-1, 0)];
    private int _side;

    /// <summary>The object to which the texts are added.</summary>
    public required GameObject PoolTransform { get; init; }

    [Runtime]
    public GameObjectPool<FloatingText> Pool { get; set; } = null!;

    /// <summary>
    /// Finds a place for the next text, beside the last one, so that two numbers are not read as one.
    /// </summary>
    /// <returns>World units aside and canvas units up, for a text of scale 1.</returns>
    internal (float Aside, float Up) NextPlace()
    {
        _side = 1 - _side;
        var (time, row) = _sides[_side];
        row = Time.Now < time + RisingTime ? (row + 1) % Rows : 0;
        _sides[_side] = (Time.Now, row);
        return (_side == 0 ? -Aside : Aside, row * RowHeight);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Pool = new GameObjectPool<FloatingText>(PoolTransform);
    }
}
