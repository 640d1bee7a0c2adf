using Oskel;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>
/// No stove goes out in one go. Whenever it has lost a third, its kettle boils over: whoever of the others stands round it is
/// scalded and thrown back, and for some seconds nobody gets near the fire. So who is behind gets a breath, and another try.
/// </summary>
public sealed partial class BoilingKettle : NetworkBehaviour
{
    private const float Reach = 13;
    private const float SecondsOfSteam = 7;
    private const float KnockBack = 16;

    /// <summary>Parts of the full health. Clerks go home at once.</summary>
    private const float ScaldOfPlayers = .5f;

    private static readonly float[] Limits = [.67f, .34f];
    private static readonly uint Everybody = Layers.Mask(PlayerFacade.BodyLayer, WorldLayers.Enemies);

    private readonly List<Collider> _near = [];
    private LegacyHealth _health = null!;

    public required ParticleSystem Steam { get; init; }
    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    /// <summary>Raised in each game.</summary>
    public event Action? BoiledOver;

    [Networked]
    private partial int Times { get; set; }

    [Networked]
    private partial TickTimer Steaming { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _health = Need<LegacyHealth>();
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        if (Steaming.IsExpired)
        {
            Steaming = TickTimer.None;
            _health.SetInvincibility(false);
        }
        if (Times >= Limits.Length || _health.IsDead || _health.Percent > Limits[Times])
            return;

        Times++;
        Steaming = TickTimer.FromSeconds(SecondsOfSteam);
        _health.SetInvincibility(true);
        Scald();
        RPC_BoilOver();
    }

    [Rpc(From.StateAuthority, To.All)]
    private void BoilOver()
    {
        Steam.Play();
        Sound.PlaySound();
        BoiledOver?.Invoke();
    }

    private void Scald()
    {
        var team = Need<ITeamMember>().Team;
        Game.Current.Physics.Overlap(Transform.Position, Reach, _near, Everybody);
        foreach (var one in _near)
            if (one.GameObject.Get<LegacyHealth>() is { } health && one.GameObject.Get<ITeamMember>()?.Team != team)
                health.OnHit(
                    new()
                    {
                        Amount = health.PercentToValue(
                            one.GameObject.Layer == PlayerFacade.BodyLayer ? ScaldOfPlayers : 1
                        ),
                        KnockBack = KnockBack,
                        Source = GameObject,
                    }
                );
    }
}
