using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Journey.Tests;
using Torvik.Controls;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Minimap;
using Torvik.Places;
using Torvik.Skills;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Content.Guidance.Tests;

/// <summary>
/// Plays by the stick like a player who knows nothing and goes by what he sees: follows the light, takes what glows,
/// fights the enemies in his way, sells, reads prices and buys.
/// </summary>
internal sealed class Newcomer
{
    private const float StepSeconds = 1 / 30f;

    /// <summary>The distance at which a player still sees things that lie about.</summary>
    private const float Sight = 16;

    /// <summary>
    /// The distance at which a player sees a camp: he notices a room full of clerks before he sees a chest.
    /// </summary>
    private const float CampSight = 24;

    /// <summary>The longest distance between two places of a cave.</summary>
    private const float Cave = 300;

    private const int DefeatsToLearn = 3;

    /// <summary>Seconds for which the player runs after one prize.</summary>
    private const float Patience = 20;

    /// <summary>Seconds from any place of a cave to any other, with time to look round.</summary>
    private const float LongestWay = 75;

    private readonly Game _game;
    private readonly Temper _temper;
    private readonly double _start = Time.Now;
    private readonly Walker _walker;
    private readonly Shopper _shopper;
    private readonly List<GenericCollectable> _prizes = [];
    private readonly Dictionary<Component, float> _effort = [];
    private CombatZone? _camp;
    private double _nextLook;
    private Struggle? _struggle;
    private int _defeats;
    private string? _lost;
    private object? _aim;
    private readonly HashSet<string> _givenUp = [];
    private Goal? _rocks;
    private int _ore;
    private float _fruitless;
    private double _dawdlesUntil;

    /// <param name="wish">Something that it gets besides what it finds, as in <see cref="Customer"/>.</param>
    public Newcomer(Game game, Temper? temper = null, string wish = "")
    {
        (_game, _temper) = (game, temper ?? Temper.Average);
        _walker = new Walker(game);
        _shopper = new Shopper(game, _temper, _walker, new Customer(wish));
    }

    /// <summary>Raised after each frame.</summary>
    public event Action? Stepped;

    /// <summary>The state of the player. This tells why nothing goes on.</summary>
    public override string ToString() =>
        $"at {Player?.Transform.Position:0.0}, held by \"{Player?.Control}\", keys locked {MainInput.Current.Player.Map.Locks.IsLocked}, screen {UiAnimStateMachine.CurrentState?.Name}, "
        + $"{(Player is { IsAbleToHitRock: true } ? "can dig, " : "")}{(Player is { IsAttacking: true } ? "strikes, " : "")}"
        + $"{Player?.Backpack.Count} of {Player?.Backpack.Size} ore, "
        + $"{_walker}, {Goal.Next(Player!.Transform.Position, 200)?.GameObject.Path}, {_struggle}, prize {FindPrize(Player.Transform.Position)?.GameObject.Path}, "
        + $"aims at {(_aim as Component)?.GameObject.Path ?? _aim}, ring {PlayerUiTriggerInteractor.Instance?.CurrentTrigger?.GameObject.Path} {PlayerUiTriggerInteractor.Instance?.CurrentState}";

    private static PlayerFacade? Player => PlayerFacade.Instance;

    /// <returns>Whether that happened within this time, counted from the first step.</returns>
    public bool Reaches(Func<bool> until, float seconds)
    {
        var end = _start + seconds;
        while (!until() && Time.Now < end)
        {
            InputState.Current.MoveStick(Stick.Left, Act());
            _game.Step(StepSeconds);
            Stepped?.Invoke();
        }
        return until();
    }

