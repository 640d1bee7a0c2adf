namespace Device;

/// <summary>
/// A network's own page over the game. It shows the places that the program asks for, and the last answer for each.
/// </summary>
public sealed class AdInspector(AdNetwork network) : IOverlay
{
    private static readonly Color Backdrop = new(.07f, .1f, .16f);
    private static readonly Color Dim = new(.7f, .74f, .8f);

    /// <summary>
    /// False while an advertisement that was opened from here covers this page. That one has to be closed first.
    /// </summary>
    public bool TakesInput => !network.Display.IsCovered;

    public bool IsOpen => Overlays.Current.Open.Contains(this);

    public void Open() => Overlays.Current.Show(this);

    public void Draw(IOverlayPainter painter)
    {
        if (!TakesInput)
            return;

        painter.BeginWindow($"{network.Name} inspector", new Area(0, 0, painter.Screen.X, painter.Screen.Y), Backdrop);
        painter.Text($"Ad Inspector: {network.Name}", Color.White, LineLook.Heading);
        painter.Text(network.HasStarted ? "The network has started." : "The network has not started.", Dim);
        if (painter.Button("Close") || Overlays.Current.Input.Keys.WasPressed(Key.Escape))
            Game.Current.Post(() => Overlays.Current.Hide(this));
        painter.BeginPart("places", default, Dim);
        if (network.Ads.Count == 0)
            painter.Text("The program has asked for nothing.", Dim);
        for (var i = 0; i < network.Ads.Count; i++)
        {
            painter.Begin(i);
            DrawAd(painter, network.Ads[i]);
            painter.End();
        }
        painter.EndPart();
        painter.EndWindow();
    }

    private static void DrawAd(IOverlayPainter painter, NetworkAd ad)
    {
        painter.Text($"{ad.Format}  {ad.UnitId}", Color.White);
        painter.Text(ad.LastAnswer, Dim);
        if (painter.Button("Load"))
            Game.Current.Post(ad.Load);
        painter.Beside(80);
        painter.Begin(0, isEnabled: ad.IsReady);
        if (painter.Button("Show"))
            Game.Current.Post(() => ad.Show("inspector"));
        painter.End();
        painter.Skip(6);
    }
}
