namespace Torvik.Ui;

/// <summary>Catches every touch while a screen is being rebuilt.</summary>
public sealed class InputBlockerScript : Component
{
    private static readonly PerGame<InputBlockerScript?> Known = new();

    /// <summary>What covers the screen.</summary>
    public required GameObject BlockObject { get; init; }

    /// <summary>Null when the scene has none.</summary>
    public static InputBlockerScript? Instance
    {
        get
        {
            if (!Known.Value.Exists())
                Known.Value = Game.Current.Scenes.Find<InputBlockerScript>();
            return Known.Value.OrNull();
        }
    }

    public void BlockInput(bool state) => BlockObject.Active = state;

    protected override void OnStart()
    {
        Transform.Index = int.MaxValue;
        BlockInput(false);
    }
}
