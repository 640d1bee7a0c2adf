namespace Velmora;

/// <summary>Raises a signal again and again. One event of the scene starts it, and another one ends it.</summary>
public sealed class CoroutineInvoker : Component
{
    public Signal Main { get; } = [];

    /// <summary>Seconds of game time before each call. With 0 it calls at once, and then in each frame.</summary>
    public required float Span { get; set; }

    /// <summary>Starts the calls. If it is started twice, there are twice as many.</summary>
    public void DoIt() => Run(Repeat());

    public void Stop() => StopRoutines();

    private IEnumerator<Wait> Repeat()
    {
        var passed = 0f;
        while (true)
        {
            passed += Time.Delta;
            if (passed >= Span)
            {
                Main.Raise();
                passed = 0;
            }
            yield return Wait.Frame;
        }
    }
}
