using Torvik.HardMode;
using Torvik.Localization;

namespace Torvik.Caves;

/// <summary>Says on a door that is shut what it waits for: a rune, or the builders of the floor behind it.</summary>
public sealed class ShutDoorText : LocalizationTextComponent
{
    private Label _label = null!;

    public CaveLoadSettings Cave { get; set; } = null!;

    /// <summary>The cave where its rune is.</summary>
    public CaveLoadSettings? RunePlace { get; set; }

    /// <summary>The text key, with the name of the place as {0}.</summary>
    public string RuneKey { get; set; } = "";
    public string BuildersKey { get; set; } = "";

    protected override void OnCreate()
    {
        _label = Need<Label>();
        base.OnCreate();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CaveLoadSettings.OnAnyUnlocked += Refresh;
        HardModeController.OnChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CaveLoadSettings.OnAnyUnlocked -= Refresh;
        HardModeController.OnChanged -= Refresh;
    }

    protected override void TextUpdated(string text)
    {
        var place = LocalizationController.GetString(RunePlace?.LocalizationId ?? "", "");
        _label.Text = string.Format(null, text, place);
    }

    private void Refresh() =>
        Show(
            Cave switch
            {
                { IsUnlocked: false } => RuneKey,
                { IsBuilt: false } => BuildersKey,
                _ => "",
            }
        );
}
