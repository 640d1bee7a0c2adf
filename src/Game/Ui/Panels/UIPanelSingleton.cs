namespace Torvik.Ui;

/// <summary>A panel, of whatever class, of which a scene has only one.</summary>
[Order(-40)]
public class UIPanelSingleton : UIPanel
{
    private static readonly OneInScene<UIPanelSingleton> Only = new();

    /// <summary>Finds an active one in the loaded scenes, if none has registered; never makes one.</summary>
    public static UIPanelSingleton? Instance => Only.Value;

    public static bool InstanceExists => Only.IsKnown;

    protected override void OnCreate()
    {
        Only.Register(this);
        base.OnCreate();
    }
}