    private Vector2 Act()
    {
        if (MinimapUi.InMinimapView)
            TravelOn();
        if (_struggle is not null && Player is { Health.IsDead: true })
            Learn();
        if (Player is not { Control.IsLocked: false } player || CaveLoader.IsLoading)
            return GetOut();
        var counter = PlayerUiTriggerInteractor.Instance
            is { CurrentState: PlayerUiTriggerInteractor.State.Selected, CurrentTrigger: { } open }
            ? open
            : null;
        if (counter is not null && _shopper.Trade(counter))
            return default;

        if (MainInput.Current.Player.Map.Locks.IsLocked)
            CloseWindow();
        var place = player.Transform.Position;
        if (player.IsInCombatZone && CombatZone.At(place) is { } camp)
        {
            if (_struggle?.Camp != camp)
                _struggle = new Struggle(_game, camp, _temper);
            return _struggle.Act(player);
        }
        if (_struggle is { Camp.CurrentState: CombatZoneState.Completed })
            Rejoice();
        LookRound(place);
        // On the next trip another way may be free.
        if (player.IsInTown)
            _givenUp.Clear();
        if (FindPrize(place) is { } prize)
            return TryFor(prize, PlaceOf(prize));
        if (_shopper.FindErrand(player) is { } errand)
            return Go(errand, errand);
        if (_camp.Exists() && player.Backpack.CanPickupMore && player.Health.Percent > _temper.Rest)
            return TryFor(_camp, _camp.Transform.Position);
        if (FindGoal(place) is not { } goal)
            return default;
        if (goal.FindPlace is null && IsBeaten && FindCamp(place, Cave) is { } weaker)
            return Go(weaker, weaker.Transform.Position);

        // The light leads to the way out on foot. A player who has found the button for it is quicker.
        var isDone =
            Blacksmith.IsBuild && CaveTrigger.IsPlayerInCave && (!player.Backpack.CanPickupMore || IsHigherFloorOpen);
        if (isDone && TeleportTrigger.Instance is { CanTeleport: true } leap)
            leap.StartTeleport();
        GiveUpInTime(goal, player.Backpack.Count);
        // A strike isn't enough: its target may be a hut behind a pillar, which shots never reach. Rocks that bar the
        // way to something else have to go as well.
        var isBarred = _walker is { SeesWay: false, IsAtEnd: true };
        var isDigging = (goal.FindPlace is not null || isBarred) && player.IsAbleToHitRock;
        if (isDigging)
            player.UseSkills(SkillKind.Dig);
        return isDigging ? default : Go(goal, goal.Place);
    }

    /// <summary>Closes a window that has come up by itself.</summary>
    private void CloseWindow()
    {
        InputState.Current.Press(Key.Escape);
        _game.RunFor(.1f);
        InputState.Current.Release(Key.Escape);
        _game.RunFor(.4f);
    }

    /// <summary>A player who stands still in a slingshot's ring sits in it. This is the way out.</summary>
    private Vector2 GetOut()
    {
        var way = _game.Scenes.FindAll<Slingshot>().Find(static sling => sling.IsSeated)?.Transform.Forward ?? default;
        return new(way.X, way.Z);
    }

    /// <summary>A player looks round before he turns from one thing to the next.</summary>
    private Vector2 Go(object aim, Vector3 place)
    {
        if (!aim.Equals(_aim))
        {
            _aim = aim;
            _dawdlesUntil = Time.Now - _temper.Dawdling * Math.Log(1 - _game.Random.NextDouble());
        }
        return Time.Now < _dawdlesUntil ? default : _walker.GoTo(place);
    }

    /// <summary>The player can see some things that he can't reach, so the time for each is counted.</summary>
    private Vector2 TryFor(Component thing, Vector3 place)
    {
        // Things of a cave that the player has left would keep all of it in memory, and a test would blame the game for
        // that.
        foreach (var gone in _effort.Keys.Where(static one => !one.Exists()).ToList())
            _effort.Remove(gone);
        _effort[thing] = _effort.GetValueOrDefault(thing) + StepSeconds;
        return Go(thing, place);
    }

    /// <summary>Gives up the last rock of a heap when there is no way to it, and goes to others.</summary>
    private void GiveUpInTime(Goal goal, int ore)
    {
        _fruitless = goal == _rocks && ore == _ore ? _fruitless + StepSeconds : 0;
        (_rocks, _ore) = (goal, ore);
        // A player who has arrived and finds only water in front of the rocks need not think about the way any more.
        if (_walker is { SeesWay: true, IsAtEnd: true })
            _fruitless = MathF.Max(_fruitless, LongestWay - Patience);
        if (goal.FindPlace is not null && _fruitless > (_walker.SeesWay ? LongestWay : Patience))
            _givenUp.Add(goal.GameObject.Path);
        // Something that he has given up may bar the way to everything else.
        else if (!_walker.SeesWay && _fruitless > LongestWay)
            _givenUp.Clear();
    }

