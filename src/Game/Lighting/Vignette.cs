namespace Torvik.Lighting;

/// <summary>Darkens the edges of the world's picture in some places.</summary>
public sealed class Vignette : MonoSingleton<Vignette>
{
    private const float Duration = 0.5f;
    private const float Strength = 0.75f;

    private LookChange? _shade;

    public void Show() => Toggle(true);

    public void Hide() => Toggle(false);

    // It is part of the look, and no image of the HUD: an image that covers the screen costs a quarter of a frame when
    // the processor draws.
    public void Toggle(bool isShown)
    {
        if (isShown)
        {
            _shade ??= Looks.Change(static look => look with { EdgeShade = Strength }, Duration);
            return;
        }

        _shade?.Undo(Duration);
        _shade = null;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Hide();
    }
}
