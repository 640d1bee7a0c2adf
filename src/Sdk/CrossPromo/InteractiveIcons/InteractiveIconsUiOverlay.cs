using Orlith.BusinessLogic;

namespace Orlith.CrossPromo;

/// <summary>
/// Shows and hides all places for icons below it together. Other things there, such as their ground, are seen only
/// while there is an icon.
/// </summary>
public sealed class InteractiveIconsUiOverlay : Component
{
    private const float MmInInch = 25.4f;

    private static readonly PerGame<InteractiveIconsUiOverlay?> Latest = new();

    private CanvasGroup _group = null!;
    private List<InteractiveIconsUiSingleDisplay> _icons = [];
    private Vector2 _screen;

    /// <summary>The last one that was made.</summary>
    public static InteractiveIconsUiOverlay? Instance => Latest.Value.OrNull();

    /// <summary>The side of an icon in millimetres on the screen. 0 leaves the places as large as they are.</summary>
    public float IconSizeInMm { get; init; }

    public void ShowAll() => _icons.ForEach(static icon => icon.Show());

    public void HideAll() => _icons.ForEach(static icon => icon.Hide());

    /// <summary>Gives the icons back, so that other places may have them.</summary>
    public void UnloadAll() => _icons.ForEach(static icon => icon.Unload());

    protected override void OnCreate()
    {
        Latest.Value = this;
        _group = Get<CanvasGroup>() ?? GameObject.Add(new CanvasGroup());
        _icons = GetAllInChildren<InteractiveIconsUiSingleDisplay>(inactive: true);
        foreach (var icon in _icons)
        {
            icon.Shown += _ => Refresh();
            icon.Hidden += _ => Refresh();
        }
        Refresh();
    }

    protected override void OnLateFrame()
    {
        if (IconSizeInMm <= 0 || _screen == Display.Current.Pixels)
            return;
        _screen = Display.Current.Pixels;
        Canvases.Current.Settle();
        var side = IconSizeInMm / MmInInch * DeviceReports.PixelsPerInch / Canvases.Current.ScaleOf(GameObject);
        foreach (var icon in _icons)
            icon.GameObject.Size(side);
    }

    private void Refresh()
    {
        var isSeen = _icons.Exists(static icon => icon.IsVisible);
        (_group.Alpha, _group.IsInteractable, _group.TakesPointer) = (isSeen ? 1 : 0, isSeen, isSeen);
    }
}
