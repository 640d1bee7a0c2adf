namespace Torvik.Ui;

/// <summary>Marks the main canvas of the screen.</summary>
public sealed class MainCanvas : Component
{
    private static readonly PerGame<MainCanvas?> Registered = new();

    private Canvas? _canvas;

    public static bool InstanceExists => Registered.Value.Exists();

    /// <summary>Finds one in the loaded scenes, if none has registered.</summary>
    public static MainCanvas? Instance
    {
        get
        {
            if (!InstanceExists)
                Registered.Value = Game.Current.Scenes.Find<MainCanvas>();
            return Registered.Value.OrNull();
        }
    }

    public Canvas Canvas => _canvas ??= Need<Canvas>();

    protected override void OnCreate() => Registered.Value = this;

    protected override void OnDestroy()
    {
        if (Registered.Value == this)
            Registered.Value = null;
    }
}
