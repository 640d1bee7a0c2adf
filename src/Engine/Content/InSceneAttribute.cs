namespace Engine;

/// <summary>
/// Makes the objects that a function returns roots of a scene. Everybody adds roots in their own file. A function
/// without result that takes <see cref="SceneParts"/> joins the roots before anything runs.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class InSceneAttribute(string scene, int order = 0) : Attribute
{
    public string Scene => scene;

    /// <summary>Roots of a lower number stand first; equal ones by the full names of their functions.</summary>
    public int Order => order;
}
