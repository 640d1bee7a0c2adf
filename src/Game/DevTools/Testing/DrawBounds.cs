namespace Torvik.DevTools.Testing;

/// <summary>
/// Draws the edges of the collider beside it. If that is neither box nor ball, it draws the upright box round it.
/// </summary>
public sealed class DrawBounds : Component
{
    private const int Segments = 20;
    private const float Width = .03f;

    /// <summary>The edges of a box in one stroke, some of them twice.</summary>
    private static readonly int[] EdgesOfBox = [0, 1, 3, 2, 0, 4, 5, 1, 5, 7, 3, 7, 6, 2, 6, 4];

    private Collider _collider = null!;
    private Line _line = null!;

    public bool Show { get; set; } = true;

    public Color Color { get; set; } = new(.5f, .5f, .5f);

    protected override void OnCreate()
    {
        _collider = Need<Collider>();
        GameObject.Add(_line = new Line { InWorld = true, Width = Width });
    }

    protected override void OnDestroy() => _line.Destroy();

    protected override void OnLateFrame()
    {
        _line.Enabled = Show;
        _line.Color = Color;
        _line.Points.Clear();
        if (!Show)
            return;
        if (_collider is SphereCollider ball)
            AddBall(ball);
        else if (_collider is BoxCollider box)
            AddBox(box.Centre, box.Size / 2, Transform.ToWorldPoint);
        else
            AddBox(_collider.Bounds.Centre, _collider.Bounds.Size / 2, static corner => corner);
    }

    private void AddBox(Vector3 centre, Vector3 half, Func<Vector3, Vector3> place)
    {
        foreach (var corner in EdgesOfBox)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2) * 2 - 1);
            _line.Points.Add(place(centre + half * side));
        }
    }

    /// <summary>Adds the equator of a ball and a meridian.</summary>
    private void AddBall(SphereCollider ball)
    {
        for (var i = 0; i <= Segments * 2; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Segments);
            var way = i < Segments ? new Vector3(cosine, 0, sine) : new(cosine, sine, 0);
            _line.Points.Add(Transform.ToWorldPoint(ball.Centre + way * ball.Radius));
        }
    }
}
