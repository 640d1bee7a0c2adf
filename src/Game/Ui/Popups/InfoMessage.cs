using Torvik.Localization;

namespace Torvik.Ui;

/// <summary>
/// A short message in one line: <c>InfoMessage.Show("purchase_failed")</c>. A new one replaces the last.
/// </summary>
public sealed class InfoMessage : WindowSingleton<InfoMessage>
{
    private const float FadeSeconds = 0.2f;

    private static readonly PerGame<(string Message, float Seconds)> Next = new(static () => ("", 3));

    private Vector2? _place;
    private float _left;
    private Tween _slide;

    public required Label Text { get; init; }

    /// <summary>The content, which slides away at the end.</summary>
    public required GameObject Content { get; init; }

    /// <summary>How far it slides away, in canvas units.</summary>
    public Vector2 FadeOutPosOffset { get; set; } = new(0, 70);
    public float HideDuration { get; set; } = 0.35f;

    /// <summary>The widest line in canvas units; a longer text is broken into lines.</summary>
    public float WidestLine { get; set; } = 600;

    /// <param name="message">A text key, or the text itself.</param>
    /// <param name="duration">Seconds of real time for which it stays.</param>
    public static void Show(string message, float duration = 3)
    {
        Next.Value = (message, duration);
        var config = WindowsManager.Generic.InfoMessage;
        if (config.IsShown)
            Instance!.Begin();
        else
            config.Show(new WindowConfig.Options(0, 0, FadeSeconds));
    }

    protected override void OnShow()
    {
        base.OnShow();
        Begin();
    }

    protected override void OnFrame()
    {
        if (_left <= 0)
            return;
        _left -= Time.RealDelta;
        if (_left > 0)
            return;

        _slide = Content
            .Rect.MoveTo(_place!.Value + FadeOutPosOffset, HideDuration)
            .SetUpdate(isIndependentUpdate: true);
        Hide(new WindowConfig.Options(0, 0, HideDuration));
    }

    private void Begin()
    {
        _slide.Kill();
        _place ??= Content.Rect.Position;
        Content.Rect.Position = _place.Value;
        (var message, _left) = Next.Value;
        Text.Write(LocalizationController.GetString(message), WidestLine);
    }
}
