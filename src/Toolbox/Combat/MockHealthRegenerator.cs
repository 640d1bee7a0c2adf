namespace Torvik.Combat;

/// <summary>Does nothing, for characters that must have such a component but never heal by themselves.</summary>
public sealed class MockHealthRegenerator : Component, IHealthRegenerator
{
    public void SkipTime(int time) { }

    public void Pause() { }

    public void Resume() { }

    public void TurnOff(bool value) { }
}
