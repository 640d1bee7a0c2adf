namespace Velmora;

/// <summary>
/// Finds the targets that are in the view of the <see cref="FieldOfViewMeshGenerator"/> on its object and behind no
/// obstacle.
/// </summary>
public sealed class FieldOfViewDetector : Component
{
    private readonly List<Collider> _near = [];
    private readonly List<GameObject> _visible = [];
    private FieldOfViewMeshGenerator _generator = null!;

    /// <summary>The targets that were found last.</summary>
    public IReadOnlyList<GameObject> VisibleTargets => _visible;

    /// <param name="point">
    /// The place from which distances are measured; null for the object itself. The object still does the looking.
    /// </param>
    /// <returns>The targets. The next search fills the same list anew.</returns>
    public IReadOnlyList<GameObject> FindVisibleTargets(Transform? point = null) =>
        FindVisibleTargets(_generator.ViewRadius, _generator.ViewAngle, point);

    /// <inheritdoc cref="FindVisibleTargets(Transform?)"/>
    public IReadOnlyList<GameObject> FindVisibleTargets(float viewRadius, float viewAngle, Transform? point = null)
    {
        _visible.Clear();
        var middle = (point.OrNull() ?? Transform).Position;
        Game.Current.Physics.Overlap(middle, viewRadius, _near, _generator.TargetMask);
        foreach (var collider in _near)
        {
            var target = collider.GameObject;
            if (target != GameObject && !_visible.Contains(target) && Sees(target.Transform.Position, viewAngle))
                _visible.Add(target);
        }
        return _visible;
    }

    protected override void OnCreate() => _generator = Need<FieldOfViewMeshGenerator>();

    private bool Sees(Vector3 place, float viewAngle) =>
        (viewAngle >= 360 || Vectors.Angle(Transform.Forward, place - Transform.Position) < viewAngle / 2)
        && Game.Current.Physics.Line(Transform.Position, place, _generator.ObstacleMask) is null;
}
