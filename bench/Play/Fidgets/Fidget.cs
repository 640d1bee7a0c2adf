/*
 * Plays a restless player at random and reports whatever he should not run into. Each call of Live
 * is one program: it starts a new game on the same folder, compares the player with how the last
 * program left him, then alternates bursts of random habits with ComeToRest and GoHome, which
 * check that he can still get free, walk and return. Do writes every deed into the diary, and
 * Complain adds troubles to it and to the console. The random numbers and the last condition are
 * carried from one call to the next, so the calls must follow one another.
 */
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Journey.Tests;
using Torvik.Controls;
using Torvik.DevTools;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Shop;
using Torvik.Skills;
using Torvik.StandingStill;
using Torvik.Travel;
using Torvik.Ui;

namespace Bench.Play;

/// <summary>One life of <see cref="Fidgets"/>.</summary>
/// <param name="diary">The file in which everything that he does is written down.</param>
internal sealed class Fidget(string folder, int luck, string diary)
{
    private const float Frame = 1 / 30f;

    /// <summary>Seconds that a program lasts.</summary>
    private const int Life = 160;

    private const int LongestStart = 120;

    /// <summary>Seconds in which a player must be able to get free.</summary>
    private const int Patience = 90;

    /// <summary>Seconds for which his blows may hit nothing.</summary>
    private const float LongestMiss = 12;

    /// <summary>The greatest distance between two places of a cave.</summary>
    private const float Cave = 300;

    /// <summary>
    /// The first parts of the paths of controls that are there most of the time. ClickAnything
    /// sorts these windows behind all others.
    /// </summary>
    private static readonly string[] Usual =
    [
        "Advertisements",
        "Banner Frame",
        "Dock",
        "Healing Tea",
        "Purse",
        "Skills",
        "Skip",
        "Way Home",
    ];

    /// <summary>
    /// All his choices draw from this one row of numbers. A draw more or less anywhere changes
    /// everything that the same number does afterwards.
    /// </summary>
    private readonly Random _random = new(luck);
    private readonly Crowding _crowding = new();
    private List<(string Name, Action Deed)> _habits = [];
    /// <summary>
    /// The condition at the end of the last program. It is null during the first one, which is also
    /// how Live knows that Progress is due.
    /// </summary>
    private Condition? _left;
    private Game _game = null!;
    /// <summary>
    /// Seconds of blows since the last hit. Negative infinity means that the complaint has been
    /// made: adding time leaves it as it is until a hit or a pause sets it to 0.
    /// </summary>
    private float _missing;

    private static PlayerFacade Me => PlayerFacade.Instance!;

    /// <summary>
    /// False as well while there is no player, so code behind this check can use Me. The time must
    /// run at exactly 1, so slow motion counts as not free, just like a pause.
    /// </summary>
    private static bool IsFree =>
        PlayerFacade.Instance is { Control.IsLocked: false, Health.IsDead: false }
        && !CaveLoader.IsLoading
        && Time.Scale == 1
        && ScreenStates.Gameplay.IsActive
        && !MainInput.Current.Player.Map.Locks.IsLocked;

    public void Live()
    {
        using var game = _game = new Game { LogErrors = false, Random = new Random(_random.Next()) };
        Application.Folders = ApplicationFolders.Under(folder);
        // The listeners are attached before Start, so that trouble during the start is reported
        // too.
        game.Log.Written += line =>
        {
            if (line.Severity >= LogSeverity.Error)
                Complain($"{line.Text.Split('\n')[0]} {line.Trace}");
        };
        WillingPhone.PutInto(game);
        game.FrameStarted += new Oddities(game, Complain).Look;
        game.Start("Splash Screen");
        if (!game.RunUntil(static () => PlayerFacade.Instance is not null && !CaveLoader.IsLoading, LongestStart))
            Complain("The game does not begin");
        Do("begins");
        if (_left is null)
            Progress();
        _habits = ChooseHabits();
        _ = new MoneyTrail(Do);
        Me.Attack.OnHit += () => _missing = 0;
        game.FrameStarted += WatchBlows;
        // The last condition was taken after GoHome, so this one must be as well, or the two could
        // not be compared.
        GoHome();
        // Drops the counts of the last program, which belonged to another game, and the one that
        // GoHome has just made.
        _crowding.Clear();
        if (_left is { } left)
            foreach (var difference in left.Differences(Condition.Now(game)))
                Complain($"After a new start: {difference}");
        // The time is looked at between rounds, so a program may last somewhat longer than Life.
        while (Time.RealNow < Life)
        {
            for (var deeds = _random.Next(2, 12); deeds > 0; deeds--)
                DoAnything();
            ComeToRest();
            // About every fourth round ends at home. Each return that succeeds gives Crowding one
            // more count, and it needs four before it can find anything.
            if (_random.Next(4) == 0)
                GoHome();
        }
        GoHome();
        foreach (var kind in _crowding.Find())
            Complain($"There are more and more: {kind}");
        game.Pause(true);
        game.Pause(false);
        // Taken after the pause, so that whatever the pause changes is included, and before Quit,
        // while the player can still be read.
        _left = Condition.Now(game);
        game.Quit();
        game.Step(Frame);
    }

