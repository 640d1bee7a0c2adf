using System.Runtime.CompilerServices;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Town;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Luck;
using Torvik.Machines;
using Torvik.Places;
using Torvik.Travel;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Plays the whole game round one camp, without a window, and does what comes into its head.</summary>
/// <param name="folder">The folder of its progress.</param>
/// <param name="cave">The id of the cave.</param>
/// <param name="camp">The name of the camp's object.</param>
internal sealed class WhimsicalPlayer(string folder, string cave, string camp, int seed) : IDisposable
{
    private const float StepSeconds = 1 / 30f;
    private const float Longest = 300;

    private readonly Random _random = new(seed);
    private Game _game = null!;
    private CombatZone _camp = null!;
    private Fighter _fighter = null!;

    /// <summary>Seconds from the last whim to the victory.</summary>
    public float LongestFight { get; private set; }

    private static PlayerFacade Player => PlayerFacade.Instance!;

    /// <summary>Begins anew, or goes on after the program was closed.</summary>
    public void Open()
    {
        _game = new Game { LogErrors = false, Random = new Random(_random.Next()) };
        Application.Folders = ApplicationFolders.Under(folder);
        _game.Scenes.Load(MainScene.Key);
        Await(static () => PlayerFacade.Instance is not null && !CaveLoader.IsLoading);
        Run(1);
        Await(static () => !CaveLoader.IsLoading);
        // A player who knows several places of a cave is asked where to go.
        GoOn();
        Enter();
    }

    /// <summary>Fights for a while before each whim, and then to the end.</summary>
    /// <returns>What is wrong with the camp; null if it is sound.</returns>
    public string? Fight(params Whim[] whims)
    {
        var gems = Currencies.Gems.Value;
        foreach (var whim in whims)
        {
            _fighter.Wins(1 + 5 * _random.NextSingle());
            Follow(whim);
            Enter();
        }
        return Win() ? CheckPrize(gems) : $"not won after {string.Join(", ", whims)}: {_fighter}";
    }

    /// <summary>Wins, and follows the whim before it picks anything up.</summary>
    /// <inheritdoc cref="Fight"/>
    public string? WinAnd(Whim whim)
    {
        var gems = Currencies.Gems.Value;
        if (!Win())
            return $"not won: {_fighter}";

        Run(2 * _random.NextSingle());
        Follow(whim);
        Enter();
        return CheckPrize(gems);
    }

    /// <summary>Lets the camp be fought for again.</summary>
    public void Reset()
    {
        _camp.ClearData();
        _fighter.Go(_fighter.Outside);
        Run(.5f);
        _fighter.Go(default);
    }

    public void Dispose()
    {
        _game.Dispose();
        if (_game.Errors.Count > 0)
            throw new AggregateException("Components failed.", _game.Errors.Select(static error => error.error));
    }

    /// <summary>The state of the fight.</summary>
    public override string ToString() => $"{_fighter}";

    /// <summary>A player who is good enough must always be able to win.</summary>
    private bool Win()
    {
        Player.Hittable.SetInvincibility(true);
        var start = Time.Now;
        var isWon = _fighter.Wins(Longest);
        LongestFight = MathF.Max(LongestFight, (float)(Time.Now - start));
        Player.Hittable.SetInvincibility(false);
        return isWon;
    }

    public void Follow(Whim whim)
    {
        switch (whim)
        {
            case Whim.StepOut:
                _fighter.Go(_fighter.Outside);
                Run(3 * _random.NextSingle());
                break;
            case Whim.StayAway:
                _fighter.Go(_fighter.Outside);
                Run(12);
                break;
            case Whim.Faint:
                Player.Health.Kill();
                Await(static () => !Player.Health.IsDead);
                break;
            case Whim.GoHome:
                // The first press may only close cards that are shown, or come in the middle of a fall.
                do Tap(Key.Space);
                while (!_game.RunUntil(static () => Player.IsInTown, limit: 8));
                break;
            case Whim.Pause:
                Tap(Key.Escape);
                Run(2 * _random.NextSingle());
                // In a scene Escape skips it instead.
                if (Time.Scale == 0)
                    Tap(Key.Escape);
                break;
            case Whim.OpenMap:
                Tap(Key.M);
                Run(2 * _random.NextSingle());
                GoOn();
                break;
            case Whim.OpenEquipment:
                Tap(Key.I);
                Run(2 * _random.NextSingle());
                GoOn();
                break;
            default:
                Dispose();
                Open();
                break;
        }
    }

