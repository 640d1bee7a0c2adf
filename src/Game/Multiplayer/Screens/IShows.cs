namespace Torvik.Multiplayer;

/// <summary>Shows something that changes all the time, and is not made anew for that.</summary>
public interface IShows<in T>
{
    void Show(T shown);
}
