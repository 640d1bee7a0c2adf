using System.Text.RegularExpressions;
using Engine.Tests;
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content;
using Torvik.Content.Bosses;
using Torvik.Content.Economy;
using Torvik.Controls;
using Torvik.Dialogues;
using Torvik.Economy;
using Torvik.Enemies;
using Torvik.Enemies.Targets;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Music;
using Torvik.Places;
using Torvik.Shop;
using Torvik.Ui;

namespace Bench.Play;

/// <summary>
/// Finds things that any onlooker would wonder about if they last: a digger whom nobody can see, or two tunes at once.
/// Each kind is reported once in a game.
/// </summary>
/// <param name="tell">Gets the report about each.</param>
internal sealed partial class Oddities(Game game, Action<string> tell)
{
    /// <summary>
    /// Seconds from one look to the next. They change, because a constant time could be the rhythm of somebody's steps.
    /// His legs would seem still.
    /// </summary>
    private static readonly float[] Pauses = [.3f, .5f];

    /// <summary>World units from the next path. Players can stand among rocks where no path leads.</summary>
    private const float FarFromPaths = 6;

    /// <summary>The least volume at which a tune counts as heard.</summary>
    private const float LeastVolume = .05f;

    /// <summary>
    /// This is long, because music is loaded on another thread, which doesn't know that the game runs fast.
    /// </summary>
    private const float SecondsToLoadMusic = 240;

    /// <summary>How often the same sound may begin between two looks.</summary>
    private const int MostAtOnce = 4;

    /// <summary>The height of the digger's eyes.</summary>
    private const float Eyes = 1.4f;

    /// <summary>Seconds. Words that are hidden for a shorter time have not ended.</summary>
    private const float ShortestSilence = 1.5f;

    private const float SoonAgain = 25;

    /// <summary>The least size of letters, as a part of their usual size.</summary>
    private const float SmallestLetters = .4f;

    /// <summary>World units from which a player can take a prize.</summary>
    private const float Reach = 5;

    /// <summary>
    /// How often the guiding light may turn round within a minute. Nobody can follow a light that turns more often.
    /// </summary>
    private const int MostTurns = 5;

    /// <summary>World units that a player can walk between two looks.</summary>
    private const float FarthestStep = 20;

    /// <summary>Seconds in which an enemy that was struck should answer.</summary>
    private const float Soreness = 3;

    private const float StandingStill = .1f;

    private readonly OddFigures _figures = new(game);
    private readonly SoundLog _sounds = new();
    private readonly Dictionary<string, double> _said = [];
    private readonly Dictionary<(string What, object Whose), double> _since = [];
    private readonly HashSet<string> _told = [];
    private readonly Queue<double> _turns = [];
    private readonly Dictionary<Enemy, (int Health, double StruckAt, Vector3 Place)> _enemies = [];
    private Vector3 _lightsWay;
    private Vector3 _lastPlace;
    private double _nextLook;
    private int _looks;

    /// <summary>Call this in each frame.</summary>
    public void Look()
    {
        if (Time.RealNow < _nextLook)
            return;

        _nextLook = Time.RealNow + Pauses[_looks++ % Pauses.Length];
        var seen = FindAll().ToList();
        foreach (var gone in _since.Keys.Except(seen.Select(static one => (one.What, one.Whose))).ToList())
            _since.Remove(gone);
        foreach (var (what, whose, patience, details) in seen)
        {
            _since.TryAdd((what, whose), Time.RealNow);
            if (Time.RealNow >= _since[(what, whose)] + patience && _told.Add(what))
                tell($"{what} {details} ({Situation})");
        }
    }

    [GeneratedRegex(@"^-\d+ ?[smh]\b|^0 ?s$|^0?0:00$")]
    private static partial Regex TimeIsUp { get; }

    [GeneratedRegex(@"\{\d|N/A|NaN|∞|^-\d+ |^[a-z]+(_[a-z0-9]+)+$")]
    private static partial Regex Unfinished { get; }

