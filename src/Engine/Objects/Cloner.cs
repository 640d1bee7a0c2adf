namespace Engine;

/// <summary>
/// Copies a live tree: authored members only, event lists included. References to parts of the tree lead to their
/// copies, all others stay. The copy starts a life of its own.
/// </summary>
public static class Cloner
{
    /// <param name="at">In the world; without it the copy keeps the local position.</param>
    public static GameObject Clone(this GameObject original, GameObject? parent = null, Vector3? at = null)
    {
        var values = new ValueCopier();
        var copy = CopyTree(original, values);
        CopyMembers(original, copy, values);
        return Templates.Place(copy, parent, at, null);
    }

    /// <returns>The same component on a copy of its whole object.</returns>
    public static T Clone<T>(this T original, GameObject? parent = null, Vector3? at = null)
        where T : Component
    {
        int index = original.GameObject.Parts.IndexOf(original);
        return (T)Clone(original.GameObject, parent, at).Parts[index];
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

    private static GameObject CopyTree(GameObject original, ValueCopier values)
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
            values.Replace(component, copy.Add((Component)Activator.CreateInstance(component.GetType())!));
        foreach (var child in original)
            copy.Add(CopyTree(child, values));
        return copy;
    }

    private static void CopyMembers(GameObject original, GameObject copy, ValueCopier values)
    {
        for (int i = 0; i < original.Parts.Count; i++)
            CopyMembers(original.Parts[i], copy.Parts[i], values);
        for (int i = 0; i < original.Transform.List.Count; i++)
            CopyMembers(original.Transform.List[i].GameObject, copy.Transform.List[i].GameObject, values);
    }

    private static void CopyMembers(object original, object copy, ValueCopier values)
    {
        foreach (var member in AuthoredMember.Of(original.GetType()))
            member.Set(copy, values.Copy(member.Get(original)));
    }
}
