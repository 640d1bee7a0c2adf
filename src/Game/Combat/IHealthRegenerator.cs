namespace Torvik.Combat;

/// <summary>Heals a character by itself.</summary>
public interface IHealthRegenerator
{
    /// <summary>Makes up for a time in which it could not heal.</summary>
    /// <param name="time">Seconds.</param>
    void SkipTime(int time);

    void Pause();

    /// <summary>Begins a new cycle.</summary>
    void Resume();

    /// <summary>Stops the cycle where it is, or lets it go on.</summary>
    void TurnOff(bool value);
}
