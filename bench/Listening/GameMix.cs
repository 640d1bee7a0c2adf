/*
 * Plays scripted scenes while a Score stands in for the sound card, then turns the recording into
 * tables and wave files. Run computes the clips first, then plays the main scene on the game it
 * was given, and the duels and the match on games of their own. Listen frames each of these: it
 * attaches the Score, runs a script that names its parts through a callback, and hands the Score
 * and the start times to Report. A part lasts until the next one begins, so a script has to finish
 * with a closing call, here named "end", which gets no report itself.
 */
using System.Reflection;
using Kits;
using Torvik.App;
using Torvik.Caves;
using Torvik.Content;
using Torvik.Content.Bosses.Tests;
using Torvik.Content.Economy;
using Torvik.Content.Matches;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Travel;
using Torvik.Ui;

namespace Bench.Listening;

/// <summary>
/// Writes what the game sounds like, as numbers and as files in artifacts/sounds. Music, air, steps, voices and effects
/// are apart. A digger rests, walks, digs, comes home, sells, buys, fights each boss, and meets others in a match.
/// "GameMix drains" plays only the boss of that floor, "GameMix match" only the match. Needs neither a screen nor a
/// sound card.
/// </summary>
internal sealed class GameMix : Section
{
    /// <summary>
    /// These have to match the results of KindOf. A sound of a kind that is missing here would be
    /// heard in "all" but get no row of its own.
    /// </summary>
    private static readonly string[] Kinds = ["music", "air", "steps", "voices", "effects"];

    /// <summary>
    /// Used by the instance methods that play the main scene. The duels and the match make their
    /// own game and leave this one alone.
    /// </summary>
    private Game _game = null!;

    /// <summary>
    /// Looks the instance up at each use instead of keeping it. It must not be read before a scene
    /// with a player is open, which Begin waits for.
    /// </summary>
    private static PlayerFacade Player => PlayerFacade.Instance!;

    public override void Run(Game game)
    {
        _game = game;
        GameStart.Register();
        // The game runs faster than the clock here, and must not wait for a sound that is still being computed.
        AudioClip[] clips = [.. FindRecipes().Select(static recipe => recipe.LoadAsync().Result)];
        Print("decibels; shares of the energy", "  mean  best 3 s   best .4 s  peak <200 Hz >4 kHz");
        // The first argument is the program itself, so index 2 is the second word after it. It is
        // null when that word is missing.
        var floor = Environment.GetCommandLineArgs().ElementAtOrDefault(2);
        if (floor is null)
            Listen(game, Play);
        foreach (var duel in Duel.All.Where(duel => duel.ToString().Contains(floor ?? "", StringComparison.Ordinal)))
            // This thread has a game already.
            Task.Run(() => ListenTo(duel)).Wait();
        if (floor is null or "match")
            Task.Run(ListenToMatch).Wait();
        // Keeps the computed clips reachable until the last scene has been played. Without this
        // the collector could take the array as soon as it is filled.
        GC.KeepAlive(clips);
    }

    /// <summary>Listens to a fight from the door of the court to the end. The player takes long to win.</summary>
    private static void ListenTo(Duel duel)
    {
        const float Skill = .75f;

        using var game = new Game { LogErrors = false, Random = new Random(1) };
        Listen(
            game,
            begin =>
            {
                Begin(game);
                // The callback and IsLoading are both awaited, so the waypoint and the cave model
                // are looked up only when loading has ended.
                var isThere = false;
                CaveLoader.Load(duel.Cave, _ => isThere = true);
                game.RunUntil(() => isThere && !CaveLoader.IsLoading);
                TeleportToCaveTrigger.TeleportToWaypoint(WayPointsRoot.Instance!.FirstWaypoint!);
                duel.Prepare(game, Player, CaveModel.Instance!.GameObject);
                // The part begins after loading, teleport and preparation, so their sounds stay
                // out of the report.
                begin($"boss of {duel}");
                duel.Fight(game, Player, Skill);
                begin("end");
            }
        );
    }

