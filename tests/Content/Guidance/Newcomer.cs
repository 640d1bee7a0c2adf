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
/// Plays by the stick like somebody who knows nothing and goes by what is to be seen: follows the light, takes what glows,
/// fights whoever stands in the way, sells, reads prices and buys.
/// </summary>
internal sealed class Newcomer
{
    private const float StepSeconds = 1 / 30f;

    /// <summary>Farther away nobody sees what lies about.</summary>
    private const float Sight = 16;

    /// <summary>So far a room full of clerks before a chest is to be seen.</summary>
    private const float CampSight = 24;

    /// <summary>As far as two places of a cave can be apart.</summary>
    private const float Cave = 300;

    private const int DefeatsToLearn = 3;

    /// <summary>Seconds that one runs after one prize.</summary>
    private const float Patience = 20;

    /// <summary>Seconds from any place of a cave to any other, with looks round.</summary>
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

    /// <param name="wish">What it gets that isn't found, as a <see cref="Customer"/>.</param>
    public Newcomer(Game game, Temper? temper = null, string wish = "")
    {
        (_game, _temper) = (game, temper ?? Temper.Average);
        _walker = new Walker(game);
        _shopper = new Shopper(game, _temper, _walker, new Customer(wish));
    }

    /// <summary>After each frame.</summary>
    public event Action? Stepped;

    /// <summary>How it stands, for whoever wonders why nothing goes on.</summary>
    public override string ToString() =>
        $"at {Player?.Transform.Position:0.0}, held by \"{Player?.Control}\", keys locked {MainInput.Current.Player.Map.Locks.IsLocked}, screen {UiAnimStateMachine.CurrentState?.Name}, "
        + $"{(Player is { IsAbleToHitRock: true } ? "can dig, " : "")}{(Player is { IsAttacking: true } ? "strikes, " : "")}"
        + $"{Player?.Backpack.Count} of {Player?.Backpack.Size} ore, "
        + $"{_walker}, {Goal.Next(Player!.Transform.Position, 200)?.GameObject.Path}, {_struggle}, prize {FindPrize(Player.Transform.Position)?.GameObject.Path}, "
        + $"aims at {(_aim as Component)?.GameObject.Path ?? _aim}, ring {PlayerUiTriggerInteractor.Instance?.CurrentTrigger?.GameObject.Path} {PlayerUiTriggerInteractor.Instance?.CurrentState}";

    private static PlayerFacade? Player => PlayerFacade.Instance;

    /// <returns>Whether it came to that in so many seconds, counted from the first step.</returns>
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
        // Next time another way may be free.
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

        // The light leads to the way out on foot; whoever has found the button for it is quicker.
        var isDone =
            Blacksmith.IsBuild && CaveTrigger.IsPlayerInCave && (!player.Backpack.CanPickupMore || IsHigherFloorOpen);
        if (isDone && TeleportTrigger.Instance is { CanTeleport: true } leap)
            leap.StartTeleport();
        GiveUpInTime(goal, player.Backpack.Count);
        // Striking alone may be at a hut behind a pillar, which shots never reach.
        // Rocks that bar the way to something else have to go as well.
        var isBarred = _walker is { SeesWay: false, IsAtEnd: true };
        var isDigging = (goal.FindPlace is not null || isBarred) && player.IsAbleToHitRock;
        if (isDigging)
            player.UseSkills(SkillKind.Dig);
        return isDigging ? default : Go(goal, goal.Place);
    }

    /// <summary>Something has come up by itself and wants an answer.</summary>
    private void CloseWindow()
    {
        InputState.Current.Press(Key.Escape);
        _game.RunFor(.1f);
        InputState.Current.Release(Key.Escape);
        _game.RunFor(.4f);
    }

    /// <summary>Whoever stands still in a slingshot's ring sits in it, and wonders.</summary>
    private Vector2 GetOut()
    {
        var way = _game.Scenes.FindAll<Slingshot>().Find(static sling => sling.IsSeated)?.Transform.Forward ?? default;
        return new(way.X, way.Z);
    }

    /// <summary>Nobody turns from one thing to the next without a look round.</summary>
    private Vector2 Go(object aim, Vector3 place)
    {
        if (!aim.Equals(_aim))
        {
            _aim = aim;
            _dawdlesUntil = Time.Now - _temper.Dawdling * Math.Log(1 - _game.Random.NextDouble());
        }
        return Time.Now < _dawdlesUntil ? default : _walker.GoTo(place);
    }

    /// <summary>Some things are where only the eye gets.</summary>
    private Vector2 TryFor(Component thing, Vector3 place)
    {
        // One thing of a cave that has been left would keep all of it in memory, and be taken for the game's.
        foreach (var gone in _effort.Keys.Where(static one => !one.Exists()).ToList())
            _effort.Remove(gone);
        _effort[thing] = _effort.GetValueOrDefault(thing) + StepSeconds;
        return Go(thing, place);
    }

    /// <summary>The last rock of a heap may stand where nobody finds a way to it, and others wait.</summary>
    private void GiveUpInTime(Goal goal, int ore)
    {
        _fruitless = goal == _rocks && ore == _ore ? _fruitless + StepSeconds : 0;
        (_rocks, _ore) = (goal, ore);
        // Whoever has arrived and finds only water before the rocks need not think about the way any more.
        if (_walker is { SeesWay: true, IsAtEnd: true })
            _fruitless = MathF.Max(_fruitless, LongestWay - Patience);
        if (goal.FindPlace is not null && _fruitless > (_walker.SeesWay ? LongestWay : Patience))
            _givenUp.Add(goal.GameObject.Path);
        // What he has given up may be just what bars the way to everything else.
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
    /// Where the light leads; but whoever has lost a fight digs elsewhere until his weapon is better, if there are rocks left,
    /// and then looks for weaker clerks.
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

    /// <summary>It came home without a victory, and has found no better weapon since.</summary>
    private bool IsBeaten => Upgrades.Weapon.Level < _shopper.WeaponWanted && CaveTrigger.IsPlayerInCave;

    /// <summary>They come back in time, with trophies that can be sold. Nobody looks for a boss.</summary>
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

    /// <summary>To where the next thing waits: the map shows what has been dug.</summary>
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
