namespace Engine;

/// <summary>
/// For the root of a part that is used as a whole: a canvas, or one of several windows that it shows in turn. A double
/// click is meant for one of them.
/// </summary>
public interface IScreen
{
    /// <summary>Whether a click there costs nothing, and the screen has been open since before that time.</summary>
    bool IsSafe(GameObject target, double time) => false;
}
