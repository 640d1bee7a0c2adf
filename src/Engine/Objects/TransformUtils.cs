namespace Engine;

public enum Space
{
    World,

    /// <summary>As seen from the parent.</summary>
    Self,
}

/// <summary>Poses that are kept, copied and mixed.</summary>
public static class TransformUtils
{
    public readonly record struct TransformData(Quaternion Rotation, Vector3 Position, Vector3 Scale);

    /// <summary>Puts it in the middle, not turned. In the parent's space it also gets its usual size.</summary>
    public static void ResetTransform(this Transform target, Space space = Space.Self)
    {
        var scale = space == Space.Self ? Vector3.One : target.LocalScale;
        target.Load(new TransformData(Quaternion.Identity, default, scale), space);
    }

    /// <summary>Brings one object to where another one is seen, without moving it in the tree.</summary>
    public static void CopyTransform(Transform from, Transform to)
    {
        var parent = to.Parent;
        to.SetValues(from);
        to.SetParent(parent);
    }

    /// <summary>Puts an object beside another one: under its parent, in its place and of its size.</summary>
    public static void SetValues(this Transform transform, Transform other)
    {
        transform.SetParent(other.Parent);
        transform.Load(other.Save(Space.Self), Space.Self);
    }

    /// <summary>A pose between two others. It has the size of the first, for an object beside the second.</summary>
    public static TransformData Lerp(Transform from, Transform to, float value)
    {
        value = Math.Clamp(value, 0, 1);
        return new TransformData(
            Quaternion.Lerp(from.Rotation, to.Rotation, value),
            Vector3.Lerp(from.Position, to.Position, value),
            to.Parent is { } parent ? from.Scale / parent.Scale : from.Scale
        );
    }

    public static TransformData Save(this Transform target, Space space) =>
        space == Space.Self
            ? new(target.LocalRotation, target.LocalPosition, target.LocalScale)
            : new(target.Rotation, target.Position, target.Scale);

    /// <summary>The size always counts as the object's own.</summary>
    public static void Load(this Transform target, in TransformData data, Space space)
    {
        if (space == Space.Self)
            (target.LocalPosition, target.LocalRotation) = (data.Position, data.Rotation);
        else
            (target.Position, target.Rotation) = (data.Position, data.Rotation);
        target.LocalScale = data.Scale;
    }
}
