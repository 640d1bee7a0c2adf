namespace Engine;

/// <summary>Makes live objects of templates.</summary>
public static class Templates
{
    /// <summary>Builds the tree and puts it under the parent or into the active scene.</summary>
    /// <param name="at">The place in the world; without it the object keeps its authored local position.</param>
    /// <param name="turn">The rotation in the world.</param>
    public static GameObject Spawn(
        this Template template,
        GameObject? parent = null,
        Vector3? at = null,
        Quaternion? turn = null
    )
    {
        var gameObject = template();
        if (gameObject.Name == "")
            gameObject.Name = template.Key();
        return Place(gameObject, parent, at, turn);
    }

    /// <returns>The component of that class on the new object.</returns>
    public static T Spawn<T>(
        this Template template,
        GameObject? parent = null,
        Vector3? at = null,
        Quaternion? turn = null
    )
        where T : class => Spawn(template, parent, at, turn).Need<T>();

    public static string Key(this Template template) => Registry.KeyOf(template.Method);

    internal static GameObject Place(GameObject gameObject, GameObject? parent, Vector3? at, Quaternion? turn)
    {
        if (at is { } position)
            gameObject.Transform.LocalPosition = parent?.Transform.ToLocalPoint(position) ?? position;
        if (turn is { } rotation)
            gameObject.Transform.LocalRotation = parent is null
                ? rotation
                : Quaternion.Conjugate(parent.Transform.Rotation) * rotation;
        if (parent is null)
            Game.Current.Scenes.Active.Add(gameObject);
        else
            parent.Add(gameObject);
        return gameObject;
    }
}
