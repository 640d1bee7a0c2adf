namespace Engine;

/// <summary>The band of light or dust that a moving object draws behind it.</summary>
[Order(100)]
public sealed class Trail : Effect
{
    /// <summary>A swung weapon turns far in one frame; points between follow the arc instead of its chord.</summary>
    private const int StepsPerFrame = 5;

    /// <summary>Seconds without drawing after which the band has a gap.</summary>
    private const float Gap = .1f;

    /// <summary>
    /// World units of its point's way over which a blade's band fades in. Otherwise its beginning would look cut off.
    /// </summary>
    private const float Dawn = 1.6f;

    private readonly record struct Mark(Vector3 At, Vector3 Edge, double Time, float Strength);

    private Mark[] _marks = new Mark[64];
    private int _count;
    private Vector3 _lastPlace;
    private Quaternion _lastTurn;
    private float _way;

    /// <summary>How long a point of the band is seen.</summary>
    public float Lifetime { get; set; } = .25f;

    /// <summary>Half the width at the object and at the end.</summary>
    public float Width { get; set; } = .15f;
    public float EndWidth { get; set; }

    /// <summary>
    /// The far edge on the object, such as a blade's point. If it is set, the band is as wide as the blade instead.
    /// </summary>
    public Vector3? Blade { get; set; }
    public Color Color { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.Clear;

    /// <summary>How it is drawn: 1 adds light, 0 covers like paint.</summary>
    public float Added { get; set; } = 1;
    public bool IsDrawing { get; set; } = true;

    public void Clear() => _count = 0;

    protected override void OnEnable()
    {
        base.OnEnable();
        Clear();
        Remember();
    }

    protected override void OnLateFrame()
    {
        Forget();
        if (IsDrawing && Transform.Position != _lastPlace | Blade is not null)
            AddMarks();
        Remember();
    }

    protected internal override void Draw(EffectBatch batch)
    {
        for (var i = 1; i < _count; i++)
        {
            if (_marks[i].Time - _marks[i - 1].Time > Gap)
                continue;

            var from = Edges(batch, i - 1, i);
            var to = Edges(batch, i, i + 1 < _count ? i + 1 : i);
            batch.Band(from.Left, from.Right, to.Right, to.Left, ColorOf(_marks[i - 1]), ColorOf(_marks[i]), Added);
        }
    }

    private void Remember()
    {
        _lastPlace = Transform.Position;
        _lastTurn = Transform.Rotation;
    }

    private void AddMarks()
    {
        var place = Transform.Position;
        var turn = Transform.Rotation;
        var steps = Blade is null ? 1 : StepsPerFrame;
        var begins = _count == 0 || Time.Now - _marks[_count - 1].Time > Gap;
        for (var i = 1; i <= steps; i++)
        {
            var part = i / (float)steps;
            var at = Vector3.Lerp(_lastPlace, place, part);
            var edge =
                at + Vector3.Transform((Blade ?? default) * Transform.Scale, Quaternion.Slerp(_lastTurn, turn, part));
            var time = Time.Now - Time.Delta * (1 - part);
            _way = begins ? 0 : _way + Vector3.Distance(edge, _marks[_count - 1].Edge);
            begins = false;
            var strength = Blade is null ? 1 : MathF.Min(1, _way / Dawn);
            Add(new(at, edge, time, strength));
        }
    }

    private void Add(Mark mark)
    {
        if (_count == _marks.Length)
            Array.Resize(ref _marks, _count * 2);
        _marks[_count++] = mark;
    }

    private void Forget()
    {
        var old = 0;
        while (old < _count && Time.Now - _marks[old].Time > Lifetime)
            old++;
        if (old == 0)
            return;

        _count -= old;
        Array.Copy(_marks, old, _marks, 0, _count);
    }

    private float AgeOf(in Mark mark) => Math.Clamp((float)(Time.Now - mark.Time) / Lifetime, 0, 1);

    private Color ColorOf(in Mark mark)
    {
        var color = Color.Lerp(Color, EndColor, AgeOf(mark));
        return color with { A = color.A * mark.Strength };
    }

    private (Vector3 Left, Vector3 Right) Edges(EffectBatch batch, int index, int next)
    {
        ref readonly var mark = ref _marks[index];
        if (Blade is not null)
            return (mark.At, mark.Edge);

        var (from, to) = next == index ? (_marks[index - 1].At, mark.At) : (mark.At, _marks[next].At);
        var side = batch.SideOf(from, to) * float.Lerp(Width, EndWidth, AgeOf(mark));
        return (mark.At - side, mark.At + side);
    }
}
