namespace Orlith.WebConfigurator;

/// <summary>
/// A menu for testers who have only a released game. A stroke through the corners of the screen opens two buttons. They
/// send the last change of the configuration back to the service.
/// </summary>
internal sealed class SecretTestMenu : IOverlay
{
    private readonly UploadConfigDiffService _service;
    private readonly CornerCode? _code;
    private string _news = "";

    public SecretTestMenu(UploadConfigDiffService service, string sequence)
    {
        _service = service;
        _code = CornerCode.Parse(sequence);
        if (_code != null)
            Core.MonoBehaviourHost!.Update += Listen;
    }

    /// <summary>False, so that the game goes on below the menu.</summary>
    public bool TakesInput => false;

    private bool IsOpen => Overlays.Current.Open.Contains(this);

    public void Draw(IOverlayPainter painter)
    {
        var (width, height) = (painter.Screen.X, painter.Screen.Y);
        painter.BeginWindow(
            nameof(SecretTestMenu),
            new Area(0.3f * width, 0.88f * height, 0.7f * width, 0.98f * height),
            TesterGUI.UIStyles.Backdrop
        );
        if (painter.Button("Upload Config Diff File"))
            Game.Current.Post(() => UploadAsync().Forget());
        painter.Beside(painter.WidthOf("Exit Secret Menu") + 20);
        if (painter.Button("Exit Secret Menu"))
            Game.Current.Post(Toggle);
        if (_news.Length > 0)
            painter.Text(_news, TesterGUI.UIStyles.NormalColor, LineLook.Single);
        painter.EndWindow();
    }

    public void Stop()
    {
        Core.MonoBehaviourHost!.Update -= Listen;
        Overlays.Current.Hide(this);
    }

    private async Task UploadAsync()
    {
        _news = "On its way...";
        _news = await _service.SendRequestUploadConfigDiffAsync()
            ? "It has arrived."
            : "It was not sent; the log says why.";
    }

    private void Listen()
    {
        var pointer = InputState.Current.Pointer;
        if (!pointer.IsDown)
            return;
        if (pointer.WasPressed)
            _code!.Reset();
        if (_code!.Follow(pointer.Position, Display.Current.Pixels))
            Toggle();
    }

    private void Toggle()
    {
        _news = "";
        if (IsOpen)
            Overlays.Current.Hide(this);
        else
            Overlays.Current.Show(this);
    }
}
