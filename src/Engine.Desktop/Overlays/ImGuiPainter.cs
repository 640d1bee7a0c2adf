/*
 * Offers overlays their windows, texts and controls by way of ImGui, in units that are multiplied
 * by Unit to get pixels. ImGui keeps no control objects: a call places and draws a control and
 * reports at once what the user did to it, so the calls belong between the start and the end of a
 * frame, and the caller keeps the values. Begin and End methods must pair up and nest properly.
 * Text that ForeignLetters claims takes a second path: ImGui gets an empty or hidden label, and
 * the text is drawn over or beside it.
 */
using ImGuiNET;

namespace Engine.Desktop;

internal sealed class ImGuiPainter(ImGuiLetters letters, ForeignLetters foreign) : IOverlayPainter
{
    private const ImGuiWindowFlags Fixed =
        ImGuiWindowFlags.NoDecoration
        | ImGuiWindowFlags.NoMove
        | ImGuiWindowFlags.NoSavedSettings
        | ImGuiWindowFlags.NoBackground;

    /// <summary>
    /// ImGui counts this limit in UTF-8 bytes, so letters outside ASCII use up more than one.
    /// </summary>
    private const int LongestText = 1000;
    private const float RowGap = 3;
    private const float BoxPadding = 6;

    private float _unit;
    /// <summary>
    /// BeginRows leaves these four values for EndRows. There is one set of them, so lists of rows
    /// can't be nested.
    /// </summary>
    private int _rows;
    private float _rowsTop;
    private float _rowHeight;
    private bool _follows;

    /// <summary>The pixels of one unit.</summary>
    public float Unit
    {
        get => _unit;
        // The theme is written again only when the unit changes. The field starts at 0, so the
        // first real unit applies it.
        set
        {
            if (_unit == value)
                return;
            _unit = value;
            ImGuiTheme.Apply(value);
        }
    }

    public Vector2 Screen => ImGui.GetIO().DisplaySize / Unit;

    public Vector2 Room => ImGui.GetContentRegionAvail() / Unit;

    public void BeginWindow(string name, Area area, Color background, bool isForLooking)
    {
        // Both edges are rounded, not the size, so that areas sharing an edge meet without a gap.
        // With 1.25 pixels per unit, an area from 11 to 21 covers pixels 14 to 26, and its
        // neighbour starts at 26 too.
        var start = Whole(new Vector2(area.Left, area.Top));
        var end = Whole(new Vector2(area.Right, area.Bottom));
        ImGui.SetNextWindowPos(start);
        ImGui.SetNextWindowSize(end - start);
        // A window that is only looked at is drawn as a tooltip: a click into another window would cover it otherwise.
        ImGui.Begin(name, isForLooking ? Fixed | ImGuiWindowFlags.NoInputs | ImGuiWindowFlags.Tooltip : Fixed);
        if (background.A > 0)
            FillPlainly(start, end, background);
    }

    /// <summary>
    /// ImGui wants this call even when Begin reported that nothing of the window is visible. The
    /// same holds for EndPart.
    /// </summary>
    public void EndWindow() => ImGui.End();

    public void BeginPart(string name, Vector2 size, Color? edge)
    {
        // The border is drawn within BeginChild, so the colour can go right after it and doesn't
        // reach the controls inside. Without an edge there is no border at all.
        ImGui.PushStyleColor(ImGuiCol.Border, (edge ?? Color.Clear).ToRgba32());
        ImGui.BeginChild(name, Whole(size), edge != null, ImGuiWindowFlags.NavFlattened);
        ImGui.PopStyleColor();
    }

    public void EndPart() => ImGui.EndChild();

    /// <summary>
    /// The id keeps fixed labels such as "##field" apart when several controls share a window.
    /// Opacity multiplies what is already set, so .5 inside .5 gives .25. It is read after
    /// BeginDisabled, which may have dimmed it.
    /// </summary>
    public void Begin(int id, float opacity, bool isEnabled)
    {
        ImGui.PushID(id);
        ImGui.BeginDisabled(!isEnabled);
        ImGui.PushStyleVar(ImGuiStyleVar.Alpha, ImGui.GetStyle().Alpha * opacity);
    }

    public void End()
    {
        // Strictly the reverse of Begin: EndDisabled restores the opacity from before
        // BeginDisabled, so the pushed one must be gone by then.
        ImGui.PopStyleVar();
        ImGui.EndDisabled();
        ImGui.PopID();
    }

    /// <summary>
    /// A negative width takes back an earlier indent, as EndBox does. For 0, ImGui uses the theme's
    /// IndentSpacing instead.
    /// </summary>
    public void Indent(float width)
    {
        var place = ImGui.GetCursorPosX();
        ImGui.Indent(width * Unit);
        // The library goes back to the line's beginning, also from beside a neighbour.
        if (width > 0)
            ImGui.SetCursorPosX(place + width * Unit);
    }

