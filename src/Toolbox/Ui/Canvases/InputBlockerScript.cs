namespace Torvik.Ui;

/// <summary>Catches every touch while a screen is being rebuilt.</summary>
public sealed class InputBlockerScript : MonoSingleton<InputBlockerScript>
{
    /// <summary>The object that covers the screen.</summary>
    public required GameObject BlockObject { get; init; }

    public void BlockInput(bool state) => BlockObject.Active = state;

    protected override void OnStart()
    {
        Transform.Index = int.MaxValue;
        BlockInput(false);
    }
}
