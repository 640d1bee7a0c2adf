/*
 * Builds the console's settings page from the present state of ConsoleLog and its ConsoleView, and
 * writes changes straight back to them. FillContent adds the general switches and actions, then
 * hands the foldable parts to helpers. AddColors and AddTexts share AddOptions, which puts a main
 * switch above their options, while AddZoom turns two stored numbers into a range of characters.
 */
namespace Orlith.TesterGUI;

/// <summary>The page with the console's settings and actions.</summary>
public sealed class ConsoleFoldout : ITesterGUIFoldout
{
    internal const string PageName = "Console";

    public string Name => PageName;

    public void FillContent(ElementFactory factory)
    {
        // The page needs the console of the concrete class; another implementation of the
        // interface would make this cast throw.
        var service = (TesterGUIService)Core.GetService<ITesterGUIService>()!;
        var (console, view) = (service.Console, service.Console.View);
        factory.AddToggle("Show console", console.IsShown, isOn => console.IsShown = isOn);
        var row = factory.AddRow();
        // Clearing and copying work on the live messages, even while the console shows an opened
        // file.
        Add("Clear", console.Clear, "Cleared console");
        // Doesn't use Add, because the status depends on the result. ClearHalf refuses below 30
        // messages; of 31 it removes the oldest 15.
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

    /// <summary>Adds a switch for everything that the services log. Usually they only log what is wrong.</summary>
    private static void AddDetails(ElementFactory factory)
    {
        var settings = Core.Config.GetConfigNode<LoggerConfiguratorConfigNode>();
        var filter = settings.ReleaseBuildFilterSettings;
        factory.AddToggle(
            "Everything the SDK says",
            filter.TypeFilter.HasFlag(Severity.Info),
            isOn =>
            {
                // Switching off sets warnings and errors, whatever the filter held before. The
                // logger gets the settings again afterwards, so that the change takes effect now.
                filter.TypeFilter = isOn ? Severity.All : Severity.Warning | Severity.Error;
                Log.Logger.Follow(settings);
            }
        );
    }

    private static void AddColors(ElementFactory part, ConsoleLog console)
    {
        var (view, colors) = (console.View, console.Settings.ColorFilters);
        // Without presets the part shows only this hint, and no main switch.
        if (colors.Count == 0)
        {
            part.AddLabel("No color filtering presets found.");
            part.AddLabel("Please add color filters in config node");
            return;
        }
        // The filter string is both the label of an option and the key by which the view knows it.
        AddOptions(
            part,
            view.HasColors,
            isOn => view.HasColors = isOn,
            colors.Select(filter => new ToggleElement(
                filter.FilterString,
                view.IsColored(filter.FilterString),
                isOn => view.Colorize(filter.FilterString, isOn)
            )
            {
                Swatch = filter.Color,
            })
        );
    }

    private static void AddTexts(ElementFactory part, ConsoleLog console)
    {
        var view = console.View;
        AddOptions(
            part,
            view.FiltersByTexts,
            isOn => view.FiltersByTexts = isOn,
            view.Texts.Select(text => new ToggleElement(text, view.IsChosen(text), isOn => view.Choose(text, isOn)))
        );
    }

    /// <summary>Adds options that count only while the switch above them is on.</summary>
    private static void AddOptions(
        ElementFactory part,
        bool areOn,
        Action<bool> enable,
        IEnumerable<ToggleElement> options
    )
    {
        // The options come from a lazy query. Without the array, each loop would create new
        // elements, and Enable would switch some that were never added to the page.
        var all = options.ToArray();
        part.AddToggle("Enabled", areOn, Enable);
        foreach (var option in all)
            part.Add(option).IsEnabled = areOn;

        // Changes only whether the options can be used. Their own on or off state stays, and
        // counts again when the main switch returns.
        void Enable(bool isOn)
        {
            enable(isOn);
            foreach (var option in all)
                option.IsEnabled = isOn;
        }
    }

    private static void AddZoom(ElementFactory part, ConsoleView view)
    {
        // Shared by the switch and both sliders through Apply, so moving a slider while the zoom
        // is off leaves it off.
        var isOn = view.Zoom != null;
        var start = new PrefsParam<float>("zoomFrom", 20);
        // Despite its key, this holds the length of the cut-out and not its end.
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
        // The callbacks ignore their argument, and Apply reads the stored numbers instead. So a
        // slider has to store its value before it calls back.
        part.AddSlider("Start", 0, 160, start, _ => Apply());
        part.AddSlider("Length", 20, 300, length, _ => Apply());

        // Start 20 and length 200 give 20..220. The end may lie beyond a text, since ConsoleLines
        // clips the range. Null turns the zoom off and brings back the usual trimming.
        void Apply() => view.Zoom = isOn ? (int)start.Value..((int)start.Value + (int)length.Value) : (Range?)null;
    }
}
