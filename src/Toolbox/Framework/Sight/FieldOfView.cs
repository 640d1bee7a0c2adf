/*
 * Draws the visible area from an outline that is refilled in each late frame, while a slower timer
 * runs the target search, so picture and found targets can differ briefly.
 */
namespace Velmora;

/// <summary>
/// Shows the area that its object can see, and makes the <see cref="FieldOfViewDetector"/> on it look for targets again
/// and again.
/// </summary>
public sealed class FieldOfView : Effect
{
    private const float SecondsBetweenLooks = .2f;

    private readonly List<ViewCastInfo> _outline = [];
    private FieldOfViewMeshGenerator _meshGenerator = null!;
    private FieldOfViewDetector _detector = null!;

    public Color Color { get; set; } = Color.White.WithAlpha(.3f);

    protected override void OnCreate()
    {
        base.OnCreate();
        (_meshGenerator, _detector) = (Need<FieldOfViewMeshGenerator>(), Need<FieldOfViewDetector>());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Every(SecondsBetweenLooks, () => _detector.FindVisibleTargets());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Ends the repeating search, which the next OnEnable starts anew; otherwise two would run
        // side by side.
        CancelCalls();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        _meshGenerator.FindOutline(_outline);
    }

    protected override void Draw(EffectBatch batch)
    {
        var eye = Transform.Position;
        // Two neighbouring points and the eye, passed twice, span a triangle: 5 points give 4
        // triangles, fewer than 2 draw nothing.
        for (var i = 1; i < _outline.Count; i++)
            batch.Area(eye, _outline[i - 1].Point, _outline[i].Point, eye, Color, added: 0);
    }
}
