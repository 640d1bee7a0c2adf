namespace Torvik.Combat;

/// <summary>Heals by itself.</summary>
public interface IHealthRegenerator
{
    /// <summary>Makes up for a time in which nothing could heal.</summary>
    /// <param name="time">Seconds.</param>
    void SkipTime(int time);

    void Pause();

    /// <summary>Begins a new cycle.</summary>
    void Resume();

    /// <summary>Holds the cycle where it is.</summary>
    void TurnOff(bool value);
}