    /// <summary>
    /// Call it between two controls, with the width of the coming one. If that doesn't fit, nothing
    /// happens and the control starts a new line: after an item ending at 200, a distance of 8 and
    /// a width of 100 reach 308, too far for an edge at 300. One pixel is allowed for rounding.
    /// </summary>
    public void Beside(float width, float distance)
    {
        var end = ImGui.GetWindowPos().X + ImGui.GetWindowContentRegionMax().X;
        if (ImGui.GetItemRectMax().X + (distance + width) * Unit <= end + 1)
            ImGui.SameLine(0, distance * Unit);
    }

    /// <summary>
    /// The result depends on the font that is pushed at the moment.
    /// </summary>
    public float WidthOf(string text) =>
        (ForeignLetters.IsNeededFor(text) ? foreign.Measure(text, ImGui.GetFontSize()).X : ImGui.CalcTextSize(text).X)
        / Unit;

    public bool IsHeld => ImGui.IsAnyItemActive();

    /// <summary>
    /// Gives the focus to the control that comes next, and only in the frame in which the window
    /// appears, so the user can move on afterwards.
    /// </summary>
    public void FocusFirst()
    {
        if (ImGui.IsWindowAppearing())
            ImGui.SetKeyboardFocusHere();
    }

    public void Text(string text, Color color, LineLook look)
    {
        // The font is pushed before either path, since both take their size from it. Single keeps
        // one line; the other looks break at the right edge.
        ImGui.PushFont(
            look switch
            {
                LineLook.Heading => letters.Strong,
                LineLook.Small => letters.Small,
                _ => letters.Usual,
            }
        );
        if (ForeignLetters.IsNeededFor(text))
            DrawForeign(text, color, look == LineLook.Single ? 0 : ImGui.GetContentRegionAvail().X);
        else
            DrawKnown(text, color, look != LineLook.Single);
        ImGui.PopFont();
    }

    /// <summary>
    /// A width of 0 fits the button to its text. The three colours pushed here must match the count
    /// that is popped.
    /// </summary>
    public bool Button(string text, Color? color, float width)
    {
        if (color is { } own)
        {
            ImGui.PushStyleColor(ImGuiCol.Button, own.ToRgba32());
            ImGui.PushStyleColor(ImGuiCol.ButtonHovered, Color.Lerp(own, Color.White, .15f).ToRgba32());
            ImGui.PushStyleColor(ImGuiCol.ButtonActive, Color.Lerp(own, Color.Black, .2f).ToRgba32());
        }
        var isPressed = ForeignLetters.IsNeededFor(text)
            ? ForeignButton(text, width)
            : ImGui.Button(text, new Vector2(MathF.Round(width * Unit), 0));
        if (color != null)
            ImGui.PopStyleColor(3);
        return isPressed;
    }

    public bool Toggle(string text, ref bool isOn)
    {
        if (!ForeignLetters.IsNeededFor(text))
            return ImGui.Checkbox(text, ref isOn);

        // The box has no label, so the text serves as its id. The text beside it is an item of its
        // own, and a click on it must switch the value just as a click on a usual label does.
        ImGui.PushID(text);
        var hasChanged = ImGui.Checkbox("", ref isOn);
        ImGui.PopID();
        ImGui.SameLine(0, ImGui.GetStyle().ItemInnerSpacing.X);
        ImGui.AlignTextToFramePadding();
        DrawForeign(text, Color.White, 0);
        if (!ImGui.IsItemClicked())
            return hasChanged;
        isOn = !isOn;
        return true;
    }

    public bool Field(ref string text, string hint, float width, bool isSecret)
    {
        SetWidth(width);
        // Secret text stays with ImGui, which masks it; DrawOver would show it. The choice is made
        // before the input, because typing can change the text while the pushed colour still has
        // to be popped.
        var isForeign = !isSecret && ForeignLetters.IsNeededFor(text);
        if (isForeign)
            ImGui.PushStyleColor(ImGuiCol.Text, 0);
        var hasChanged = ImGui.InputTextWithHint(
            "##field",
            hint,
            ref text,
            LongestText,
            isSecret ? ImGuiInputTextFlags.Password : ImGuiInputTextFlags.None
        );
        if (!isForeign)
            return hasChanged;

        ImGui.PopStyleColor();
        // Keeps long text from running out of the field.
        ImGui.PushClipRect(ImGui.GetItemRectMin(), ImGui.GetItemRectMax(), true);
        DrawOver(text, ImGui.GetStyle().FramePadding);
        ImGui.PopClipRect();
        return hasChanged;
    }

