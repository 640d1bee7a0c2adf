using System.Collections;

namespace Engine;

/// <summary>
/// Cuts between cameras and blends them. It is bound to a camera rig, or by itself to the scene's. When no shot runs,
/// the rig's own choice comes back.
/// </summary>
public sealed class CameraTrack(string name = "Cam", object? target = null) : Track(name, target), IEnumerable
{
    private readonly List<Shot> _shots = [];

    public override double End => _shots.Count == 0 ? 0 : _shots.Max(shot => shot.End);

    private CameraRig? Rig => Find<CameraRig>() ?? CameraRig.Main;

    /// <param name="blend">Seconds of movement from the shot before; 0 is a cut.</param>
    public void Add(double start, double end, VirtualCamera camera, float blend = 0) =>
        _shots.Add(new(start, end, camera, blend));

    protected internal override void Show(double time, TimelinePlayer player)
    {
        foreach (var shot in _shots)
            if (player.Runs(shot.Start, shot.End))
            {
                Rig?.Take(this, shot.Camera, shot.Blend, player);
                return;
            }
        Rig?.Release(this);
    }

    protected internal override void Release(TimelinePlayer player) => Rig?.Release(this);

    IEnumerator IEnumerable.GetEnumerator() => _shots.GetEnumerator();

    private readonly record struct Shot(double Start, double End, VirtualCamera Camera, float Blend);
}
