namespace Orlith.TesterGUI;

/// <summary>
/// Asks for the password of hidden tools. They open as soon as the typed text is right. A wrong password gets no
/// answer.
/// </summary>
public sealed class PasswordPrompt : IOverlay
{
    private const float Width = 340;
    private const float Height = 104;

    private readonly string _title;
    private readonly Func<string, bool> _check;
    private readonly Action _opened;
    private string _typed = "";

    private PasswordPrompt(string title, Func<string, bool> check, Action opened)
    {
        _title = title;
        _check = check;
        _opened = opened;
    }

    public bool TakesInput => true;

    /// <summary>Shows the question, unless one is open already.</summary>
    public static void Show(string title, Func<string, bool> check, Action opened)
    {
        if (!Overlays.Current.Open.OfType<PasswordPrompt>().Any())
            Overlays.Current.Show(new PasswordPrompt(title, check, opened));
    }

    public void Draw(IOverlayPainter painter)
    {
        var start = (painter.Screen - new Vector2(Width, Height)) / 2;
        painter.BeginWindow(
            _title,
            new Area(start.X, start.Y, start.X + Width, start.Y + Height),
            UIStyles.Backdrop.WithAlpha(.95f)
        );
        painter.Text(_title, UIStyles.NormalColor, LineLook.Heading);
        painter.FocusFirst();
        if (painter.Field(ref _typed, "Enter password", isSecret: true) && _check(_typed))
            Game.Current.Post(Succeed);
        if (painter.Button("Cancel") || Overlays.Current.Input.Keys.WasPressed(Key.Escape))
            Game.Current.Post(Close);
        painter.EndWindow();
    }

    private void Succeed()
    {
        Close();
        _opened();
    }

    private void Close() => Overlays.Current.Hide(this);
}
