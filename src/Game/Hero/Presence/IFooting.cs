namespace Torvik.Hero.Presence;

/// <summary>Says what kind of ground lies on or below its colliders. Ground without it is stone.</summary>
public interface IFooting
{
    Footing At(Vector3 place);
}
