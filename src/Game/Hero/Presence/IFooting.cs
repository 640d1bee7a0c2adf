namespace Torvik.Hero.Presence;

/// <summary>Stands on or above the colliders of a ground and knows what feet tread on there. Ground without it is stone.</summary>
public interface IFooting
{
    Footing At(Vector3 place);
}
