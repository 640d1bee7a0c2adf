using System.Diagnostics.CodeAnalysis;
using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// The detectors of a map that several enemies share, by their names. They are below its object, each with a
/// <see cref="DetectorIdentifier"/>.
/// </summary>
[Order(-50)]
public sealed class CustomDetectorsHolder : MonoSingleton<CustomDetectorsHolder>
{
    private List<DetectorIdentifier> _detectors = [];

    public bool TryGetNetworkDetector(string id, [NotNullWhen(true)] out IDetector? detector) =>
        (detector = GetDetector(id)) is not null;

    /// <returns>Null if no detector has that name.</returns>
    public IDetector? GetDetector(string id) => _detectors.Find(one => one.Id == id)?.Detector;

    protected override void OnCreate()
    {
        base.OnCreate();
        _detectors = GetAllInChildren<DetectorIdentifier>(inactive: true);
    }
}
