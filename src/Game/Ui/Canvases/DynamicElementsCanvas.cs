namespace Torvik.Ui;

/// <summary>The canvas for everything that hangs over places in the world, in three layers.</summary>
public sealed class DynamicElementsCanvas : MonoSingleton<DynamicElementsCanvas>
{
    private readonly List<GameObject> _layers = [];

    public enum Layer
    {
        Background,
        Default,
        Foreground,
    }

    public Canvas Canvas { get; private set; } = null!;

    /// <summary>The object to which an element of that layer is added.</summary>
    public GameObject GetTransform(Layer layer) => _layers[(int)layer];

    protected override void OnCreate()
    {
        foreach (var layer in Enum.GetValues<Layer>())
        {
            var room = new GameObject(layer.ToString()).Fill();
            GameObject.Add(room);
            // The layers come after everything that content has put on the canvas: numbers have to lie over the bars.
            room.Transform.Index = _layers.Count;
            _layers.Add(room);
        }

        base.OnCreate();
        Canvas = Need<Canvas>();
    }
}
