namespace Engine;

/// <summary>
/// Lets the template of a component serve in matches as it is. The component is called before the object comes to life,
/// in each game alike.
/// </summary>
public interface IShareable
{
    /// <summary>
    /// Adds a <see cref="NetworkObject"/> to the component's own object, and whatever else players share of it.
    /// </summary>
    void BecomeShared();
}
