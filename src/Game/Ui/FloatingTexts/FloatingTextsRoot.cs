namespace Torvik.Ui;

/// <summary>Holds the floating texts of a scene: <c>FloatingTextsRoot.Instance?.Pool.GetItem().Show(...)</c>.</summary>
public sealed class FloatingTextsRoot : MonoSingleton<FloatingTextsRoot>
{
    /// <summary>What the texts hang on.</summary>
    public required GameObject PoolTransform { get; init; }

    [Runtime]
    public GameObjectPool<FloatingText> Pool { get; set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        Pool = new GameObjectPool<FloatingText>(PoolTransform);
    }
}