    public bool Slider(ref float value, float low, float high, float width, string format)
    {
        SetWidth(width);
        // AlwaysClamp also holds typed numbers between low and high.
        return ImGui.SliderFloat("##slider", ref value, low, high, format, ImGuiSliderFlags.AlwaysClamp);
    }

    public bool Choice(IReadOnlyList<string> choices, ref int chosen, float width)
    {
        SetWidth(width);
        // An index outside the list, such as -1, shows an empty choice instead of failing.
        var shown = chosen >= 0 && chosen < choices.Count ? choices[chosen] : "";
        var isForeign = ForeignLetters.IsNeededFor(shown);
        // Place and draw list are taken before BeginCombo: once the list is open, the popup is the
        // current window, and the text would land there.
        var place = ImGui.GetCursorScreenPos() + ImGui.GetStyle().FramePadding;
        var list = ImGui.GetWindowDrawList();
        var isOpen = ImGui.BeginCombo("##choice", isForeign ? "" : shown);
        if (isForeign)
            foreign.Draw(list, shown, place, ImGui.GetFontSize(), Color.White);
        if (!isOpen)
            return false;

        var before = chosen;
        for (var i = 0; i < choices.Count; i++)
        {
            // The index serves as id, so equal texts remain separate rows.
            ImGui.PushID(i);
            if (Row(choices[i], Color.White, i == chosen))
                chosen = i;
            ImGui.PopID();
        }
        ImGui.EndCombo();
        // Picking the row that was already chosen counts as no change.
        return chosen != before;
    }

    public bool Heading(string text, bool isOpen, bool isMain)
    {
        // The caller's state is imposed in each frame, so the caller must keep the returned one,
        // or a click has no lasting effect. NoTreePushOnOpen means that no TreePop is due.
        ImGui.SetNextItemOpen(isOpen);
        ImGui.PushFont(isMain ? letters.Strong : letters.Usual);
        var flags = ImGuiTreeNodeFlags.NoTreePushOnOpen | ImGuiTreeNodeFlags.SpanAvailWidth;
        if (isMain)
            flags |= ImGuiTreeNodeFlags.Framed;
        var isForeign = ForeignLetters.IsNeededFor(text);
        if (isForeign)
            ImGui.PushID(text);
        var isOpenNow = ImGui.TreeNodeEx(isForeign ? "##heading" : text, flags);
        if (isForeign)
        {
            ImGui.PopID();
            // The text stands behind the arrow, where the library writes its own.
            var padding = ImGui.GetStyle().FramePadding;
            DrawOver(text, new(ImGui.GetFontSize() + padding.X * (isMain ? 3 : 2), isMain ? padding.Y : 0));
        }
        ImGui.PopFont();
        return isOpenNow;
    }

    public void Fill(Area area, Color color)
    {
        // The area is relative to the cursor, which doesn't move. Shapes in a draw list ignore the
        // style's opacity, so it is multiplied in here.
        var start = ImGui.GetCursorScreenPos();
        ImGui
            .GetWindowDrawList()
            .AddRectFilled(
                start + Whole(new Vector2(area.Left, area.Top)),
                start + Whole(new Vector2(area.Right, area.Bottom)),
                color.WithAlpha(color.A * ImGui.GetStyle().Alpha).ToRgba32()
            );
    }

    public void BeginBox()
    {
        // Even an empty item adds the spacing between items. That makes room for the edge, which
        // EndBox draws outside the group.
        Skip(0);
        Indent(BoxPadding);
        ImGui.BeginGroup();
    }

    public void EndBox(Color edge)
    {
        ImGui.EndGroup();
        var padding = new Vector2(MathF.Round(BoxPadding * Unit));
        // The edge runs to the right end of the content, however narrow the group is.
        var end = ImGui.GetWindowPos().X + ImGui.GetWindowContentRegionMax().X;
        ImGui
            .GetWindowDrawList()
            .AddRect(
                ImGui.GetItemRectMin() - padding,
                new Vector2(end, ImGui.GetItemRectMax().Y + padding.Y),
                edge.ToRgba32(),
                padding.X
            );
        Indent(-BoxPadding);
        Skip(0);
    }

    public void Skip(float height) => ImGui.Dummy(new Vector2(0, height * Unit));

    public void ScrollHere() => ImGui.SetScrollHereY(0);

