namespace Torvik.Combat;

/// <summary>Gives the detector beside it a name by which other objects can use it, too.</summary>
public sealed class DetectorIdentifier : Component
{
    public required string Id { get; init; }

    [Runtime]
    public IDetector Detector { get; private set; } = null!;

    protected override void OnCreate() => Detector = Need<IDetector>();
}
