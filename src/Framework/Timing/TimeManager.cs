namespace Velmora;

/// <summary>Lets events of a scene slow the game down or speed it up.</summary>
public sealed class TimeManager : MonoSingleton<TimeManager>
{
    /// <summary>The speed of characters that walk. It changes nothing else.</summary>
    public float GameplayTimeScale { get; set; } = 1;

    public void SetTimeScale(float value) => Time.Scale = value;

    /// <param name="seconds">Seconds of real time.</param>
    public void SetTimeScaleFor(float value, float seconds) => Run(Hold(value, seconds));

    private static IEnumerator<Wait> Hold(float value, float seconds)
    {
        var request = Time.RequestScale(value);
        try
        {
            yield return Wait.RealSeconds(seconds);
        }
        finally
        {
            request.Release();
        }
    }
}
