/*
 * Show stores the text and its time, and Draw works out the colour from the time passed, so no
 * update between frames is needed.
 */
namespace Orlith.TesterGUI;

/// <summary>One line that lights up green and fades to rest.</summary>
internal sealed class StatusDisplayer
{
    private const float FadeSpeed = 2;
    private static readonly Color Resting = Color.White.WithAlpha(.5f);
    private static readonly Color Fresh = new(.2f, 1, .4f);

    private string _text = "";
    private double _since;

    public void Show(string text) => (_text, _since) = (text, Time.RealNow);

    public void Draw(IOverlayPainter painter)
    {
        // With a speed of 2 the fade takes half a second: after 0.25 s the share is 0.5, and it
        // stays at 1 from 0.5 s on.
        var share = MathF.Min(1, (float)(Time.RealNow - _since) * FadeSpeed);
        painter.Text(_text, Color.Lerp(Fresh, Resting, share), LineLook.Single);
    }
}