    private static string Situation =>
        PlayerFacade.Instance is { } player
            ? $"player at {player.Transform.Position:0.0} in {(player.IsInTown ? "town" : CaveLoader.CurrentSettings?.Id)}, held by \"{player.Control}\", screen {UiAnimStateMachine.CurrentState?.Name}"
            : "no player";

    private IEnumerable<Oddity> FindAll()
    {
        foreach (var currency in Currencies.All.List)
            if (currency.Value < 0)
                yield return new("There are debts:", currency, 0, $"{currency.Value} {currency.Id}");
        // Prizes that are still to be shown aren't counted by the purse yet.
        foreach (var label in OfferItemObtainer.IsBusy ? [] : game.Scenes.FindAll<CurrencyLabel>())
            if (
                (label.Text ?? label.GetInChildren<Label>(inactive: true))!.Text is var text
                && text != label.GetFormattedCurrency(label.CurrencyNode.DisplayOnlyValue)
            )
                yield return new(
                    "A purse shows a wrong number:",
                    label,
                    20,
                    $"{text} for {label.CurrencyNode.DisplayOnlyValue} {label.CurrencyNode.Id}"
                );
        if (PlayerFacade.Instance is not { } player || CaveLoader.IsLoading)
            yield break;

        foreach (
            var oddity in Listen().Concat(LookAt(player)).Concat(Read()).Concat(Time.Scale == 0 ? [] : _figures.Find())
        )
            yield return oddity;
    }

    private IEnumerable<Oddity> Listen()
    {
        // Most games here have no other sound output.
        game.Audio.Output ??= _sounds;
        foreach (var (clip, times) in _sounds.Sounds.Where(IsHeard).CountBy(static sound => sound.Clip))
            if (times > MostAtOnce)
                yield return new($"{clip} sounds again and again", game, 3, $"{times} times since the last look");
        _sounds.Sounds.Clear();
        var tunes = game
            .Scenes.FindAll<BackgroundMusic>(inactive: true)
            .FindAll(static one =>
                one.Source.LastPlayedSound is { CanEditSound: true, Settings.Volume: > LeastVolume }
            );
        if (tunes.Count == 0 && game.Scenes.Find<QuietWhileShown>() is null)
            yield return new("There is no music", game, SecondsToLoadMusic);
        if (tunes.Count > 1)
            yield return new("Several tunes play at once:", game, 8, string.Join(", ", tunes));
    }

    private IEnumerable<Oddity> LookAt(PlayerFacade player)
    {
        if (player.Health.IsDead)
            yield return new("The player never gets up", player, 60);
        if (Time.Scale == 0 || player.Health.IsDead)
            yield break;

        var keys = MainInput.Current.Player.Map.Locks;
        if (player.Control.IsLocked || keys.IsLocked)
        {
            if (UiAnimStateMachine.CurrentState == ScreenStates.Gameplay && !InputState.Current.IsChoosing)
                yield return new("The player can't walk", player, 60, $"keys held by \"{keys}\"");
            yield break;
        }

        var place = player.Transform.Position;
        if (Time.Scale != 1)
            yield return new("Time runs at another speed:", game, 10, $"{Time.Scale}");
        if (!game.Navigation.Sample(place, FarFromPaths, out _))
            yield return new("The player has left the world", player, 5);
        if (Camera.Main?.ToViewport(place) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 })
            yield return new("The player is out of the picture", player, 5);
        if (player.CharacterModel is not { IsActive: true } figure || figure.Transform.Scale.Y < .5f)
            yield return new("The player can't be seen", player, 5);
        if (player.Hittable.IsInvincible)
            yield return new("The player can't be hurt", player, 60);
        if (!player.IsInTown && player.Light.CurrentSettings is not { HeadLight.Enabled: true })
            yield return new("The player's lamp is out", player, 20);
        if (player.IsInTown && (CaveTrigger.IsPlayerInCave || BonusCaveTrigger.IsPlayerIn))
            yield return new("The player is in town and in a cave", player, 5);
        if (FindButtonOver(player) is { } button)
            yield return new("The player is behind a button:", button, 3, button.GameObject.Path);

