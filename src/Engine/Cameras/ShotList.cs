namespace Engine;

/// <summary>
/// Cameras in the order they came in, each fading over those before it; a change of mind on the way stays smooth.
/// </summary>
internal sealed class ShotList
{
    private readonly List<Shot> _shots = [];

    public VirtualCamera? Live => _shots.Count > 0 ? _shots[^1].Camera : null;
    public bool IsBlending => _shots.Count > 1;

    /// <param name="blend">Seconds; 0 is a cut.</param>
    public void Go(VirtualCamera camera, float blend)
    {
        if (blend <= 0)
            _shots.Clear();
        _shots.Add(new(camera, blend, null));
    }

    public View See(float seconds, float aspect)
    {
        Advance(seconds);
        var view = _shots[0].Camera.See(seconds, aspect);
        for (var i = 1; i < _shots.Count; i++)
            view = View.Mix(view, _shots[i].Camera.See(seconds, aspect), _shots[i].Share);
        return view;
    }

    private void Advance(float seconds)
    {
        var done = 0;
        for (var i = 1; i < _shots.Count; i++)
        {
            // A blend stands at its beginning in the frame in which it begins.
            var shot = _shots[i] with
            {
                Time = _shots[i].Time + seconds ?? 0,
            };
            _shots[i] = shot;
            if (shot.Time >= shot.Length)
                done = i;
        }
        _shots.RemoveRange(0, done);
    }

    private readonly record struct Shot(VirtualCamera Camera, float Length, float? Time)
    {
        public float Share => E.IO((Time ?? 0) / Length);
    }
}
