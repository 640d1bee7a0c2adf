/*
 * Writes the overlays' colours and measures into ImGui's current style, so a context must exist
 * first. Apply runs when the painter's unit changes. It sets absolute values computed from the
 * unit and not from the style's present ones, so repeated calls don't add up.
 */
using ImGuiNET;

namespace Engine.Desktop;

/// <summary>Dark greys with green for what is on or under the pointer.</summary>
internal static class ImGuiTheme
{
    private static readonly Color Green = new(0, .65f, 0, .65f);

    /// <summary>
    /// Parts that aren't listed keep the colours ImGui gave them. Header also colours chosen rows
    /// and framed headings, not just their hovered states.
    /// </summary>
    private static readonly (ImGuiCol Part, Color Color)[] Colors =
    [
        (ImGuiCol.Text, Color.White),
        (ImGuiCol.TextDisabled, new(.7f, .7f, .7f, .7f)),
        (ImGuiCol.ChildBg, Color.Clear),
        (ImGuiCol.PopupBg, new(0, .15f, .07f)),
        (ImGuiCol.Border, new(.5f, .5f, .5f, .4f)),
        (ImGuiCol.FrameBg, new(0, 0, 0, .45f)),
        (ImGuiCol.FrameBgHovered, new(.1f, .25f, .15f, .8f)),
        (ImGuiCol.FrameBgActive, new(.1f, .3f, .18f, .9f)),
        (ImGuiCol.ScrollbarBg, new(0, 0, 0, .25f)),
        (ImGuiCol.ScrollbarGrab, new(.5f, .5f, .5f, .6f)),
        (ImGuiCol.ScrollbarGrabHovered, new(.6f, .6f, .6f, .8f)),
        (ImGuiCol.ScrollbarGrabActive, new(.7f, .7f, .7f, .9f)),
        (ImGuiCol.CheckMark, new(.3f, .95f, .4f)),
        (ImGuiCol.SliderGrab, new(0, .65f, 0, .65f)),
        (ImGuiCol.SliderGrabActive, new(0, .8f, .1f, .8f)),
        (ImGuiCol.Button, new(.34f, .36f, .38f, .9f)),
        (ImGuiCol.ButtonHovered, new(.2f, .5f, .3f)),
        (ImGuiCol.ButtonActive, new(.1f, .4f, .2f)),
        (ImGuiCol.Header, new(.26f, .28f, .3f, .9f)),
        (ImGuiCol.HeaderHovered, new(.2f, .42f, .28f, .9f)),
        (ImGuiCol.HeaderActive, Green),
        (ImGuiCol.TextSelectedBg, Green),
        (ImGuiCol.NavHighlight, new(.3f, .95f, .4f)),
    ];

    /// <param name="unit">Pixels of one unit.</param>
    public static void Apply(float unit)
    {
        var style = ImGui.GetStyle();
        foreach (var (part, color) in Colors)
            style.Colors[(int)part] = new Vector4(color.Rgb, color.A);

        // Measures are rounded to whole pixels so that edges stay sharp. At a unit of 1.25, the
        // frame padding of 8 by 4 becomes 10 by 5, and the scrollbar's 13 becomes 16.25, thus 16.
        style.WindowPadding = Whole(10, 8);
        style.FramePadding = Whole(8, 4);
        style.ItemSpacing = Whole(8, 6);
        style.ItemInnerSpacing = Whole(6, 4);
        style.WindowBorderSize = 0;
        // Not scaled: the line is one pixel wide at whatever unit.
        style.FrameBorderSize = 1;
        style.WindowRounding = 0;
        style.FrameRounding = MathF.Round(4 * unit);
        style.ChildRounding = MathF.Round(4 * unit);
        style.PopupRounding = MathF.Round(4 * unit);
        style.ScrollbarRounding = MathF.Round(6 * unit);
        style.GrabRounding = MathF.Round(4 * unit);
        style.ScrollbarSize = MathF.Round(13 * unit);
        style.GrabMinSize = MathF.Round(12 * unit);
        style.IndentSpacing = MathF.Round(18 * unit);

        // Rounds x and y separately, after scaling.
        Vector2 Whole(float x, float y) => Vector2.Round(new Vector2(x, y) * unit);
    }
}
