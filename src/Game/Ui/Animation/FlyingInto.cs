namespace Torvik.Ui;

/// <summary>Lets its object fly to another place of the screen and vanish.</summary>
public sealed class FlyingInto : Component
{
    private const float Arc = 46;
    private const float LeastSize = 0.15f;

    private Vector2 _home;
    private float _time;

    public required Rect Goal { get; init; }

    /// <summary>Seconds until it sets off.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds of the flight.</summary>
    public float Duration { get; init; } = 0.45f;

    /// <summary>True if the object is seen only during the flight.</summary>
    public bool ComesFromNowhere { get; init; }

    protected override void OnEnable()
    {
        _home = Rect.Position;
        Move();
    }

    protected override void OnFrame()
    {
        _time += Time.RealDelta;
        Move();
    }

    private void Move()
    {
        var share = Math.Clamp((_time - Delay) / Duration, 0, 1);
        var way = Easing.Apply(share, Ease.InCubic);
        var isSeen = share < 1 && (share > 0 || !ComesFromNowhere);
        Transform.LocalScale = new Vector3(isSeen ? float.Lerp(1, LeastSize, way) : 0);
        if (share is <= 0 or >= 1)
            return;
        var parent = GameObject.Parent!.Rect;
        var goal = _home + parent.FromScreen(Goal.Middle) - (new Vector2(0.5f) - parent.Pivot) * parent.Size;
        Rect.Position = Vector2.Lerp(_home, goal, way) + new Vector2(0, MathF.Sin(way * MathF.PI) * Arc);
    }
}
