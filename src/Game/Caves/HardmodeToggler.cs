using Torvik.HardMode;
using Torvik.Localization;

namespace Torvik.Caves;

/// <summary>
/// The lever between the normal and the hard level. It is there once hard mode can be used. From the moment in which
/// hard mode is unlocked until its intro has been seen, the halls of doors don't change.
/// </summary>
public sealed class HardmodeToggler : Component
{
    /// <summary>The object that the player sees and pulls.</summary>
    public required GameObject Machine { get; set; }

    /// <summary>The lever of it. Its first position is the normal level.</summary>
    public required GenericLever Lever { get; set; }
    public LocalizationTextComponent? Text { get; set; }

    /// <summary>The text keys of the levels' names.</summary>
    public string[] LevelKeys { get; set; } = [];

    /// <summary>A light that shows the level by its colour.</summary>
    public Halo? TogglableSprite { get; set; }
    public Color OnColor { get; set; } = new(1, 0, 0);
    public Color OffColor { get; set; } = Color.White;

    private static CaveHubSwitch? Halls => TownAndHub.Instance?.CaveHubSwitch;

    /// <summary>Goes on to the next level, and from the last one back to the normal one.</summary>
    public void LevelUp()
    {
        var next = HardModeController.Level + 1;
        HardModeController.Instance?.SetNewLevel(next > HardModeController.MaxLevels ? 0 : next);
    }

    /// <summary>Shows the present level by the lever and the light.</summary>
    public void ChangeLeverAndIcon()
    {
        var level = HardModeController.Level;
        Machine.Active = HardModeController.Instance is { CanUse: true };
        Lever.Switch(level);
        if (TogglableSprite.Exists())
            TogglableSprite.Color = level > 0 ? OnColor : OffColor;
        if (Text.Exists() && level < LevelKeys.Length)
            Text.Show(LevelKeys[level]);
    }

    public void BlockHubLever() => Halls?.DisableSwitching();

    public void UnlockHubLever() => Halls?.EnableSwitching();

    protected override void OnEnable()
    {
        HardModeController.OnChanged += ChangeLeverAndIcon;
        HardModeController.OnUnlocked += BlockHubLever;
        HardModeController.OnCanUse += OnCanUse;
    }

    protected override void OnStart()
    {
        if (HardModeController.Instance is { Unlocked: true, PlayedTimeline: false })
            BlockHubLever();
        ChangeLeverAndIcon();
    }

    protected override void OnDisable()
    {
        HardModeController.OnChanged -= ChangeLeverAndIcon;
        HardModeController.OnUnlocked -= BlockHubLever;
        HardModeController.OnCanUse -= OnCanUse;
    }

    private void OnCanUse()
    {
        UnlockHubLever();
        ChangeLeverAndIcon();
    }
}
