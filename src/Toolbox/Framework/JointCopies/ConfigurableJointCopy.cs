namespace Velmora;

public sealed class ConfigurableJointCopy(ConfigurableJoint joint) : JointCopy<ConfigurableJoint>(joint)
{
    private GameObject? _partInBaseReference;
    private Rigidbody? _connectedBody = joint.ConnectedBody;

    /// <summary>To what it is mended from now on; one that holds follows at once.</summary>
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

    /// <summary>Whatever is mended is put there first.</summary>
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
