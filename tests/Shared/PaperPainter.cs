/*
 * Lets tests read and operate the open overlays as lines of text. Draw empties the list and has
 * the overlays call the painter's methods, which add lines and answer whether a control was used.
 * To operate a control, Use stores its name and a wish, and the first enabled control with that
 * name in the next Draw claims them through Takes. A game step follows, so that the effect can
 * arrive.
 */
namespace Engine.Tests;

/// <summary>
/// Stands in for the screen: writes down what the open overlays show, and uses their controls as a tester would.
/// </summary>
public sealed class PaperPainter(TestGame game) : IOverlayPainter
{
    /// <summary>
    /// Read hands out this very list and the next Draw empties it, so copy it before comparing two
    /// readings.
    /// </summary>
    private readonly List<string> _lines = [];
    private string? _control;
    private object? _wish;
    /// <summary>
    /// The last text drawn. Sliders and choices get no name of their own, so they are found by it.
    /// </summary>
    private string _caption = "";
    private bool _isEnabled = true;

    public Vector2 Screen { get; set; } = new(1280, 720);
    public Vector2 Room => Screen;
    public bool IsHeld => false;

    /// <summary>Everything that can be read now, line by line. Buttons are in brackets.</summary>
    public IReadOnlyList<string> Read()
    {
        // Some texts are only brought up to date a few times a second.
        Draw();
        game.RunFor(.25f);
        Draw();
        game.Step();
        Draw();
        return _lines;
    }

    /// <summary>Presses a button or toggle, or opens or shuts a heading.</summary>
    public void Press(string text) => Use(text, true);

    /// <summary>Types into the field with this hint, or moves the slider or choice below this caption.</summary>
    public void Set(string name, object value) => Use(name, value);

    private void Use(string control, object wish)
    {
        Read();
        (_control, _wish) = (control, wish);
        Draw();
        // Takes sets the name to null, so a name that is still here means that no enabled control
        // bore it.
        Assert.True(_control == null, $"\"{control}\" can't be used. There is:\n{string.Join('\n', _lines)}");
        game.Step();
    }

    private void Draw()
    {
        _lines.Clear();
        foreach (var overlay in Overlays.Current.Open)
            overlay.Draw(this);
    }

    private bool Takes(string name)
    {
        if (_control != name || !_isEnabled)
            return false;
        // Cleared at once, so that only the first of several controls with the same name reacts.
        _control = null;
        return true;
    }

    void IOverlayPainter.BeginWindow(string name, Area area, Color background, bool isForLooking) { }

    void IOverlayPainter.EndWindow() { }

    void IOverlayPainter.BeginPart(string name, Vector2 size, Color? edge) { }

    void IOverlayPainter.EndPart() { }

    void IOverlayPainter.Begin(int id, float opacity, bool isEnabled) => _isEnabled = isEnabled;

    void IOverlayPainter.End() => _isEnabled = true;

    void IOverlayPainter.Indent(float width) { }

    void IOverlayPainter.Beside(float width, float distance) { }

    float IOverlayPainter.WidthOf(string text) => text.Length * 8;

    void IOverlayPainter.FocusFirst() { }

    void IOverlayPainter.Text(string text, Color color, LineLook look) => _lines.Add(_caption = text);

    bool IOverlayPainter.Button(string text, Color? color, float width)
    {
        _lines.Add($"[{text}]");
        return Takes(text);
    }

    bool IOverlayPainter.Toggle(string text, ref bool isOn)
    {
        var isUsed = Takes(text);
        // Flips before the line is written, so a toggle that is pressed while off is already
        // listed with a plus.
        isOn ^= isUsed;
        _lines.Add($"{(isOn ? "+" : "-")} {text}");
        return isUsed;
    }

    bool IOverlayPainter.Field(ref string text, string hint, float width, bool isSecret)
    {
        if (!Takes(hint))
            return false;
        text = (string)_wish!;
        return true;
    }

    bool IOverlayPainter.Slider(ref float value, float low, float high, float width, string format)
    {
        if (!Takes(_caption))
            return false;
        // The wish may be a whole number too, and is kept within the range: 5 on a slider from 0
        // to 1 gives 1.
        value = Math.Clamp(Convert.ToSingle(_wish), low, high);
        return true;
    }

    bool IOverlayPainter.Choice(IReadOnlyList<string> choices, ref int chosen, float width)
    {
        if (Takes(_caption))
        {
            chosen = choices.ToList().IndexOf((string)_wish!);
            Assert.True(chosen >= 0, $"There is only {string.Join(", ", choices)}.");
            return true;
        }
        _lines.Add(choices.Count > 0 ? $"<{choices[chosen]}>" : "<>");
        return false;
    }

    bool IOverlayPainter.Heading(string text, bool isOpen, bool isMain)
    {
        _lines.Add($"{(isOpen ? "v" : ">")} {text}");
        // The answer is the new state, not whether the heading was used: pressing an open one
        // gives false.
        return Takes(text) ? !isOpen : isOpen;
    }

    void IOverlayPainter.Fill(Area area, Color color) { }

    void IOverlayPainter.BeginBox() { }

    void IOverlayPainter.EndBox(Color edge) { }

    void IOverlayPainter.Skip(float height) { }

    void IOverlayPainter.ScrollHere() { }

    /// <summary>
    /// Asks for the first 50 rows at most: a list of 120 gets 0..50.
    /// </summary>
    Range IOverlayPainter.BeginRows(int count, bool follows) => 0..Math.Min(count, 50);

    void IOverlayPainter.EndRows() { }

    bool IOverlayPainter.Row(string text, Color color, bool isChosen)
    {
        _lines.Add(text);
        return Takes(text);
    }
}
