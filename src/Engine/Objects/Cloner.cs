namespace Engine;

/// <summary>
/// Copies a live tree: authored members only, event lists included. References to parts of the tree lead to their
/// copies, all others stay. The copy starts a life of its own.
/// </summary>
public static class Cloner
{
    /// <param name="at">In the world; without it the copy keeps the local position.</param>
    public static GameObject Clone(this GameObject original, GameObject? parent = null, Vector3? at = null) =>
        Clone(original, parent, at, new ValueCopier());

    /// <returns>The same component on a copy of its whole object.</returns>
    public static T Clone<T>(this T original, GameObject? parent = null, Vector3? at = null)
        where T : Component
    {
        var values = new ValueCopier();
        Clone(original.GameObject, parent, at, values);
        return (T)values.Copy(original)!;
    }

    /// <summary>Copies an object that is no part of a scene.</summary>
    internal static object CopyAuthored(object original)
    {
        var copy = Activator.CreateInstance(original.GetType())!;
        var values = new ValueCopier();
        values.Replace(original, copy);
        CopyMembers(original, copy, values);
        return copy;
    }

    private static GameObject Clone(GameObject original, GameObject? parent, Vector3? at, ValueCopier values)
    {
        var parts = new List<(Component Original, Component Copy)>();
        var copy = CopyTree(original, values, parts);
        foreach (var part in parts)
            CopyMembers(part.Original, part.Copy, values);
        return Templates.Place(copy, parent, at, null);
    }

    /// <summary>
    /// Copies the objects and their bare components; what has been destroyed in this frame stays behind.
    /// </summary>
    private static GameObject CopyTree(
        GameObject original,
        ValueCopier values,
        List<(Component Original, Component Copy)> parts
    )
    {
        var pose = original.Transform;
        var copy = new GameObject(
            original.Name,
            at: pose.LocalPosition,
            size: pose.LocalScale,
            layer: original.Layer,
            tag: original.Tag,
            active: original.Active
        );
        copy.Transform.LocalRotation = pose.LocalRotation;
        values.Replace(original, copy);
        values.Replace(pose, copy.Transform);
        if (original.OwnRect is { } rect)
        {
            copy.Rect.CopyFrom(rect);
            values.Replace(rect, copy.Rect);
        }
        foreach (var component in original.Parts)
        {
            if ((component.Life & Life.Condemned) != 0)
                continue;
            var part = copy.Add((Component)Activator.CreateInstance(component.GetType())!);
            values.Replace(component, part);
            parts.Add((component, part));
        }
        foreach (var child in original.Transform.List)
        {
            if (!child.GameObject.Condemned)
                copy.Add(CopyTree(child.GameObject, values, parts));
        }
        return copy;
    }

    private static void CopyMembers(object original, object copy, ValueCopier values)
    {
        foreach (var member in AuthoredMember.Of(original.GetType()))
            member.Set(copy, values.Copy(member.Get(original)));
    }
}
