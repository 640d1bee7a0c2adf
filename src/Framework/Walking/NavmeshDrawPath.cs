namespace Velmora;

/// <summary>Draws the way that the agent beside it is going to walk, with the line beside it.</summary>
public sealed class NavmeshDrawPath : Component
{
    private Line _line = null!;
    private NavAgent _agent = null!;

    /// <summary>
    /// Draws the path from where the object stands, because its beginning lies behind the object. An empty path changes
    /// nothing.
    /// </summary>
    public void DrawPath(IReadOnlyList<Vector3> corners)
    {
        if (corners.Count < 2)
            return;

        _line.Points.Clear();
        _line.Points.Add(Transform.Position);
        for (var i = 1; i < corners.Count; i++)
            _line.Points.Add(corners[i]);
    }

    protected override void OnCreate()
    {
        _line = Need<Line>();
        _agent = Need<NavAgent>();
    }

    protected override void OnFrame() => DrawPath(_agent.Corners);
}
