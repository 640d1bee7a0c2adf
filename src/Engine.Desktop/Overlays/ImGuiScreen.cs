using ImGuiNET;

namespace Engine.Desktop;

/// <summary>
/// The library that knows what windows, fields and sliders are, with its letters, its input and its drawing.
/// </summary>
internal sealed unsafe class ImGuiScreen : IDisposable
{
    private readonly nint _context = ImGui.CreateContext();
    private readonly ImGuiClipboard _clipboard;
    private readonly ImGuiInput _input = new();
    private readonly ImGuiLetters _letters = new();
    private readonly ForeignLetters _foreign = new();
    private readonly ImGuiMesh _mesh = new();

    public ImGuiScreen()
    {
        var state = ImGui.GetIO();
        // The library writes no file for the places of windows: they are not remembered.
        state.NativePtr->IniFilename = null;
        state.ConfigFlags |= ImGuiConfigFlags.NavEnableKeyboard;
        state.BackendFlags |= ImGuiBackendFlags.RendererHasVtxOffset;
        _clipboard = new ImGuiClipboard(state);
        Painter = new ImGuiPainter(_letters, _foreign);
    }

    public ImGuiPainter Painter { get; }

    /// <param name="unit">Pixels of one unit.</param>
    public void Begin(Vector2 pixels, float unit)
    {
        var state = ImGui.GetIO();
        Painter.Unit = _letters.Fit(state.Fonts, unit);
        state.DisplaySize = pixels;
        state.DeltaTime = MathF.Max(Time.RealDelta, .0001f);
        _foreign.Tidy();
        _input.Tell(state, Overlays.Current.Input);
        ImGui.NewFrame();
    }

    public void End()
    {
        ImGui.Render();
        _foreign.Send();
        _mesh.Draw(ImGui.GetDrawData(), _foreign.Texture);
    }

    public void Dispose()
    {
        ImGui.DestroyContext(_context);
        _clipboard.Dispose();
        _letters.Dispose();
        _foreign.Dispose();
        _mesh.Dispose();
    }
}
