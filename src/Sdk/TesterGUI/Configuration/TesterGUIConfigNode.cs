namespace Orlith.TesterGUI;

/// <summary>
/// Whether there is an overlay for testers, and what it is like. What a tester chooses is a
/// <see cref="PrefsParam{T}"/>.
/// </summary>
public sealed class TesterGUIConfigNode : ConfigNode
{
    /// <summary>The key of the preference that remembers whether the overlay is open.</summary>
    public const string VisibilityPrefsKey = "TesterGUIVisibilityKey";

    public override string Key => "TesterGUIConfigNode";

    public GeneralConfiguration GeneralConfiguration { get; set; } = new();
    public LauncherConfiguration LauncherConfiguration { get; set; } = new();
    public DisplayConfiguration DisplayConfiguration { get; set; } = new();
    public ConsoleConfiguration Console { get; set; } = new();
    public FPSCounterSettings FpsCounterSettings { get; set; } = new();
    public FoldoutVisibility EnabledStatusConfiguration { get; set; } = new();

    [DontSerializeToJson]
    public bool ShouldShowOnStart =>
        !GeneralConfiguration.DisableTesterGUI && (GeneralConfiguration.ShowOnStartup || SavedState);

    /// <summary>
    /// True if the overlay was open when the program ended, and the configuration wants that remembered.
    /// </summary>
    [DontSerializeToJson]
    public bool SavedState =>
        GeneralConfiguration.RememberStateBetweenSessions && Preferences.GetInt(VisibilityPrefsKey) == 1;
}

public sealed class GeneralConfiguration
{
    public bool ShowOnStartup { get; set; }

    /// <summary>Switches the overlay off. The remote value "testergui_enabled" has the last word.</summary>
    public bool DisableTesterGUI { get; set; }

    /// <summary>Opens the overlay if it was open when the program ended.</summary>
    public bool RememberStateBetweenSessions { get; set; } = true;

    public FillContentMoment FillContentMoment { get; set; }

    public bool UseFirebaseRemoteConfig { get; set; } = true;

    /// <summary>
    /// The address of the service that knows all releases of the SDK's modules. Empty means the stand-in on this
    /// machine.
    /// </summary>
    public string ModuleServerUrl { get; set; } = "";
}

/// <summary>When pages get their content.</summary>
public enum FillContentMoment
{
    OnFoldoutFirstExpanded,
    OnTesterGUIOpened,
}

public sealed class DisplayConfiguration
{
    /// <summary>Shows the switch for scrolling above the log, too. The page "Console" always has it.</summary>
    public bool ShowAutoScrollOnMain { get; set; } = true;

    public float BackgroundOpacity { get; set; } = .7f;
}
