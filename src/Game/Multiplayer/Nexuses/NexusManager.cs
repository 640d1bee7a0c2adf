namespace Torvik.Multiplayer;

/// <summary>Knows which of a match's nexuses still stand.</summary>
public sealed class NexusManager : MonoSingleton<NexusManager>
{
    /// <summary>Seconds for which a game that has heard of the end waits until it sees the building fall.</summary>
    private const float LongestWait = 2;

    private readonly List<NexusBuilding> _nexuses = [];
    private readonly List<NexusBuilding> _aliveNexuses = [];
    private readonly List<NexusBuilding> _destroyedNexuses = [];

    public IReadOnlyList<NexusBuilding> Nexuses => _nexuses;

    public bool IsAnyNexusDestroyed => _destroyedNexuses.Count > 0;

    /// <summary>Raised when only this nexus is left.</summary>
    public event Action<NexusBuilding>? LastNexusAlive;

    /// <summary>Raised when no nexus is left; this was the last one.</summary>
    public event Action<NexusBuilding>? LastNexusDied;

    public NexusBuilding? GetNexusByTeam(int team) => _nexuses.Find(nexus => nexus.TeamMember.Team == team);

    /// <summary>Shows how the nexus of the losers has fallen. If none has, there is nothing to see.</summary>
    public async Job PlayDestroyCutscene()
    {
        var patience = Time.Now + LongestWait;
        // The winners' nexus may be struck down a moment later.
        var winners = NetworkMapGameFlow.Instance?.WinnerTeam;
        NexusBuilding? fallen = null;
        await Until(() =>
        {
            fallen = _destroyedNexuses.Find(nexus => nexus.TeamMember.Team != winners);
            return fallen is not null || Time.Now > patience;
        });
        if (fallen is not null)
            await fallen.NexusDestroyCutscene.Play();
    }

    // The whole map is only loaded now.
    protected override void OnStart()
    {
        base.OnStart();
        _nexuses.AddRange(Game.Current.Scenes.FindAll<NexusBuilding>());
        _aliveNexuses.AddRange(_nexuses);
        foreach (var nexus in _nexuses)
            nexus.NexusDied += Bury;
    }

    private void Bury(NexusBuilding nexus)
    {
        _aliveNexuses.Remove(nexus);
        _destroyedNexuses.Add(nexus);
        if (_aliveNexuses.Count == 0)
            LastNexusDied?.Invoke(nexus);
        else if (_aliveNexuses.Count == 1)
            LastNexusAlive?.Invoke(_aliveNexuses[0]);
    }
}
