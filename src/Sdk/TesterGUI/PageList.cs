/*
 * Finds the page types by reflection at the first Open, makes one instance of each, and keeps the
 * instances for later openings. Open wraps each of them in a new PageScope, which holds the
 * visible elements, and Close destroys these scopes but not the pages. The content is filled
 * either at once in Prepare or when the foldout is first opened, depending on the configuration. A
 * page that throws while it is made or filled is logged and does not stop the others.
 */
namespace Orlith.TesterGUI;

/// <summary>
/// The pages that all modules have brought. They are made once, and filled again each time the overlay is opened.
/// </summary>
internal sealed class PageList(TesterGUIConfigNode configuration)
{
    /// <summary>
    /// How many milliseconds a page may take before the log mentions it. From <see cref="Slow"/> on it is a warning.
    /// </summary>
    private const int Noticeable = 5;
    private const int Slow = 750;

    private readonly PrefsParam<string> _lastOpened = new("FoldoutPref", "");
    private readonly List<PageScope> _shown = [];
    /// <summary>
    /// Null until the first Open. End then has no page to tell.
    /// </summary>
    private ITesterGUIFoldout[]? _pages;

    public int Count => _shown.Count;

    public void Open()
    {
        // Destroys the scopes of an earlier Open, as the pages would otherwise be listed twice.
        Close();
        _pages ??= Find();
        foreach (var page in _pages)
            _shown.Add(Prepare(page));
    }

    public void Close()
    {
        _shown.ForEach(static page => page.Destroy());
        _shown.Clear();
    }

    /// <summary>Tells the pages that the services end.</summary>
    public void End()
    {
        foreach (var page in (_pages ?? []).OfType<IStartOnTesterGUIServiceInitialize>())
            page.OnDeinitialize();
    }

    /// <summary>Opens a page and brings it into view. If it is open, it is shut.</summary>
    public void Turn(string name)
    {
        // Searches only the pages shown now, so the overlay must be open for a name to be found.
        if (_shown.Find(page => page.Foldout.Text == name)?.Foldout is not { } page)
            Log.ErrorFormat("[TesterGUI] The configuration hides the page {0}.", name);
        else if (page.IsOpen)
            page.IsOpen = false;
        else
            page.Reveal();
    }

    public void Draw(IOverlayPainter painter)
    {
        foreach (var page in _shown)
            page.Foldout.Draw(painter);
    }

    private ITesterGUIFoldout[] Find()
    {
        var time = new TimeTracker();
        // A lookup gives an empty sequence for a missing key, so both types[true] and types[false]
        // work even if no page is hidden or all are.
        var types = ReflectionUtility
            .GetInheritingTypes(typeof(ITesterGUIFoldout))
            .ToLookup(configuration.EnabledStatusConfiguration.ShouldDisplayFoldout);
        ITesterGUIFoldout[] pages =
        [
            .. types[true]
                .Select(TryMake)
                .OfType<ITesterGUIFoldout>()
                .OrderBy(static page => page.Name, StringComparer.OrdinalIgnoreCase),
        ];
        Log.InfoFormat(
            "[TesterGUI] Generation for {0} foldouts took {1}. Hidden by the configuration: {2}",
            pages.Length,
            time,
            string.Join(", ", types[false].Select(static type => type.Name))
        );
        return pages;
    }

    /// <summary>
    /// Needs a constructor without parameters. Null stands for a page whose constructor or
    /// OnInitialize threw, and Find drops it through OfType.
    /// </summary>
    private static ITesterGUIFoldout? TryMake(Type type)
    {
        try
        {
            var page = (ITesterGUIFoldout?)Activator.CreateInstance(type);
            (page as IStartOnTesterGUIServiceInitialize)?.OnInitialize();
            return page;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[TesterGUI] Error while creating foldout of type {0}: {1}.", type.FullName, error.Message);
            return null;
        }
    }

    private PageScope Prepare(ITesterGUIFoldout page)
    {
        var scope = new PageScope(page.Name);
        // Has to be attached before IsOpen is set below, so that the page restored from the last
        // time is filled as well. Shutting a page leaves the remembered name, so that page opens
        // again with the next Open.
        scope.Foldout.OpenChanged += isOpen =>
        {
            if (!isOpen)
                return;
            _lastOpened.Value = page.Name;
            // A page that was filled in advance or opened before has children and is not filled
            // twice. One that added nothing is asked again at each opening.
            if (scope.Foldout.Children.Count == 0)
                Fill(page, scope.Begin());
        };
        if (configuration.GeneralConfiguration.FillContentMoment == FillContentMoment.OnTesterGUIOpened)
            Fill(page, scope.Begin());
        scope.Foldout.IsOpen = page.Name == _lastOpened.Value;
        return scope;
    }

    private static void Fill(ITesterGUIFoldout page, ElementFactory factory)
    {
        var time = new TimeTracker();
        // Elements that were added before the exception stay, and the error appears below them.
        try
        {
            page.FillContent(factory);
        }
        catch (Exception error)
        {
            factory.AddLabel("Exception when filling content:");
            factory.AddLabel(error.Message).Color = UIStyles.ErrorColor;
            factory.AddCopiableValue("Stack Trace", error.StackTrace);
            Log.WarningFormat("[TesterGUI] Exception while getting foldout content for {0}: {1}", page, error);
        }
        TellTime(page.Name, time.Millis);
    }

    /// <summary>
    /// Both limits are exclusive: 5 ms is not logged, 6 to 750 ms is information, and 751 ms is a
    /// warning.
    /// </summary>
    private static void TellTime(string page, int milliseconds)
    {
        var text = $"[TesterGUI] Foldout '{page}' took {milliseconds} ms to populate";
        if (milliseconds > Slow)
            Log.Warning(text);
        else if (milliseconds > Noticeable)
            Log.Info(text);
    }
}
