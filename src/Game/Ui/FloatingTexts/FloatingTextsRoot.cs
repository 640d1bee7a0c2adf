namespace Torvik.Ui;

/// <summary>Holds the floating texts of a scene: <c>FloatingTextsRoot.Instance?.Pool.GetItem().Show(...)</c>.</summary>
public sealed class FloatingTextsRoot : MonoSingleton<FloatingTextsRoot>
{
    private const float GoldenRatio = .618f;

    private const int Rows = 3;
    private const float RowHeight = 24;

    private int _count;

    /// <summary>What the texts hang on.</summary>
    public required GameObject PoolTransform { get; init; }

    [Runtime]
    public GameObjectPool<FloatingText> Pool { get; set; } = null!;

    /// <summary>Each is far from the ones before, so that the numbers of one moment can be read.</summary>
    /// <returns>World units aside, at most one, and canvas units up.</returns>
    internal (float Aside, float Up) NextPlace()
    {
        _count++;
        return (_count * GoldenRatio % 1 * 2 - 1, _count % Rows * RowHeight);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Pool = new GameObjectPool<FloatingText>(PoolTransform);
    }
}
