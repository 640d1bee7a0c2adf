using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// The building that a side of a match must protect. Its health and its team are components beside it.
/// </summary>
public sealed class NexusBuilding : Component
{
    [Runtime]
    public IHealth Health { get; private set; } = null!;

    [Runtime]
    public ITeamMember TeamMember { get; private set; } = null!;

    [Runtime]
    public NexusDestroyCutscene NexusDestroyCutscene { get; private set; } = null!;

    /// <summary>Raised once, whatever happens to it afterwards.</summary>
    public event Action<NexusBuilding>? NexusDied;

    protected override void OnCreate()
    {
        (Health, TeamMember) = (Need<IHealth>(), Need<ITeamMember>());
        NexusDestroyCutscene = Need<NexusDestroyCutscene>();
        Health.Died += Fall;
    }

    protected override void OnDestroy() => Health.Died -= Fall;

    private void Fall(IHealth health)
    {
        // Before the match nobody can have struck it: its health is only on its way from another game.
        if (NetworkMapGameFlow.Instance is { IsPlaying: false, IsOver: false })
            return;
        var died = NexusDied;
        NexusDied = null;
        died?.Invoke(this);
    }
}
