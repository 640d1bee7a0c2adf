/*
 * Draws the whole overlay from the painter's current size at each call of Draw: first the heading
 * with two sliders and the close button, then pages and console, then the status. The sliders
 * change the share of the pages and the scale of the overlay, and both values are stored as
 * preferences. The service calls Open before it shows the panel and Close after it hides it; the
 * same panel may go through this many times until End.
 */
using Device;

namespace Orlith.TesterGUI;

/// <summary>
/// The overlay as testers see it: a heading, the pages, the console beside or below them, and the status.
/// </summary>
internal sealed class TesterPanel : IOverlay
{
    private const float LineHeight = 28;
    private const float ControlWidth = 130;
    private const float LeastControl = 80;
    private const float LeastTitle = 130;
    private const float CloseWidth = 70;

    /// <summary>The least width for two columns.</summary>
    private const float TwoColumns = 760;

    /// <summary>The setting at which the overlay has the size that suits the window.</summary>
    private const float UsualDpi = 160;

    private readonly TesterGUIService _service;
    private readonly TesterGUIConfigNode _configuration;
    private readonly StatusDisplayer _status;
    private readonly PageList _pages;
    private readonly ConsolePanel _console;
    private readonly PrefsParam<float> _layout = new("TESTERGUI_LAYOUT", 34);
    private readonly PrefsParam<float> _dpi = new("TESTERGUI_DPI", UsualDpi);
    private readonly string _title = $"{Application.Product} {Application.Version}   {Application.Identity.Identifier}";

    /// <summary>
    /// What the sliders show now. The layout is stored with each change, the DPI only after
    /// release, so during a drag _dpiNow can differ from the stored value.
    /// </summary>
    private float _layoutNow;
    private float _dpiNow;

    public TesterPanel(TesterGUIService service, TesterGUIConfigNode configuration, StatusDisplayer status)
    {
        _service = service;
        _configuration = configuration;
        _status = status;
        _pages = new PageList(configuration);
        _console = new ConsolePanel(
            service.Console,
            configuration.DisplayConfiguration.ShowAutoScrollOnMain,
            () => _pages.Turn(ConsoleFoldout.PageName)
        );
        (_layoutNow, _dpiNow) = (_layout.Value, _dpi.Value);
    }

    /// <summary>False while a phone covers the game, since it covers this overlay, too.</summary>
    public bool TakesInput => !Handset.Current.CoversGame;

    public void Open()
    {
        _pages.Open();
        // A higher DPI makes the overlay smaller: 80 gives a scale of 2, 160 gives 1.
        Overlays.Current.Scale = UsualDpi / _dpi.Value;
        _status.Show($"TesterGUI started with {_pages.Count} foldouts.");
    }

    public void Close() => _pages.Close();

    /// <inheritdoc cref="PageList.End"/>
    public void End() => _pages.End();

    public void Draw(IOverlayPainter painter)
    {
        if (!TakesInput)
            return;
        var screen = painter.Screen;
        var backdrop = UIStyles.Backdrop.WithAlpha(_configuration.DisplayConfiguration.BackgroundOpacity);
        painter.BeginWindow("Tester", new Area(0, 0, screen.X, screen.Y), backdrop);
        DrawHead(painter);
        // A screen 759 wide stacks the console below the pages; at 760 they stand side by side.
        DrawBody(painter, screen.X < TwoColumns);
        _status.Draw(painter);
        painter.EndWindow();
    }

    private void DrawHead(IOverlayPainter painter)
    {
        // Both sliders share what the close button and the least title leave, within limits. A
        // room of 400 gives (400 - 70 - 130) / 2 = 100 each; 800 would give 300, which is cut to
        // 130.
        var width = Math.Clamp((painter.Room.X - CloseWidth - LeastTitle) / 2, LeastControl, ControlWidth);
        painter.BeginPart("title", new Vector2(painter.Room.X - 2 * width - CloseWidth - 20, LineHeight));
        painter.Text(_title, UIStyles.NormalColor, LineLook.Single);
        painter.EndPart();

        painter.Beside(width);
        if (painter.Slider(ref _layoutNow, 20, 80, width, "Pages %.0f%%"))
        {
            _layout.Value = _layoutNow;
            _status.Show($"Layout split {_layoutNow:0}");
        }
        painter.Beside(width);
        // While the slider is held, the size stays. Otherwise everything would jump under the pointer.
        painter.Begin(1);
        painter.Slider(ref _dpiNow, 30, 300, width, "DPI %.0f");
        painter.End();
        // Takes over the new size once the slider is released. The comparison keeps this from
        // storing and reporting the same value at every draw.
        if (!painter.IsHeld && _dpiNow != _dpi.Value)
        {
            _dpi.Value = _dpiNow;
            Overlays.Current.Scale = UsualDpi / _dpiNow;
            _status.Show($"Setting dpi: {_dpiNow:0}");
        }
        painter.Beside(CloseWidth);
        // Hide is posted instead of called here, because it closes the panel that is being drawn.
        if (painter.Button("Close", UIStyles.CancelColor, CloseWidth))
            Game.Current.Post(_service.Hide);
    }

    private void DrawBody(IOverlayPainter painter, bool isStacked)
    {
        var room = painter.Room - new Vector2(0, LineHeight);
        // The layout is a percentage, so 34 gives .34. Without the console the pages take the
        // whole room.
        var share = _service.Console.IsShown ? _layoutNow / 100 : 1;
        // Stacked pages keep at least half the height: with a share of .34 and a room 600 high
        // they get 300, not 204. Side by side, the share applies to the width unchanged.
        painter.BeginPart(
            "pages",
            isStacked ? room with { Y = room.Y * MathF.Max(share, .5f) } : room with { X = room.X * share },
            Color.Clear
        );
        _pages.Draw(painter);
        painter.EndPart();
        if (!_service.Console.IsShown)
            return;

        if (!isStacked)
            painter.Beside(0);
        painter.BeginPart("console", new Vector2(0, painter.Room.Y - LineHeight));
        _console.Draw(painter);
        painter.EndPart();
    }
}