    /// <summary>Escape closes whatever is open. When nothing is open, it opens the pause, and then closes it.</summary>
    private void GoOn()
    {
        const int Patience = 6;
        // The player may be watching a scene, and a map needs a moment to close.
        const float SecondsOfMoment = 2.5f;

        for (var i = 0; i < Patience && IsHeldUp(); i++)
        {
            Tap(Key.Escape);
            if (Player.Control.IsLocked)
                Run(SecondsOfMoment);
        }

        static bool IsHeldUp() => Time.Scale == 0 || Player.Control.IsLocked || InputState.Current.IsChoosing;
    }

    /// <summary>Goes into the camp from wherever it is.</summary>
    public void Enter()
    {
        StandUp();
        Await(static () => Player is { Health.IsDead: false, Control.IsLocked: false });
        if (CaveLoader.CurrentSettings?.Id != cave || !CaveTrigger.IsPlayerInCave)
        {
            var isLoaded = false;
            CaveLoader.Load(CaveList.All.List.First(settings => settings.Id == cave), _ => isLoaded = true);
            Await(() => isLoaded && !CaveLoader.IsLoading);
            TeleportToCaveTrigger.TeleportToWaypoint(WayPointsRoot.Instance!.FirstWaypoint!);
            Run(.5f);
        }
        _camp = _game.Scenes.FindByName(camp)!.Need<CombatZone>();
        _fighter = new Fighter(_game, _camp);
        Player.Health.HealFully();
        _fighter.Go(default);
    }

    /// <summary>A player who has waited near a slingshot sits in it until he pushes the stick.</summary>
    private void StandUp()
    {
        if (!_game.Scenes.FindAll<Slingshot>().Exists(static sling => sling.IsSeated))
            return;

        InputState.Current.MoveStick(Stick.Left, Vector2.UnitY);
        Run(.5f);
        InputState.Current.MoveStick(Stick.Left, default);
    }

    /// <param name="before">The gems before the fight.</param>
    private string? CheckPrize(int before)
    {
        const float LongestFarewell = 30;

        // The chest comes only after the rune.
        if (
            _game.Scenes.Find<CaveRune>() is { IsWaiting: true } rune
            && CombatZone.At(rune.Transform.Position) == _camp
        )
        {
            _game.RunUntil(() => rune.Stone.GameObject.Active && !Player.Control.IsLocked, LongestFarewell);
            _fighter.Go(rune.Transform.Position - _camp.Transform.Position);
            Run(.5f);
        }
        // The chest appears near the middle, once the last enemy is gone.
        _fighter.Go(new(6, 0, 0));
        _game.RunUntil(
            () =>
                _camp.Get<CombatZoneChestReward>() is not { IsWaiting: true }
                || _camp.GameObject.GetAllInChildren<ChestCollectable>().Exists(static chest => !chest.IsCollected),
            LongestFarewell
        );
        var chest = _camp.GameObject.GetInChildren<ChestCollectable>()?.Transform.Position ?? _camp.Transform.Position;
        var place = (chest - _camp.Transform.Position).Flat();
        // A new player is given some gems, too.
        Run(3);
        _fighter.Go(place);
        Run(4);
        var gain = Currencies.Gems.Value - before;
        _fighter.Go(place + new Vector3(6, 0, 0));
        Run(1);
        _fighter.Go(place);
        Run(3);
        // Other gems that were locked before may lie about, but the chest's are the same each time.
        if (gain <= 0 || Currencies.Gems.Value == before + gain * 2)
            return $"{gain} gems for it, and then {Currencies.Gems.Value - before - gain} more";

        Run(8);
        return _game
            .Scenes.FindAll<Enemy>()
            .Exists(enemy =>
                enemy.Arena == _camp.GameObject && enemy.CurrentState != Enemy.State.None && !enemy.Health.IsDead
            )
            ? $"won, and somebody is left: {_fighter}"
            : null;
    }

    private void Tap(Key key)
    {
        InputState.Current.Press(key);
        Run(StepSeconds);
        InputState.Current.Release(key);
        Run(.6f);
    }

    public void Run(float seconds) => _game.RunFor(seconds, StepSeconds);

    private void Await(Func<bool> done, [CallerArgumentExpression(nameof(done))] string what = "")
    {
        if (!_game.RunUntil(done, Longest))
            throw new TimeoutException($"{camp}: '{what}' never came. {_fighter}, held by {Player.Control}");
    }
}