    /// <summary>Gives the player some progress. How much depends on his number.</summary>
    private void Progress()
    {
        // Gives 0, 3, 6 or 9. Number 7 has 7 % 4 = 3 and so 9 floors: pickaxe and weapon at 36,
        // backpack at 18, nine caves unlocked. Number 8 has 0 and stays a new player.
        var floors = luck % 4 * 3;
        if (floors == 0)
            return;
        _game.RunFor(3, Frame);
        AdminOptions.SetPickaxeLevel(floors * 4);
        AdminOptions.SetWeaponLevel(floors * 4);
        AdminOptions.SetBackpackLevel(floors * 2);
        for (var i = 0; i < floors; i++)
        {
            AdminOptions.UnlockNextCave();
            AdminOptions.UnlockAllItems();
        }
        foreach (var currency in Currencies.All.List)
            currency.Add(floors * 50);
        Currencies.Coins.Add(floors * 10_000);
        SkillCheats.Learn(_random.Next(1, 6));
    }

    /// <summary>Chooses some of the habits. They are others each time, so that they meet in all combinations.</summary>
    private List<(string Name, Action Deed)> ChooseHabits()
    {
        (string, Action)[] all =
        [
            (
                "hammers keys",
                () =>
                    Tap(
                        RandomPlayer.Keys[_random.Next(RandomPlayer.Keys.Length)],
                        _random.Next(3) == 0 ? _random.Next(2, 12) : 1
                    )
            ),
            ("goes somewhere", GoAnywhere),
            ("uses a skill", () => Me.Skills.Use(Me.Skills.Slots[_random.Next(Me.Skills.Slots.Count)])),
            ("walks", Walk),
            ("plays", Play),
            ("leaves the window", Doze),
            ("leaps home", static () => TeleportTrigger.Instance?.StartTeleport()),
            ("looks at his gear", () => Tap(Key.I)),
            ("rises a level", static () => LevelNodes.Main.AddExp(LevelNodes.Main.RequiredExp)),
            (
                "buys a boost",
                () => ShopShelves.Instance.Boosts[_random.Next(ShopShelves.Instance.Boosts.Count)].TryBuyForCurrency()
            ),
            ("beats everybody", InCave(Win)),
            ("faints", InCave(static () => Me.Health.Kill())),
            ("is all energy", InCave(AdminOptions.AddTurboDurability)),
        ];
        // Each habit has a chance of one in three. ToList makes the draws happen once, here.
        var habits = all.Where(_ => _random.Next(3) == 0).ToList();
        // Added without a draw, so the list can't be empty when DoAnything picks from it.
        habits.Add(("enters a cave", EnterCave));
        // One to five equal entries make clicking that much likelier. With four habits drawn, the
        // cave and five clicks, it is half of ten entries.
        for (var clicks = _random.Next(1, 6); clicks > 0; clicks--)
            habits.Add(("clicks", () => ClickAnything(_random.Next(4) == 0 ? 3 : 1)));
        return habits;

        static Action InCave(Action deed) =>
            () =>
            {
                // Asked when the habit is done, not when it is chosen. In town the diary names the
                // deed, but nothing happens.
                if (CaveTrigger.IsPlayerInCave)
                    deed();
            };
    }

    private void DoAnything()
    {
        var (name, habit) = _habits[_random.Next(_habits.Count)];
        // Written before the deed, so that the diary names it even if it throws.
        Do(name);
        habit();
        // Mostly less than 0.4 s, but up to 4 s one time in five. The short waits let the next
        // deed fall into whatever this one has begun.
        _game.RunFor(_random.NextSingle() * (_random.Next(5) == 0 ? 4 : .4f), Frame);
        // Ends a walk: Walk merely tilts the stick, and the wait above is what moves him.
        InputState.Current.MoveStick(Stick.Left, default);
    }

    private void EnterCave()
    {
        if (!IsFree)
            return;
        var open = CaveLoadSettingsCollection.Instance.List.Count(static one => one.IsUnlocked);
        // The caves are numbered from 1 here. The count serves as the highest number, so the
        // unlocked ones must come first in the list.
        AdminOptions.SelectCave(_random.Next(open) + 1);
        Do($"enters cave {AdminOptions.Instance!.SelectedCave + 1}");
        if (_random.Next(2) == 0)
            AdminOptions.SpawnCaveAndTeleport();
        else
            AdminOptions.SpawnCave();
        _game.RunFor(1, Frame);
        // Waits 0 to 9 seconds and ignores the outcome, so the next deed may come while the cave
        // is still loading.
        _game.RunUntil(static () => IsFree, _random.Next(10));
    }

