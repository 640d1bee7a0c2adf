namespace Engine;

/// <summary>
/// Draws controls below each other, anew in each frame, and tells at once what was done with them. Lengths are units: a
/// line of text is about 20 high.
/// </summary>
public interface IOverlayPainter
{
    /// <summary>Width and height of the screen.</summary>
    Vector2 Screen { get; }

    /// <summary>What is left of the present window or part, from here to its lower right corner.</summary>
    Vector2 Room { get; }

    /// <param name="name">Its own among the windows.</param>
    /// <param name="isForLooking">The pointer goes through it.</param>
    void BeginWindow(string name, Area area, Color background, bool isForLooking = false);

    void EndWindow();

    /// <summary>A part of a window that scrolls by itself.</summary>
    /// <param name="size">0 takes what is left.</param>
    void BeginPart(string name, Vector2 size, Color? edge = null);

    void EndPart();

    /// <summary>Tells controls with the same text apart, and gives them a common look.</summary>
    void Begin(int id, float opacity = 1, bool isEnabled = true);

    void End();

    /// <summary>All that follows stands further in, until the opposite is asked.</summary>
    void Indent(float width);

    /// <summary>The next control stands beside the last one, if there is enough room left.</summary>
    void Beside(float width, float distance = 6);

    float WidthOf(string text);

    /// <summary>A button, slider or field is held or typed into just now.</summary>
    bool IsHeld { get; }

    /// <summary>In a window that has just opened, the next field has the keyboard.</summary>
    void FocusFirst();

    void Text(string text, Color color, LineLook look = LineLook.Wrapped);

    /// <param name="width">0 suits the text.</param>
    /// <param name="color">Null for the usual one.</param>
    bool Button(string text, Color? color = null, float width = 0);

    bool Toggle(string text, ref bool isOn);

    /// <summary>Says so with every letter.</summary>
    /// <param name="hint">Shown while it is empty.</param>
    bool Field(ref string text, string hint = "", float width = 0, bool isSecret = false);

    /// <param name="format">As in C: "Speed %.2f".</param>
    bool Slider(ref float value, float low, float high, float width = 0, string format = "%g");

    bool Choice(IReadOnlyList<string> choices, ref int chosen, float width = 0);

    /// <summary>A line that opens and shuts what its caller draws below it.</summary>
    /// <returns>Whether it is open now.</returns>
    bool Heading(string text, bool isOpen, bool isMain);

    /// <summary>Colours a rectangle, measured from where the next control will stand, and takes no room.</summary>
    void Fill(Area area, Color color);

    /// <summary>What follows belongs together and gets an edge round it.</summary>
    void BeginBox();

    void EndBox(Color edge);

    /// <summary>Leaves room free.</summary>
    void Skip(float height);

    /// <summary>Brings what is drawn next into view.</summary>
    void ScrollHere();

    /// <summary>For lists of any length in a part of their own: only these of the equally high rows are to be drawn.</summary>
    /// <param name="follows">Stays at the last row, unless somebody has scrolled away from it.</param>
    Range BeginRows(int count, bool follows);

    void EndRows();

    /// <returns>Whether the row was clicked.</returns>
    bool Row(string text, Color color, bool isChosen);
}

public enum LineLook
{
    Wrapped,

    /// <summary>One line, cut off where the room ends.</summary>
    Single,
    Heading,
    Small,
}