    /// <summary>
    /// Returns the rows worth drawing, so that long lists stay cheap; the caller draws exactly
    /// these, one line each. With rows 20 high, a scroll of 205 and a window of 100, that is
    /// 10..17: two more than the five that fit, for rows cut at top and bottom.
    /// </summary>
    public Range BeginRows(int count, bool follows)
    {
        // The view follows new rows only if it was at the end, within a pixel. Whoever has
        // scrolled up stays there.
        _follows = follows && ImGui.GetScrollY() >= ImGui.GetScrollMaxY() - 1;
        _rows = count;
        _rowHeight = ImGui.GetTextLineHeight() + MathF.Round(RowGap * Unit);
        _rowsTop = ImGui.GetCursorPosY();
        var first = Math.Clamp((int)((ImGui.GetScrollY() - _rowsTop) / _rowHeight), 0, count);
        var end = Math.Min(count, first + (int)(ImGui.GetWindowHeight() / _rowHeight) + 2);
        // The spacing is part of _rowHeight. If the two differed, rows would drift from their
        // computed places.
        ImGui.PushStyleVar(ImGuiStyleVar.ItemSpacing, new Vector2(0, MathF.Round(RowGap * Unit)));
        ImGui.SetCursorPosY(_rowsTop + first * _rowHeight);
        return first..end;
    }

    public void EndRows()
    {
        // Goes to where the last row would end, as if all had been drawn, and the empty item makes
        // ImGui count that height for the scrollbar.
        ImGui.SetCursorPosY(_rowsTop + _rows * _rowHeight);
        ImGui.Dummy(default);
        ImGui.PopStyleVar();
        if (_follows)
            ImGui.SetScrollHereY(1);
    }

    public bool Row(string text, Color color, bool isChosen)
    {
        // The selectable spans the line but its label takes no width, so the text starts at its
        // left. Its id is the same for all rows, so callers must push one of their own.
        var isClicked = ImGui.Selectable("##row", isChosen);
        ImGui.SameLine(0, 0);
        if (ForeignLetters.IsNeededFor(text))
            DrawForeign(text, color, 0);
        else
            DrawKnown(text, color, isWrapped: false);
        return isClicked;
    }

    private static void DrawKnown(string text, Color color, bool isWrapped)
    {
        ImGui.PushStyleColor(ImGuiCol.Text, color.ToRgba32());
        if (isWrapped)
            ImGui.PushTextWrapPos(0);
        // Unformatted, so a percent sign in the text is no placeholder.
        ImGui.TextUnformatted(text);
        if (isWrapped)
            ImGui.PopTextWrapPos();
        ImGui.PopStyleColor();
    }

    private bool ForeignButton(string text, float width)
    {
        var padding = ImGui.GetStyle().FramePadding;
        var length = WidthOf(text) * Unit;
        ImGui.PushID(text);
        var isPressed = ImGui.Button("", new(MathF.Round(width > 0 ? width * Unit : length + 2 * padding.X), 0));
        ImGui.PopID();
        // Centres the text: 60 pixels in a button of 120 start at 30.
        DrawOver(text, new((ImGui.GetItemRectSize().X - length) / 2, padding.Y));
        return isPressed;
    }

    /// <summary>Writes on the control that was drawn last.</summary>
    private void DrawOver(string text, Vector2 from) =>
        foreign.Draw(ImGui.GetWindowDrawList(), text, ImGui.GetItemRectMin() + from, ImGui.GetFontSize(), Color.White);

    /// <param name="width">Where lines break; 0 keeps one line, as high as all others.</param>
    private void DrawForeign(string text, Color color, float width)
    {
        var size = foreign.Draw(
            ImGui.GetWindowDrawList(),
            text,
            ImGui.GetCursorScreenPos(),
            ImGui.GetFontSize(),
            color,
            width
        );
        // A draw list doesn't move the layout. This reserves the room and makes the text an item,
        // which Toggle asks for clicks.
        ImGui.Dummy(width > 0 ? size : new Vector2(size.X, ImGui.GetTextLineHeight()));
    }

    /// <summary>
    /// Fills an area without the picture that letters come from: on this many pixels it would cost a lot.
    /// </summary>
    private static void FillPlainly(Vector2 start, Vector2 end, Color color)
    {
        var list = ImGui.GetWindowDrawList();
        // The window's own clip leaves out part of its padding, and the fill has to reach the
        // edges. Texture 0 makes ImGuiMesh take its plain shader.
        list.PushClipRectFullScreen();
        list.PushTextureID(0);
        list.AddRectFilled(start, end, color.ToRgba32());
        list.PopTextureID();
        list.PopClipRect();
    }

    /// <summary>
    /// For ImGui, -1 means up to the right edge, less one pixel.
    /// </summary>
    private void SetWidth(float width) => ImGui.SetNextItemWidth(width > 0 ? MathF.Round(width * Unit) : -1);

    private Vector2 Whole(Vector2 units) => Vector2.Round(units * Unit);
}