    /// <summary>
    /// Beats the enemies of a camp. More may come after the first ones, and a film may play in between.
    /// </summary>
    private void Win()
    {
        if (!Me.IsInCombatZone)
            GoTo(_game.Scenes.FindAll<CombatZone>());
        // GoTo may have done nothing, for instance because he isn't free. Without an unfinished
        // camp around him there is nobody to beat.
        if (CombatZone.At(Me.Transform.Position + Vector3.UnitY) is not { IsCompleted: false } camp)
            return;
        Do($"is in {camp.Name}");
        // Up to 30 blows with less than a second between them, so that later enemies are met too.
        // The camp may vanish meanwhile, so Exists is asked before IsCompleted.
        for (var blows = 30; blows > 0 && camp.Exists() && !camp.IsCompleted; blows--)
        {
            AdminOptions.KillEnemies();
            _game.RunFor(_random.NextSingle(), Frame);
        }
        Do($"has {(camp.Exists() && camp.IsCompleted ? "won" : "not won")}");
        _game.RunFor(_random.NextSingle() * 6, Frame);
    }

    private void Walk()
    {
        var angle = _random.NextSingle() * MathF.Tau;
        InputState.Current.MoveStick(Stick.Left, new(MathF.Cos(angle), MathF.Sin(angle)));
    }

    private void Play()
    {
        var until = Time.RealNow + _random.Next(15);
        // The goal is just that the time is up, so the newcomer plays on for 0 to 14 seconds.
        new Newcomer(_game).Reaches(() => Time.RealNow > until, float.MaxValue);
    }

    private void Doze()
    {
        _game.Focus(false);
        _game.Pause(true);
        _game.Step(Frame);
        _game.Pause(false);
        _game.Focus(true);
    }

    /// <summary>Goes to a place where something waits for a player.</summary>
    private void GoAnywhere() =>
        GoTo(
            _random.Next(7) switch
            {
                < 3 => _game.Scenes.FindAll<UiTrigger>(),
                3 => _game.Scenes.FindAll<GenericCollectable>(),
                4 => _game.Scenes.FindAll<Goal>(),
                5 => _game.Scenes.FindAll<PlayerTrigger>(),
                _ => _game.Scenes.FindAll<CombatZone>(),
            }
        );

    private void GoTo(IReadOnlyList<Component> all)
    {
        if (!IsFree)
            return;
        var walker = new Walker(_game);
        // In a cave machines can take him anywhere. In town a door may be closed.
        var places = all.Where(one =>
                CaveTrigger.IsPlayerInCave
                    ? Vectors.FlatDistance(PlaceOf(one), Me.Transform.Position) < Cave
                    : walker.CanReach(PlaceOf(one), Cave)
            )
            .ToList();
        if (places.Count == 0)
            return;
        var place = places[_random.Next(places.Count)];
        // Warping needs ground to stand on. A place with none within 4 of it is given up without
        // an entry in the diary.
        if (!_game.Navigation.Sample(PlaceOf(place), 4, out var ground))
            return;
        Do($"goes to {place.GameObject.Path}");
        Me.Warp(ground);
        _game.RunFor(_random.Next(4), Frame);
    }

    private static Vector3 PlaceOf(Component thing) => thing is Goal goal ? goal.Place : thing.Transform.Position;

    /// <summary>Clicks on controls. Mostly he chooses a window instead of the buttons that are always there.</summary>
    private void ClickAnything(int times)
    {
        // False sorts before true, so windows that are not among the usual ones come first.
        var controls = _game
            .Scenes.FindAll<Control>()
            .Where(static one => one is { IsUsable: true, TakesKeys: true })
            .GroupBy(static one => one.GameObject.Path.Split('/')[0])
            .OrderBy(static window => Usual.Contains(window.Key))
            .ToList();
        if (controls.Count == 0)
            return;
        // Two times in three the first window is taken, otherwise any of them. Of three windows
        // the first gets 2/3 + 1/9, or seven clicks in nine.
        var window = controls[_random.Next(3) > 0 ? 0 : _random.Next(controls.Count)].ToList();
        var control = window[_random.Next(window.Count)];
        Do($"clicks {control.GameObject.Path} {times} times");
        // The pointer gets a frame of its own before the button goes down. Further clicks hit the
        // same spot, whatever has appeared there by then.
        InputState.Current.MoveMouse(control.Rect.Middle);
        _game.Step(Frame);
        for (; times > 0; times--)
        {
            InputState.Current.Press(MouseButton.Left);
            _game.Step(Frame);
            InputState.Current.Release(MouseButton.Left);
            _game.Step(Frame);
        }
    }

