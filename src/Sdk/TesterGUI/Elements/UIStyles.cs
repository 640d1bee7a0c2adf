namespace Orlith.TesterGUI;

/// <summary>The colours of the testers' overlay.</summary>
public static class UIStyles
{
    public static readonly Color NormalColor = Color.White;
    public static readonly Color DimColor = new(.7f, .7f, .7f, .7f);
    public static readonly Color WarningColor = new(1, 1, 0);
    public static readonly Color ErrorColor = new(1, .2f, .4f);
    public static readonly Color ConfirmColor = new(0, .5f, .12f);
    public static readonly Color CancelColor = new(.55f, .16f, .2f);
    public static readonly Color OnColor = new(0, .85f, .2f);
    public static readonly Color OffColor = new(.35f, .35f, .35f);
    public static readonly Color EdgeColor = new(.5f, .5f, .5f, .5f);

    /// <summary>The colour behind the overlay, without its opacity, which is a setting.</summary>
    public static readonly Color Backdrop = new(.14f, .14f, .14f);
}
