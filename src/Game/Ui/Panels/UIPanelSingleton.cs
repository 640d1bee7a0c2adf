namespace Torvik.Ui;

/// <summary>A panel, of whatever class, of which a scene has only one.</summary>
[Order(-40)]
public class UIPanelSingleton : UIPanel
{
    private static readonly OneInScene<UIPanelSingleton> Only = new();

    /// <summary>
    /// The panel. If none has registered, an active one is looked for in the loaded scenes; none is ever created.
    /// </summary>
    public static UIPanelSingleton? Instance => Only.Value;

    public static bool InstanceExists => Only.IsKnown;

    protected override void OnCreate()
    {
        Only.Register(this);
        base.OnCreate();
    }
}
