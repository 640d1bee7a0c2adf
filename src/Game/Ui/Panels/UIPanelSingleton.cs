namespace Torvik.Ui;

/// <summary>A panel of which a scene holds one, whatever its class.</summary>
[Order(-40)]
public class UIPanelSingleton : UIPanel
{
    private static readonly PerGame<UIPanelSingleton?> Registered = new();

    /// <summary>Finds an active one in the loaded scenes, if none has registered; never makes one.</summary>
    public static UIPanelSingleton? Instance
    {
        get
        {
            if (!InstanceExists)
                Registered.Value = Game.Current.Scenes.Find<UIPanelSingleton>();
            return Registered.Value.OrNull();
        }
    }

    public static bool InstanceExists => Registered.Value.Exists();

    protected override void OnCreate()
    {
        if (!InstanceExists)
            Registered.Value = this;
        base.OnCreate();
    }
}
