namespace Torvik.Combat;

/// <summary>For whoever is asked to heal by himself and never does.</summary>
public sealed class MockHealthRegenerator : Component, IHealthRegenerator
{
    public void SkipTime(int time) { }

    public void Pause() { }

    public void Resume() { }

    public void TurnOff(bool value) { }
}
