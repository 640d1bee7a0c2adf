using Oskel;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>
/// No stove goes out in one go. Each time it has lost a third of its health, its kettle boils over: attackers round it
/// are scalded and thrown back, and for some seconds nobody can hurt it. Its players are paid at once. So the side that
/// is behind gets another chance.
/// </summary>
public sealed partial class BoilingKettle : NetworkBehaviour
{
    private const float Reach = 13;
    private const float SecondsOfSteam = 15;
    private const float KnockBack = 16;

    /// <summary>
    /// The damage to players, as a part of their full health. It comes without a warning, so nobody faints of it.
    /// Clerks go home at once.
    /// </summary>
    private const float ScaldOfPlayers = .5f;

    private static readonly float[] Limits = [.67f, .34f];

    /// <summary>Tokens for each player of the house, the first and the second time.</summary>
    public static IReadOnlyList<int> Insurance { get; } = [100, 180];
    private static readonly uint Everybody = Layers.Mask(PlayerFacade.BodyLayer, WorldLayers.Enemies);

    private readonly List<Collider> _near = [];
    private LegacyHealth _health = null!;

    /// <summary>The number of times for which the players of this game have had their insurance.</summary>
    private int _paid;

    public required ParticleSystem Steam { get; init; }
    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    /// <summary>Raised in each game when the kettle boils over.</summary>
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
        RPC_BoilOver(Times);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void BoilOver(int times)
    {
        // If the leading game has seen this behind a dead line, it happens again for all. Nobody is paid twice.
        if (times > _paid)
            Pay(Insurance[Math.Clamp(times, 1, Insurance.Count) - 1]);
        _paid = Math.Max(_paid, times);
        Steam.Play();
        Sound.PlaySound();
        BoiledOver?.Invoke();
    }

    /// <summary>Pays the house's players who play in this game.</summary>
    private void Pay(int tokens)
    {
        var team = Need<ITeamMember>().Team;
        foreach (var bot in Game.Current.Scenes.FindAll<Bot>())
            if (bot.Team == team)
                bot.Need<SellAndUpgradeHelper>().Currency.Add(tokens);
        if (
            PlayerFacade.Instance is { } player
            && player.Get<Bot>() is null
            && TeamManager.Instance.LocalPlayerTeam == team
        )
            Currencies.MatchCoins.AddWithAnimation(tokens, Transform.Position);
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
                        Amount =
                            one.GameObject.Layer == PlayerFacade.BodyLayer
                                ? Math.Clamp(health.CurrentValue - 1, 0, health.PercentToValue(ScaldOfPlayers))
                                : health.MaxValue,
                        KnockBack = KnockBack,
                        Source = GameObject,
                    }
                );
    }
}
