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

    /// <param name="name">The name of the window, which no other one has.</param>
    /// <param name="isForLooking">True if the pointer goes through it.</param>
    void BeginWindow(string name, Area area, Color background, bool isForLooking = false);

    void EndWindow();

    /// <summary>A part of a window that scrolls by itself.</summary>
    /// <param name="size">The size; 0 takes what is left.</param>
    void BeginPart(string name, Vector2 size, Color? edge = null);

    void EndPart();

    /// <summary>Tells controls with the same text apart, and gives them a common look.</summary>
    void Begin(int id, float opacity = 1, bool isEnabled = true);

    void End();

    /// <summary>Moves all that follows further in, until this is called with the opposite width.</summary>
    void Indent(float width);

    /// <summary>The next control stands beside the last one, if there is enough room left.</summary>
    void Beside(float width, float distance = 6);

    float WidthOf(string text);

    /// <summary>True while a button, slider or field is held or typed into.</summary>
    bool IsHeld { get; }

    /// <summary>Gives the keyboard to the next field, if the window has just opened.</summary>
    void FocusFirst();

    void Text(string text, Color color, LineLook look = LineLook.Wrapped);

    /// <param name="width">The width; 0 suits the text.</param>
    /// <param name="color">Null for the usual one.</param>
    bool Button(string text, Color? color = null, float width = 0);

    bool Toggle(string text, ref bool isOn);

    /// <summary>A field to type into. It answers true with every letter.</summary>
    /// <param name="hint">The text that is shown while it is empty.</param>
    bool Field(ref string text, string hint = "", float width = 0, bool isSecret = false);

    /// <param name="format">The format as in C: "Speed %.2f".</param>
    bool Slider(ref float value, float low, float high, float width = 0, string format = "%g");

    bool Choice(IReadOnlyList<string> choices, ref int chosen, float width = 0);

    /// <summary>A line that opens and shuts what its caller draws below it.</summary>
    /// <returns>Whether it is open now.</returns>
    bool Heading(string text, bool isOpen, bool isMain);

    /// <summary>Colours a rectangle, measured from where the next control will stand. It takes no room.</summary>
    void Fill(Area area, Color color);

    /// <summary>Draws an edge round the controls that follow.</summary>
    void BeginBox();

    void EndBox(Color edge);

    /// <summary>Leaves room free.</summary>
    void Skip(float height);

    /// <summary>Brings what is drawn next into view.</summary>
    void ScrollHere();

    /// <summary>
    /// Begins a list of any length in a part of its own. Only the returned ones of its equally high rows are to be
    /// drawn.
    /// </summary>
    /// <param name="follows">True if it stays at the last row, unless the user has scrolled away from it.</param>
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
