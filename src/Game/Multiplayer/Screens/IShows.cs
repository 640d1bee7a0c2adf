namespace Torvik.Multiplayer;

/// <summary>Shows a value that changes all the time, without being made anew.</summary>
public interface IShows<in T>
{
    void Show(T shown);
}
