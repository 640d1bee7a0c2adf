/*
 * Eases a blend towards 1 while the scroll's current page is this one and towards 0 otherwise; a
 * click only asks for the page, and the look follows from CurrentPage.
 */
namespace Torvik.Ui;

/// <summary>A dot that stands for a page and leads there. It is larger while its page is open.</summary>
public sealed class ScrollSnapButton : UIButton
{
    /// <summary>
    /// Blend per second of real time, so a full change takes 1/7 s, about 0.14 s.
    /// </summary>
    private const float BlendSpeed = 7;
    private const float RestingSize = 0.62f;

    private float _blend;

    public required ScrollRectHelper ScrollSnapRect { get; init; }
    public required int Page { get; init; }
    public required Image Dot { get; init; }
    public required Color Focused { get; init; }
    public required Color Resting { get; init; }

    protected override void OnClicked() => ScrollSnapRect.LerpToPage(Page);

    protected override void OnEnable() => Draw(ScrollSnapRect.CurrentPage == Page ? 1 : 0);

    protected override void OnFrame()
    {
        var goal = ScrollSnapRect.CurrentPage == Page ? 1 : 0;
        // The clamp ends exactly on 0 or 1, so this comparison turns false and drawing stops.
        if (_blend != goal)
            Draw(Math.Clamp(_blend + MathF.Sign(goal - _blend) * BlendSpeed * Time.RealDelta, 0, 1));
    }

    private void Draw(float blend)
    {
        _blend = blend;
        Dot.Color = Color.Lerp(Resting, Focused, blend);
        Dot.Transform.LocalScale = new Vector3(float.Lerp(RestingSize, 1, blend));
    }
}
