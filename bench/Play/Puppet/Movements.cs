namespace Bench.Play;

/// <summary>
/// Finds things in a game's world that suddenly move in another way than in the frame before: one jumps, a limb snaps,
/// or something is gone for a moment.
/// </summary>
/// <param name="tell">Called with what happened, to which kind of thing, and how.</param>
internal sealed class Movements(Game game, Action<string, string, string> tell)
{
    /// <summary>Frames. A thing that comes back sooner was gone by mistake.</summary>
    private const int Blink = 4;

    /// <summary>Frames after the camera has changed its place. In these everything is new.</summary>
    private const int FramesAfterCut = 6;

    private readonly Dictionary<MeshRenderer, Track> _tracks = [];
    private readonly Dictionary<Animator, Track> _figures = [];
    private int _frames;
    private int _lastCut;
    private Vector3 _eye;
    private Vector3 _view;
    private float _glide;
    private float _turn;

    private sealed class Track
    {
        public int LastFrame;
        public bool IsInView;
        public Vector3[] Places = [];
        public float Step;
    }

    /// <summary>
    /// Not all frames of a game are equally long, so distances are given for a frame of the usual length.
    /// </summary>
    private static float Pace => PuppetStrings.Frame / MathF.Max(Time.RealDelta, 1e-3f);

    private bool IsAfterCut => _frames - _lastCut <= FramesAfterCut;

    /// <summary>Call this once for each frame.</summary>
    public void Compare()
    {
        _frames++;
        if (Camera.Main is not { } camera)
        {
            tell("no camera", "", "");
            return;
        }
        Compare(camera);
        foreach (var renderer in game.Scenes.FindAll<MeshRenderer>())
            if (renderer.IsSeen)
                Compare(renderer, camera);
        Forget(_tracks);
        Forget(_figures);
    }

    private void Compare(Camera camera)
    {
        var (eye, view) = (camera.Transform.Position, camera.Transform.Forward);
        var glide = Vector3.Distance(eye, _eye) * Pace;
        var turn = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(view, _view), -1, 1))) * Pace;
        if (!float.IsFinite(glide + turn))
            tell("nowhere", "Camera", "");
        if (glide > 2 || turn > 10)
        {
            _lastCut = _frames;
            (glide, turn) = (0, 0);
        }
        else if (!IsAfterCut && (MathF.Abs(glide - _glide) > .15f || MathF.Abs(turn - _turn) > 1))
        {
            tell("jolt", "Camera", $"{_glide:0.00} m and {_turn:0.0}° a frame became {glide:0.00} m and {turn:0.0}°");
        }
        (_eye, _view, _glide, _turn) = (eye, view, glide, turn);
    }

    private void Compare(MeshRenderer renderer, Camera camera)
    {
        var (name, place) = (renderer.GameObject.Name, renderer.Transform.Position);
        var isInView = camera.Shows(place);
        if (!float.IsFinite(place.X + place.Y + place.Z))
            tell("nowhere", name, renderer.GameObject.Path);
        var gone = _tracks.TryGetValue(renderer, out var track) && track.IsInView ? _frames - 1 - track.LastFrame : 0;
        if (gone > 0 && isInView && !IsAfterCut)
            tell("gone", name, $"for {gone} frames: {renderer.GameObject.Path}");
        if (Follow(_tracks, renderer, [place], isInView) is var (step, before, _) && step > .4f)
            tell("jump", name, $"{step:0.00} m after {before:0.00} m: {renderer.GameObject.Path}");

        if (renderer is not SkinnedRenderer { Animator: { IsActive: true, Rig: { } rig } animator })
            return;
        var joints = animator.Joints;
        var places = new Vector3[joints.Length];
        for (var i = 0; i < places.Length; i++)
            places[i] = Vector3.Transform(rig.Pivots[i], joints[i]);
        if (Follow(_figures, animator, places, isInView) is var (reach, reachBefore, joint) && reach > .25f)
            tell(
                "snap",
                name,
                $"{(J)joint} {reach:0.00} m after {reachBefore:0.00} m in {animator.State}: {animator.GameObject.Path}"
            );
    }

    /// <returns>
    /// The longest step of a place since the last frame if it came suddenly, the longest step before it, and the number
    /// of the place.
    /// </returns>
    private (float Step, float Before, int Which)? Follow<T>(
        Dictionary<T, Track> tracks,
        T one,
        Vector3[] places,
        bool isInView
    )
        where T : notnull
    {
        if (!tracks.TryGetValue(one, out var track))
            tracks[one] = track = new();
        // Several parts of a figure have the same joints.
        if (track.LastFrame == _frames)
            return null;
        var (isKnown, before) = (track.LastFrame == _frames - 1 && track.Places.Length == places.Length, track.Step);
        var (step, which) = (0f, 0);
        for (var i = 0; isKnown && i < places.Length; i++)
            if (Vector3.Distance(places[i], track.Places[i]) * Pace is var way && way > step)
                (step, which) = (way, i);
        var isSudden = isKnown && isInView && track.IsInView && !IsAfterCut && step > (3 * before) + .1f;
        (track.LastFrame, track.IsInView, track.Places, track.Step) = (_frames, isInView, places, step);
        return isSudden ? (step, before, which) : null;
    }

    private void Forget<T>(Dictionary<T, Track> tracks)
        where T : notnull
    {
        foreach (var (gone, _) in tracks.Where(one => one.Value.LastFrame < _frames - Blink).ToList())
            tracks.Remove(gone);
    }
}
