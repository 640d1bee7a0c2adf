using Torvik.Hero;

namespace Torvik.Places;

/// <summary>Changes the light when the player enters. Nothing changes when he leaves.</summary>
public sealed class GraphicsChangeVolume : PlayerDetectorNoEvents
{
    public required GraphicsSetSo GraphicsSet { get; set; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Run(ApplyNextFrame());
    }

    private IEnumerator<Wait> ApplyNextFrame()
    {
        yield return Wait.Frame;
        GraphicsSet.Set.Apply();
    }
}