    /// <summary>Listens to a match of "Neighbours", with the ears of the first of four bots.</summary>
    private static void ListenToMatch()
    {
        using var game = new Game { LogErrors = false, Random = new Random(1) };
        Listen(
            game,
            begin =>
            {
                BotMatches.Begin(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual, BotSkill.Usual, BotSkill.Usual);
                // These 25 seconds are recorded but belong to no part. The report covers the 40
                // seconds after them.
                game.RunFor(25);
                begin("match");
                game.RunFor(40);
                begin("end");
            }
        );
    }

    private static void Begin(Game game)
    {
        game.Start(MainScene.Key);
        // Waits for three things: the player is in the cave, no cave is loading, and the controls
        // exist and are unlocked. The 5 seconds after that still come before the first named part.
        game.RunUntil(() =>
            CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading && Player.Control is { IsLocked: false }
        );
        game.RunFor(5);
    }

    /// <param name="play">Plays the game. It calls the action with a name at the beginning of each part.</param>
    private static void Listen(Game game, Action<Action<string>> play)
    {
        // A new folder for each call, so runs don't share stored data. It is deleted when the game
        // ends, not when this method returns, because the game lives on until then.
        var folder = Path.Combine(Path.GetTempPath(), $"bench-{Guid.NewGuid():N}");
        Application.Folders = ApplicationFolders.Under(folder);
        game.Ended += () => Directory.Delete(folder, recursive: true);
        using var score = new Score();
        game.Audio.Output = score;
        var parts = new List<(string Name, double From)>();
        // Score.Seconds grows by the length of each finished frame, so the times of the parts are
        // positions in the recording and not readings of a clock.
        play(part => parts.Add((part, score.Seconds)));
        Report(score, parts);
        // Detaches the output while the score still exists; the using disposes it only after this
        // line.
        game.Audio.Output = null;
    }

