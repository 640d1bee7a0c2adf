/*
 * Fades a canvas group in or out over half a second, with Toggle doing the work for Show and Hide.
 */
namespace Torvik.Hud;

/// <summary>Darkens the edges of the screen in some places.</summary>
public sealed class Vignette : MonoSingleton<Vignette>
{
    private const float Duration = 0.5f;

    private CanvasGroup _group = null!;
    private Tween _tween;

    public void Show() => Toggle(true);

    public void Hide() => Toggle(false);

    public void Toggle(bool isShown)
    {
        // Without this, a fade still running would pull the same alpha the other way.
        _tween.Kill();
        _tween = _group.FadeTo(isShown ? 1 : 0, Duration);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _group = Need<CanvasGroup>();
    }
}
