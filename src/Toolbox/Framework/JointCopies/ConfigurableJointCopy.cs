namespace Velmora;

public sealed class ConfigurableJointCopy(ConfigurableJoint joint) : JointCopy<ConfigurableJoint>(joint)
{
    private GameObject? _partInBaseReference;
    private Rigidbody? _connectedBody = joint.ConnectedBody;

    /// <summary>The body that the joint holds on to. A broken joint gets it when it is mended.</summary>
    public Rigidbody? ConnectedBody
    {
        set
        {
            _connectedBody = value;
            if (IsWhole)
                Joint.ConnectedBody = value;
        }
    }

    /// <summary>Makes a joint like another one on another object.</summary>
    public static ConfigurableJointCopy CreateOn(GameObject target, ConfigurableJoint source)
    {
        var copy = new ConfigurableJointCopy(source);
        copy.RestoreOn(target);
        return copy;
    }

    /// <summary>Sets an object to whose place the jointed object is moved before it is mended.</summary>
    public void SetPartInBaseReference(GameObject reference) => _partInBaseReference = reference;

    public override void Restore()
    {
        var place = JointGameObject.Transform;
        if (_partInBaseReference is { Transform: var reference })
            (place.Position, place.Rotation) = (reference.Position, reference.Rotation);
        base.Restore();
        Joint.ConnectedBody = _connectedBody;
    }
}
