/*
 * Keeps the rotation found at the start and works out each picture from it, not from the last
 * picture, so rounding errors do not add up. ReadStart must run before Show, which reads what it
 * stored.
 */
namespace Engine;

/// <summary>Turns an object.</summary>
internal sealed class RotationRun : TweenRun
{
    private Quaternion _from;
    private Quaternion _to;
    private Vector3 _fromAngles;

    public Vector3 Angles { get; set; }
    public RotateMode Mode { get; set; }
    public bool IsLocal { get; set; }

    /// <summary>The point that the object turns to face. It takes the place of the angles.</summary>
    public Vector3? LookAt { get; set; }

    private Transform Object => (Transform)Target!;

    private Quaternion Rotation
    {
        get => IsLocal ? Object.LocalRotation : Object.Rotation;
        set
        {
            if (IsLocal)
                Object.LocalRotation = value;
            else
                Object.Rotation = value;
        }
    }

    protected override void ReadStart()
    {
        _from = Rotation;
        _fromAngles = Engine.Angles.FromRotation(_from);
        // The point matters only in Fast mode, the one that uses _to.
        _to = LookAt is { } point ? Engine.Angles.Look(point - Object.Position) : Engine.Angles.ToRotation(Angles);
    }

    /// <summary>
    /// FastBeyond360 mixes angles, since a rotation cannot hold full turns: from 0 to 720, a value
    /// of .25 stands at 180. In the products, the side of _from decides whose axes count.
    /// </summary>
    protected override void Show(float value) =>
        Rotation = Mode switch
        {
            RotateMode.FastBeyond360 => Engine.Angles.ToRotation(_fromAngles + (Angles - _fromAngles) * value),
            RotateMode.WorldAxisAdd => Engine.Angles.ToRotation(Angles * value) * _from,
            RotateMode.LocalAxisAdd => _from * Engine.Angles.ToRotation(Angles * value),
            _ => Quaternion.Slerp(_from, _to, value),
        };
}
