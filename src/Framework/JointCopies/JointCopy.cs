namespace Velmora;

/// <summary>Remembers all settings of a joint, so that it can be torn apart and mended.</summary>
public abstract class JointCopy<T>
    where T : Joint, new()
{
    private readonly (AuthoredMember Member, object? Value)[] _settings;
    private T? _componentJoint;

    protected JointCopy(T joint)
    {
        _componentJoint = joint;
        JointGameObject = joint.GameObject;
        _settings = [.. AuthoredMember.Of(typeof(T)).Select(member => (member, member.Get(joint)))];
    }

    /// <summary>The object of the joint when it was copied.</summary>
    public GameObject JointGameObject { get; }

    /// <summary>The joint. If it was torn, it is mended first.</summary>
    public T Joint
    {
        get
        {
            if (!IsWhole)
                Restore();
            return _componentJoint!;
        }
    }

    public bool IsWhole => _componentJoint.Exists();

    /// <summary>A joint that still holds only gets its settings back.</summary>
    public virtual void Restore()
    {
        if (IsWhole)
            Apply(_componentJoint!);
        else
            RestoreOn(JointGameObject);
    }

    public void DisposeJoint() => _componentJoint.OrNull()?.Destroy();

    /// <summary>Puts such a joint on another object. From now on that joint is the live one.</summary>
    public void RestoreOn(GameObject target)
    {
        _componentJoint = new T();
        Apply(_componentJoint);
        target.Add(_componentJoint);
    }

    private void Apply(T joint)
    {
        foreach (var (member, value) in _settings)
            member.Set(joint, value);
    }
}

public sealed class HingeJointCopy(HingeJoint joint) : JointCopy<HingeJoint>(joint);