        if (CountTurnsOfLight(place) > MostTurns)
            yield return new("The guiding light leads to and fro", game, 0);
        foreach (var prize in game.Scenes.FindAll<GenericCollectable>())
            if (!prize.IsCollected && !game.Navigation.Sample(prize.Transform.Position, Reach, out _))
                yield return new(
                    "A prize lies where nobody gets:",
                    prize,
                    5,
                    $"{prize.GameObject.Path} at {prize.Transform.Position:0.0}"
                );
        var enemies = game.Scenes.FindAll<Enemy>();
        foreach (var gone in _enemies.Keys.Except(enemies).ToList())
            _enemies.Remove(gone);
        foreach (var camp in CombatZoneRegister.RegisteredCombatZones)
            if (camp.CurrentState == CombatZoneState.Active && !enemies.Exists(static one => !one.Health.IsDead))
                yield return new("A camp goes on without anybody:", camp, 30, camp.GameObject.Path);
        // A boss's chest waits until the player has the boss's rune in his backpack.
        foreach (var camp in game.Scenes.FindAll<CombatZone>().FindAll(static one => one.IsCompleted))
            if (
                camp.Prizes.Find(static one => one.IsWaiting) is { } prize
                && !camp.Prizes.Exists(static one => one.IsWaiting && (one.IsComing || IsThere(one)))
            )
                yield return new("A camp owes a prize:", prize, 20, $"{camp.GameObject.Path} {prize}");
        if (
            GlobalHealthBarView.Instance is { IsAnyShown: true }
            // Only the game that leads a match knows what the staff is doing.
            && NetworkRunner.Current is not { IsMaster: false }
            && player is { IsInCombat: false, IsInCombatZone: false }
            && !enemies.Exists(static one => one.CurrentState == Enemy.State.Attack)
        )
            yield return new("The health of somebody who doesn't fight is shown", player, 10);
        foreach (var enemy in enemies.Where(IsPatient))
            yield return new(
                $"{enemy.Template.Name} lets himself be beaten:",
                enemy,
                8,
                $"at {enemy.Transform.Position:0.0} in {enemy.CurrentState}, after {enemy.Target?.Name} at {enemy.Distance:0.0}"
            );
        foreach (var enemy in enemies)
            // The Landlady stays, because she sits there with her tea.
            if (enemy.Health.IsDead && enemy.CurrentState != Enemy.State.None && enemy.Get<LeaseSigning>() is null)
                yield return new(
                    $"A fallen {enemy.Template?.Name} stays",
                    enemy,
                    30,
                    $"at {enemy.Transform.Position:0.0}"
                );
    }

    private static bool IsThere(IZonePrize prize) =>
        prize is CaveRune { Stone.GameObject.IsActive: true }
        || ((Component)prize).GetInChildren<GenericCollectable>() is { IsCollected: false };

    /// <summary>
    /// True if an enemy is struck again and again, but neither walks nor strikes. In a crowd round a till enemies have
    /// to wait, though.
    /// </summary>
    private bool IsPatient(Enemy enemy)
    {
        var (health, place) = (enemy.Health.CurrentValue, enemy.Transform.Position);
        var before = _enemies.GetValueOrDefault(
            enemy,
            (Health: health, StruckAt: double.NegativeInfinity, Place: place)
        );
        var struckAt = health < before.Health ? Time.RealNow : before.StruckAt;
        _enemies[enemy] = (health, struckAt, place);
        return Time.RealNow < struckAt + Soreness
            && Vectors.FlatDistance(place, before.Place) < StandingStill
            && AggroAggressor.Of(enemy.Target) == AggressorType.Player
            && enemy
                is {
                    IsDecidedHere: true,
                    IsSpawned: true,
                    IsStunned: false,
                    LockState: false,
                    IsPlayingAttackAnimation: false,
                    Health.IsDead: false
                };
    }

    private int CountTurnsOfLight(Vector3 from)
    {
        // After the player was carried to another place, the light leads from there.
        if (Vectors.FlatDistance(from, _lastPlace) > FarthestStep)
        {
            _turns.Clear();
            _lightsWay = default;
        }
        _lastPlace = from;
        while (_turns.TryPeek(out var first) && first < Time.RealNow - 60)
            _turns.Dequeue();
        if (game.Scenes.Find<GuidingLight>() is { Body.IsActive: true } light)
        {
            var way = (light.Transform.Position - from).Flat().Normalized();
            if (Vector3.Dot(way, _lightsWay) < -.5f)
                _turns.Enqueue(Time.RealNow);
            _lightsWay = way;
        }
        return _turns.Count;
    }

    private Control? FindButtonOver(PlayerFacade player)
    {
        var head = Camera.Main!.ToScreen(player.Transform.Position + new Vector3(0, Eyes, 0)).AsXY();
        return game
            .Scenes.FindAll<Control>()
            .Find(control =>
                control is { IsUsable: true, TakesKeys: true }
                && Corners(control.Rect) is var (least, most)
                && Vector2.Clamp(head, least, most) == head
                // A control as large as the window takes clicks anywhere and hides nothing.
                && most - least != Display.Current.Pixels
            );
    }

    private IEnumerable<Oddity> Read()
    {
        // Some benches have no texts.
        if (LocalizationController.System is not CoreLocalizationWrapper)
            yield break;
        foreach (var label in game.Scenes.FindAll<Label>())
        {
            if (TimeIsUp.IsMatch(label.Text))
                yield return new($"A countdown is over and stays: {label.GameObject.Path}", label, 3, label.Text);
            // Texts that players write have no markup.
            if (label.HasMarkup && Unfinished.IsMatch(label.Text))
                yield return new($"A text isn't finished: {label.GameObject.Path}", label, 0, label.Text);
            if (
                label is { IsWrapping: false, FitsSize: true }
                && label.PreferredSize.X * SmallestLetters > label.Rect.Width
            )
                yield return new($"A text is tiny: {label.GameObject.Path}", label, 1, label.Text);
        }
        foreach (var bubble in game.Scenes.FindAll<SpeechBubble>().FindAll(static one => one.IsShown))
        {
            var label = bubble.Text.GetInChildren<Label>(inactive: true)!;
            // While prizes lie over the words, nobody can read on.
            if (Time.Scale > 0 && !WinningsView.IsOverAll)
                yield return new("Somebody never finishes:", bubble, 20, label.Text);
            var (least, most) = Corners(label.Rect);
            var (from, to) = (Vector2.Max(least, default), Vector2.Min(most, Display.Current.Pixels));
            // While a speaker is outside the picture, so are all of his words.
            var isSeen = from.X < to.X && from.Y < to.Y;
            if (isSeen && (from != least || to != most))
                yield return new("Words go beyond the picture:", bubble, 2, label.Text);
            // Bosses announce some attacks each time. And a player who hurries from camp to camp meets the same kind of
            // staff.
            if (
                bubble.GetInParents<Enemy>() is null
                && bubble.GetInParents<CampTalk>() is null
                && _said.TryGetValue(label.Text, out var last)
                && Time.RealNow - last is > ShortestSilence and < SoonAgain
            )
                yield return new("Somebody repeats himself:", bubble, 0, label.Text);
            _said[label.Text] = Time.RealNow;
        }
    }

    private static bool IsHeard(SoundLog.Sound sound) => sound.Settings.Gain * sound.Settings.DirectGain > LeastVolume;

    /// <returns>The corners in pixels of the window.</returns>
    private static (Vector2 Least, Vector2 Most) Corners(Rect rect)
    {
        var (a, b) = (rect.ToScreen(-rect.Pivot * rect.Size), rect.ToScreen((Vector2.One - rect.Pivot) * rect.Size));
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }
}
