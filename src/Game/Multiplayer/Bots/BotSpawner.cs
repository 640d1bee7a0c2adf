using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Brings in a stand-in for a missing player when the match begins. It is on the object of the
/// <see cref="GameStateController"/> and uses the same starting places.
/// </summary>
public sealed class BotSpawner : Component
{
    /// <summary>World units round a starting place in which nobody else may stand.</summary>
    private const float Room = 1;

    private NetworkMapGameFlow? _flow;
    private Bot? _bot;

    public required Template BotPrefab { get; init; }

    /// <summary>How well bots play, from 0 to 1.</summary>
    public FloatRemoteValue Skill { get; init; } = new("bot_skill", .5f) { Least = 0, Most = 1 };

    /// <summary>
    /// The lists of things that bots may want; each chooses one. Without any they buy whatever they can.
    /// </summary>
    public IReadOnlyList<ShoppingList> ShoppingLists { get; init; } = [];

    public void Spawn()
    {
        if (!_bot.Exists() && MultiplayerGame.BotData is { } who)
            _bot = Bring(who);
    }

    /// <summary>Brings a bot for this game's player: against him, if there are sides.</summary>
    public Bot Bring(BotData who)
    {
        var isAgainst = GameStateController.Current is { HasTeams: true };
        return Bring(who, BotSkill.Of(Skill.Value), isAgainst ? 1 - TeamManager.Instance.LocalPlayerTeam : 0);
    }

    public Bot Bring(BotData who, BotSkill skill, int team)
    {
        var start = ChooseStart(team);
        var digger = BotPrefab.Spawn(at: start);
        var bot = digger.Need<Bot>();
        bot.Skill = skill;
        bot.Need<BotAvatar>().Introduce(who.Name, who.Avatar);
        if (ShoppingLists.Count > 0)
            bot.Need<SellAndUpgradeHelper>().List = Dice.Pick(ShoppingLists);
        var facade = digger.Need<PlayerFacade>();
        facade.OverrideSpawnPoint(start);
        TeamManager.Instance.SetTeam(facade, team);
        return bot;
    }

    protected override void OnStart() => Run(WaitForStart());

    protected override void OnDestroy() => _flow?.Started -= Spawn;

    private IEnumerator<Wait> WaitForStart()
    {
        yield return Wait.Until(static () => NetworkMapGameFlow.InstanceExists);
        _flow = NetworkMapGameFlow.Instance!;
        _flow.Started += Spawn;
        if (_flow.IsPlaying)
            Spawn();
    }

    /// <summary>Chooses one of the starting places of its side, if possible one where nobody stands.</summary>
    private Vector3 ChooseStart(int team)
    {
        Vector3[] starts = [.. Need<GameStateController>().StartsOf(team)];
        return starts.Where(IsFree).Append(starts[0]).First();
    }

    private static bool IsFree(Vector3 place) =>
        PlayerFacade.All.All(one => Vectors.FlatDistance(one.Transform.Position, place) > Room);
}
