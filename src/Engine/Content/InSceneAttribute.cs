namespace Engine;

/// <summary>
/// Makes the objects that a function returns roots of a scene. So each feature adds its roots in its own file. A
/// function without result that takes <see cref="SceneParts"/> joins the roots before anything runs.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class InSceneAttribute(string scene, int order = 0) : Attribute
{
    public string Scene => scene;

    /// <summary>
    /// Roots with a lower number stand first. Equal ones are sorted by the full names of their functions.
    /// </summary>
    public int Order => order;
}