    private void Tap(Key key, int times = 1)
    {
        Do($"presses {key} {times} times");
        for (; times > 0; times--)
        {
            // Pressing and releasing each get a frame, because within a single one the game might
            // not see the key down. Eleven times take 22 frames.
            InputState.Current.Press(key);
            _game.Step(Frame);
            InputState.Current.Release(key);
            _game.Step(Frame);
        }
    }

    /// <summary>
    /// Gets the player out of any screen and lets him walk on. A patient player must always manage that.
    /// </summary>
    private void ComeToRest()
    {
        // Whoever is free already skips the loop and goes straight to the walking test. Otherwise
        // a second passes after each attempt.
        for (var end = Time.RealNow + Patience; !IsFree; _game.RunFor(1, Frame))
        {
            if (Time.RealNow > end)
            {
                Complain($"Nobody gets out of {Situation}");
                return;
            }
            // Escape comes one time in three and a click in two of nine, if buttons hold him or a
            // screen is open. In the other rounds he just waits, as films and loading need.
            if (_random.Next(3) == 0)
                Tap(Key.Escape);
            else if (_random.Next(3) == 0 && (ButtonFocus.HoldsPlayer || !ScreenStates.Gameplay.IsActive))
                ClickAnything(1);
        }
        if (!CanWalk())
            Complain($"Nobody walks in {Situation}");
    }

    private bool CanWalk()
    {
        for (var tries = 0; tries < 16; tries++)
        {
            var from = Me.Transform.Position;
            // Each try turns by 135 degrees: 0, 135, 270, 45, 180, 315, 90, 225. So 16 tries cover
            // eight directions twice, and a wall on one side doesn't fail him.
            var angle = tries * MathF.Tau * 3 / 8;
            InputState.Current.MoveStick(Stick.Left, new(MathF.Cos(angle), MathF.Sin(angle)));
            _game.RunFor(.5f, Frame);
            InputState.Current.MoveStick(Stick.Left, default);
            // If he isn't free, something new has come up meanwhile.
            if (!IsFree || Vectors.FlatDistance(from, Me.Transform.Position) > .8f)
                return true;
        }
        return false;
    }

    private void GoHome()
    {
        // He gets twice the usual patience, since ComeToRest may use up one share by itself. The
        // leap is started again each round, because something may have stopped it.
        for (var end = Time.RealNow + 2 * Patience; !(IsFree && Me.IsInTown); _game.RunFor(1, Frame))
        {
            if (Time.RealNow > end)
            {
                Complain($"Nobody gets home from {Situation}");
                // Leaves without a count, because objects counted elsewhere could not be compared
                // with those at home.
                return;
            }
            ComeToRest();
            TeleportTrigger.Instance?.StartTeleport();
        }
        // Cards, talk and news may have waited until he came home.
        _game.RunFor(8, Frame);
        ComeToRest();
        // Counted after he has come to rest, so that open cards and windows are less likely to be
        // taken for leftovers.
        _crowding.Count(_game);
    }

    private void WatchBlows()
    {
        // Walking, not striking or not being free starts the count anew. It takes more than 12
        // seconds on one spot without a hit, about 360 frames, to complain.
        if (PlayerFacade.Instance is not { Attack.IsAttacking: true, IsMoving: false } || !IsFree)
            _missing = 0;
        else if ((_missing += Time.Delta) > LongestMiss)
        {
            Complain($"Blows hit nothing: {Me.Attack.CurrentMode} in {Situation}");
            _missing = float.NegativeInfinity;
        }
    }

    /// <summary>
    /// Put together anew at each use. The player is read with ?. because this must also work when
    /// there is none.
    /// </summary>
    private string Situation =>
        $"screen {UiAnimStateMachine.CurrentState?.Name}, time {Time.Scale}, keys held by \"{MainInput.Current.Player.Map.Locks}\", "
        + $"player at {PlayerFacade.Instance?.Transform.Position:0.0} in {(PlayerFacade.Instance is { IsInTown: true } ? "town" : CaveLoader.CurrentSettings?.Id)}, "
        + $"held by \"{PlayerFacade.Instance?.Control}\", dead {PlayerFacade.Instance?.Health.IsDead}, loading {CaveLoader.IsLoading}";

    /// <summary>
    /// The file is opened and closed for each line, so the diary is complete up to the last deed
    /// even if the program breaks off.
    /// </summary>
    private void Do(string deed) => File.AppendAllText(diary, $"{Time.RealNow:0.0} {deed}\n");

    /// <summary>
    /// Doesn't throw, so the life goes on and can show further trouble. The number on the console
    /// tells which seed to play again.
    /// </summary>
    private void Complain(string trouble)
    {
        Do($"FAILED {trouble}");
        Console.WriteLine($"  FAILED {luck}, {Time.RealNow:0} s: {trouble}");
    }
}
