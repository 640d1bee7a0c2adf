namespace Torvik.Cameras;

/// <summary>
/// A dark picture in front of the camera, so that nearer things are seen better. It belongs beside its
/// <see cref="SpriteRenderer"/>.
/// </summary>
public sealed class CameraFadeSprite : MonoSingleton<CameraFadeSprite>
{
    private const float SecondsToFadeOut = 0.5f;

    private SpriteRenderer _sprite = null!;
    private Tween _tween;

    /// <param name="value">How dark it gets, from 0 to 1. It is also the number of seconds that this takes.</param>
    public void FadeIn(float value)
    {
        _tween.Kill();
        _sprite.Enabled = true;
        _tween = _sprite.FadeTo(value, value);
    }

    public void FadeOut()
    {
        _tween.Kill();
        _tween = _sprite.FadeTo(0, SecondsToFadeOut).OnComplete(() => _sprite.Enabled = false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _sprite = Need<SpriteRenderer>();
        _sprite.Color = _sprite.Color.WithAlpha(0);
        _sprite.Enabled = false;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _tween.Kill();
    }
}