    /// <summary>
    /// Reads the static fields of the types in the assembly of GameSounds, private ones too, so a
    /// new recipe is found without being listed here. A field may hold one recipe, a sequence of
    /// them, or pairs with a string key; other fields give nothing. Types with open type parameters
    /// are left out because their static fields can't be read. Distinct drops a recipe that is
    /// reachable through two fields.
    /// </summary>
    private static IEnumerable<ClipRecipe> FindRecipes() =>
        typeof(GameSounds)
            .Assembly.GetTypes()
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type =>
                type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            )
            .SelectMany(static field =>
                field.FieldType == typeof(ClipRecipe) ? [(ClipRecipe)field.GetValue(null)!]
                : field.FieldType.IsAssignableTo(typeof(IEnumerable<ClipRecipe>))
                    ? (IEnumerable<ClipRecipe>)field.GetValue(null)!
                : field.FieldType.IsAssignableTo(typeof(IEnumerable<KeyValuePair<string, ClipRecipe>>))
                    ? ((IEnumerable<KeyValuePair<string, ClipRecipe>>)field.GetValue(null)!).Select(one => one.Value)
                : []
            )
            .Distinct();

    /// <summary>
    /// Decides by the text before the first underscore, and by a space only when that text is
    /// unknown. "step_3" gives "step" and so "steps"; "hello there" has no known beginning but a
    /// space, so it is a voice; "bang_2" is an effect. Case matters.
    /// </summary>
    private static string KindOf(string clip) =>
        clip.Split('_')[0] switch
        {
            "music" => "music",
            "ambience" => "air",
            "step" => "steps",
            "digger" => "voices",
            // The clip of a spoken line has the line as its name.
            _ => clip.Contains(' ') ? "voices" : "effects",
        };

    private void Play(Action<string> begin)
    {
        Begin(_game);
        begin("cave, walking");
        Walk();
        begin("cave, digging");
        Dig(seconds: 40);
        begin("way home");
        TeleportTrigger.Instance!.StartTeleport();
        _game.RunUntil(() => Player.IsInTown);
        _game.RunFor(4);
        begin("town, resting");
        _game.RunFor(45);
        begin("town, walking");
        Walk();
        begin("sale");
        StandAt(ScreenStates.Shop);
        Click(_game.Scenes.FindAll<ShopView>(inactive: true)[0].SellButton);
        begin("smithy");
        Currencies.Coins.Add(1000);
        StandAt(ScreenStates.Blacksmith);
        Click(_game.Scenes.FindAll<BlacksmithUI>(inactive: true)[0].MineUpgradeButton);
        begin("end");
    }

    private void Walk()
    {
        // Eight seconds in turns of one, left and right by key A and key D. With four turns each
        // way the player moves to and fro instead of wandering off.
        for (var i = 0; i < 8; i++)
        {
            var key = i % 2 == 0 ? Key.A : Key.D;
            InputState.Current.Press(key);
            _game.RunFor(1);
            InputState.Current.Release(key);
        }
    }

    /// <summary>
    /// Runs for the given number of seconds even when no rocks are left. Once a second, unless the
    /// player is attacking, it puts him 2 units before the last active rock of the first chunk that
    /// has any: a rock at z 10 puts him at z 8.
    /// </summary>
    private void Dig(int seconds)
    {
        for (var i = 0; i < seconds; i++)
        {
            var rocks = _game
                .Scenes.FindAll<RocksChunkBase>()
                .FirstOrDefault(static chunk => chunk.ActiveRocks.Count > 0);
            if (rocks is not null && !Player.IsAttacking)
                Player.Warp(rocks.ActiveRocks[^1].Transform.Position - new Vector3(0, 0, 2));
            _game.RunFor(1);
        }
    }

    private void StandAt(UiAnimState screen)
    {
        // Inactive triggers count too. First throws if no trigger leads to the wanted screen.
        var place = _game.Scenes.FindAll<UiTrigger>(inactive: true).First(trigger => trigger.State == screen);
        Player.Warp(place.Transform.Position);
        _game.RunUntil(() => screen.IsActive);
        _game.RunFor(1);
    }

    private void Click(UIButton button)
    {
        button.Click();
        // The 6 seconds let the sounds that follow the click fall into the current part. Then the
        // screens are closed, so that the next StandAt begins without them.
        _game.RunFor(6);
        _game.Scenes.FindAll<UiTriggerHideButton>().ForEach(static close => close.Click());
        _game.RunFor(1);
    }

    private static void Report(Score score, List<(string Name, double From)> parts)
    {
        var folder = Directory.CreateDirectory("artifacts/sounds").FullName;
        // The recording is played again once for the whole mix and once for each kind, over its
        // full length. The tracks therefore share one timeline, and the same two times cut the
        // same part from each.
        var mix = score.Play(static _ => true);
        var kinds = Kinds
            .Select(kind => (kind, score.Play(clip => KindOf(clip) == kind)))
            .Prepend(("all", mix))
            .ToArray();
        // Stops one before the end, because the last entry only closes the part before it. With
        // "match" at 25 s and "end" at 65 s there is one file, match.wav, of 40 s.
        for (var i = 0; i + 1 < parts.Count; i++)
        {
            var (name, from) = parts[i];
            var to = parts[i + 1].From;
            mix.Cut(from, to).Save(Path.Combine(folder, $"{name}.wav"));
            foreach (var (kind, track) in kinds)
                if (track.Cut(from, to) is { IsSilent: false } part)
                    Print($"{name}: {kind}", part.ToString());
            // FindLoudest counts from the beginning of the part, FindBegun from that of the
            // recording, hence the sum. A part from 25 s that is loudest at 3.2 s is searched
            // around 28.2 s.
            var loudest = mix.Cut(from, to).FindLoudest();
            Print($"{name}, loudest at {loudest:0.0} s", string.Join(", ", score.FindBegun(from + loudest)));
        }
    }
}
