namespace Orlith.TesterGUI;

/// <summary>What can be done with the console.</summary>
public sealed class ConsoleFoldout : ITesterGUIFoldout
{
    internal const string PageName = "Console";

    public string Name => PageName;

    public void FillContent(ElementFactory factory)
    {
        var service = (TesterGUIService)Core.GetService<ITesterGUIService>()!;
        var (console, view) = (service.Console, service.Console.View);
        factory.AddToggle("Show console", console.IsShown, isOn => console.IsShown = isOn);
        var row = factory.AddRow();
        Add("Clear", console.Clear, "Cleared console");
        row.AddButton(
            "Clear half of messages",
            () => service.DisplayStatus(console.ClearHalf() ? "Cleared half of messages" : "Not enough messages")
        );
        Add("Copy to clipboard", console.CopyToClipboard, "Copied Console to Clipboard");
        factory.AddToggle("Auto scroll", view.Follows, isOn => view.Follows = isOn);
        factory.AddToggle("Line numbers", view.HasLineNumbers, isOn => view.HasLineNumbers = isOn);
        factory.AddToggle("Case insensitive", view.IgnoresCase, isOn => view.IgnoresCase = isOn);
        factory.AddToggle("Exclude (invert)", view.Inverts, view.Invert);
        AddDetails(factory);
        AddColors(factory.AddSubFactory("Custom colors"), console);
        AddTexts(factory.AddSubFactory("Text match"), console);
        AddZoom(factory.AddSubFactory("Substring zoom"), view);

        void Add(string text, Action action, string status) =>
            row.AddButton(
                text,
                () =>
                {
                    action();
                    service.DisplayStatus(status);
                }
            );
    }

    /// <summary>Usually the services only log what is wrong.</summary>
    private static void AddDetails(ElementFactory factory)
    {
        var settings = Core.Config.GetConfigNode<LoggerConfiguratorConfigNode>();
        var filter = settings.ReleaseBuildFilterSettings;
        factory.AddToggle(
            "Everything the SDK says",
            filter.TypeFilter.HasFlag(Severity.Info),
            isOn =>
            {
                filter.TypeFilter = isOn ? Severity.All : Severity.Warning | Severity.Error;
                Log.Logger.Follow(settings);
            }
        );
    }

    private static void AddColors(ElementFactory part, ConsoleLog console)
    {
        foreach (var filter in console.Settings.ColorFilters)
            part.Add(
                new ToggleElement(
                    filter.FilterString,
                    console.View.IsColored(filter.FilterString),
                    isOn => console.View.Colorize(filter.FilterString, isOn)
                )
                {
                    Swatch = filter.Color,
                }
            );
    }

    private static void AddTexts(ElementFactory part, ConsoleLog console)
    {
        foreach (var text in console.Settings.PredefinedFilters)
            part.AddToggle(text, console.View.IsChosen(text), isOn => console.View.Choose(text, isOn));
    }

    private static void AddZoom(ElementFactory part, ConsoleView view)
    {
        var isOn = view.Zoom != null;
        var start = new PrefsParam<float>("zoomFrom", 20);
        var length = new PrefsParam<float>("zoomTo", 200);
        part.AddToggle(
            "Enabled",
            isOn,
            isWanted =>
            {
                isOn = isWanted;
                Apply();
            }
        );
        part.AddSlider("Start", 0, 160, start, _ => Apply());
        part.AddSlider("Length", 20, 300, length, _ => Apply());

        void Apply() => view.Zoom = isOn ? (int)start.Value..((int)start.Value + (int)length.Value) : (Range?)null;
    }
}