    private void Learn()
    {
        _lost = _struggle!.Camp.Name;
        (_struggle, _shopper.WeaponWanted) = (null, Upgrades.Weapon.Level + 1);
        _shopper.Improves |= ++_defeats >= DefeatsToLearn;
    }

    private void Rejoice()
    {
        if (_struggle!.Camp.Name == _lost)
            (_lost, _shopper.WeaponWanted) = (null, 0);
        _struggle = null;
    }

    /// <summary>
    /// Where the light leads. A player who has lost a fight digs elsewhere until his weapon is better, if there are
    /// rocks left, and then looks for weaker clerks.
    /// </summary>
    private Goal? FindGoal(Vector3 place)
    {
        var next = Goal.Next(place, reach: 200, present: _rocks, isPostponed: IsGivenUp);
        if (next is null || !IsGivenUp(next) && (next.FindPlace is not null || !IsBeaten))
            return next;

        var others = _game
            .Scenes.FindAll<Goal>()
            .Where(goal =>
                !IsGivenUp(goal) && goal.IsDue() && goal.IsWithin(Vectors.FlatDistance(goal.Place, place), reach: 200)
            )
            .OrderBy(static goal => goal.Order)
            .ToList();
        return (IsBeaten ? others.Find(static goal => goal.FindPlace is not null) : null) ?? others.FirstOrDefault();
    }

    private bool IsGivenUp(Goal goal) => _givenUp.Contains(goal.GameObject.Path);

    /// <summary>True in a cave after a defeat, until the player has a better weapon.</summary>
    private bool IsBeaten => Upgrades.Weapon.Level < _shopper.WeaponWanted && CaveTrigger.IsPlayerInCave;

    /// <summary>
    /// A camp that the player can fight for. Camps come back in time, with trophies that can be sold. Camps with a boss
    /// don't count.
    /// </summary>
    private CombatZone? FindCamp(Vector3 place, float sight) =>
        _game
            .Scenes.FindAll<CombatZone>()
            .Where(camp =>
                camp.CurrentState != CombatZoneState.Completed
                && camp.Name != _lost
                && camp.Get<CombatZoneAnalytics>() is { HasBoss: false }
                && _walker.CanReach(camp.Transform.Position, sight)
            )
            .MinBy(camp => Vectors.FlatDistance(camp.Transform.Position, place));

    private static bool IsHigherFloorOpen =>
        CaveLoadSettingsCollection.Instance.List.Exists(static cave =>
            cave.CaveLevel > CaveLoader.CurrentSettings?.CaveLevel && cave is { IsBuilt: true, IsUnlocked: true }
        );

    /// <summary>Travels to where the next thing waits. The map shows what has been dug.</summary>
    private void TravelOn()
    {
        if (WayPointsRoot.Instance is not { } ways || _game.Scenes.Find<MinimapUi>() is not { } map)
            return;

        var known = ways.WayPointTransforms.FindAll(ways.UnlockedWaypoint.Contains);
        var next = Goal.Next(known[0].Transform.Position, Cave)?.Place ?? known[^1].Transform.Position;
        map.TeleportToWaypoint(known.MinBy(way => Vectors.FlatDistance(way.Transform.Position, next))!);
        _game.RunFor(1);
    }

    private void LookRound(Vector3 place)
    {
        if (Time.Now < _nextLook)
            return;

        _nextLook = Time.Now + 1;
        _prizes.Clear();
        _prizes.AddRange(_game.Scenes.FindAll<GenericCollectable>());
        _camp = FindCamp(place, CampSight) is { } camp && _effort.GetValueOrDefault(camp) < Patience ? camp : null;
    }

    /// <summary>Prizes hover higher than any way leads.</summary>
    private static Vector3 PlaceOf(GenericCollectable prize) => prize.Trigger.Bounds.Centre;

    private GenericCollectable? FindPrize(Vector3 from) =>
        _prizes
            .FindAll(prize =>
                prize.Exists()
                && !prize.IsCollected
                && _effort.GetValueOrDefault(prize) < Patience
                && _walker.CanReach(PlaceOf(prize), Sight)
            )
            .MinBy(prize => Vectors.FlatDistance(prize.Transform.Position, from));
}
