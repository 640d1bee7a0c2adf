/*
 * Works out the bound object's local pose from the time alone, along a path from its first pose
 * through the keys. The first Show stores that pose, and Release forgets it without moving the
 * object, so a later run begins where this one left it.
 */
using System.Collections;

namespace Engine;

/// <summary>Moves the bound object through local poses, beginning where it stands.</summary>
public sealed class TransformTrack(string name, object? target = null) : Track(name, target), IEnumerable
{
    private readonly List<Key> _keys = [];
    private (Vector3 Position, Quaternion Rotation)? _begin;

    /// <summary>
    /// Reads the last key added, so keys must be added in order of time.
    /// </summary>
    public override double End => _keys.Count == 0 ? 0 : _keys[^1].At;

    /// <param name="angles">The angles at that time; null keeps the object's direction on the way.</param>
    public void Add(double at, Vector3 position, Vector3? angles = null, Func<float, float>? ease = null) =>
        _keys.Add(new(at, position, angles is { } turn ? Angles.ToRotation(turn) : null, ease ?? E.IO));

    protected internal override void Show(double time, TimelinePlayer player)
    {
        if (Object?.Transform is not { } target)
            return;

        _begin ??= (target.LocalPosition, target.LocalRotation);
        var (position, rotation) = _begin.Value;
        double from = 0;
        foreach (var key in _keys)
        {
            var turn = key.Rotation ?? rotation;
            // Passed keys become the start of the next stretch: with keys at 2 and 4, time 3 gives
            // 0.5 before easing. Here from is at most time and time is below At, so the divisor is
            // above zero.
            if (time < key.At)
            {
                var part = key.Ease((float)((time - from) / (key.At - from)));
                position = Vector3.Lerp(position, key.Position, part);
                rotation = Quaternion.Slerp(rotation, turn, part);
                break;
            }
            (from, position, rotation) = (key.At, key.Position, turn);
        }
        target.LocalPosition = position;
        target.LocalRotation = rotation;
    }

    protected internal override void Release(TimelinePlayer player) => _begin = null;

    IEnumerator IEnumerable.GetEnumerator() => _keys.GetEnumerator();

    private readonly record struct Key(double At, Vector3 Position, Quaternion? Rotation, Func<float, float> Ease);
}
