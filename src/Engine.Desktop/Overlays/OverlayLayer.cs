using ImGuiNET;

namespace Engine.Desktop;

/// <summary>Shows the open overlays over everything. Nothing of this exists until the first one opens.</summary>
public sealed class OverlayLayer : IDrawLayer, IDisposable
{
    private static readonly Vector2 UsualScreen = new(1280, 720);

    private ImGuiScreen? _screen;

    public int Order => 100;

    public void Draw(Vector2 pixels)
    {
        var overlays = Overlays.Current;
        if (overlays.Open.Count == 0)
            return;

        try
        {
            _screen ??= new ImGuiScreen();
            _screen.Begin(pixels, UnitOf(pixels) * overlays.Scale);
            foreach (var overlay in overlays.Open)
                overlay.Draw(_screen.Painter);
            _screen.End();
        }
        catch
        {
            // Half-drawn windows can't be ended any more, and what can't be seen must not keep the input.
            Forget();
            overlays.HideAll();
            throw;
        }
        var state = ImGui.GetIO();
        overlays.HasPointer = state.WantCaptureMouse;
        overlays.HasKeys = state.WantTextInput || ImGui.IsPopupOpen("", ImGuiPopupFlags.AnyPopup);
    }

    public void Forget() => Dispose();

    public void Dispose()
    {
        _screen?.Dispose();
        _screen = null;
    }

    /// <summary>Larger windows get somewhat larger letters and more room; small ones must stay readable.</summary>
    private static float UnitOf(Vector2 pixels)
    {
        var density = Display.Current.Density;
        var growth = pixels / (UsualScreen * density);
        return density * MathF.Sqrt(MathF.Max(1, MathF.Min(growth.X, growth.Y)));
    }
}
