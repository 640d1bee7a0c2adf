using System.Reflection;
using Kits;
using Torvik.App;
using Torvik.Caves;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Counters;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Town;
using Torvik.Travel;
using Torvik.Ui;

namespace Bench.Listening;

/// <summary>
/// What the game sounds like, in numbers and in artifacts/sounds: music, air, steps, voices and effects apart, while a
/// digger rests, walks, digs, comes home, sells and buys. Needs neither a screen nor a sound card.
/// </summary>
internal sealed class GameMix : Section
{
    private static readonly string[] Kinds = ["music", "air", "steps", "voices", "effects"];

    private readonly List<(string Name, double From)> _parts = [];
    private Game _game = null!;

    private static PlayerFacade Player => PlayerFacade.Instance!;

    public override void Run(Game game)
    {
        _game = game;
        var folder = Path.Combine(Path.GetTempPath(), $"bench-{Guid.NewGuid():N}");
        Application.Folders = ApplicationFolders.Under(folder);
        game.Ended += () => Directory.Delete(folder, recursive: true);
        GameStart.Register();
        // The game runs faster than the clock here, and must not wait for a sound that is still being computed.
        AudioClip[] clips = [.. FindRecipes().Select(static recipe => recipe.LoadAsync().Result)];
        using var score = new Score();
        game.Audio.Output = score;

        Play(part => _parts.Add((part, score.Seconds)));
        Report(score);
        game.Audio.Output = null;
        GC.KeepAlive(clips);
    }

    private static IEnumerable<ClipRecipe> FindRecipes() =>
        typeof(GameSounds)
            .Assembly.GetTypes()
            .Where(static type => type.Namespace == typeof(GameSounds).Namespace && !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public))
            .Select(static field => field.GetValue(null))
            .SelectMany(static value => value as IEnumerable<ClipRecipe> ?? (value is ClipRecipe one ? [one] : []));

    private static string KindOf(string clip) =>
        clip.Split('_')[0] switch
        {
            "music" => "music",
            "ambience" => "air",
            "step" => "steps",
            "digger" => "voices",
            // Spoken lines are named after what is said.
            _ => clip.Contains(' ') ? "voices" : "effects",
        };

    private void Play(Action<string> begin)
    {
        _game.Start(MainScene.Key);
        _game.RunUntil(() => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        _game.RunFor(5);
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
        for (var i = 0; i < 8; i++)
        {
            var key = i % 2 == 0 ? Key.A : Key.D;
            InputState.Current.Press(key);
            _game.RunFor(1);
            InputState.Current.Release(key);
        }
    }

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
        var place = _game.Scenes.FindAll<UiTrigger>(inactive: true).First(trigger => trigger.State == screen);
        Player.Warp(place.Transform.Position);
        _game.RunUntil(() => screen.IsActive);
        _game.RunFor(1);
    }

    private void Click(UIButton button)
    {
        button.Click();
        _game.RunFor(6);
        _game.Scenes.FindAll<UiTriggerHideButton>().ForEach(static close => close.Click());
        _game.RunFor(1);
    }

    private void Report(Score score)
    {
        var folder = Directory.CreateDirectory("artifacts/sounds").FullName;
        var mix = score.Play(static _ => true);
        var kinds = Kinds
            .Select(kind => (kind, score.Play(clip => KindOf(clip) == kind)))
            .Prepend(("all", mix))
            .ToArray();
        Print("decibels; shares of the energy", "  mean  best 3 s   best .4 s  peak <200 Hz >4 kHz");
        for (var i = 0; i + 1 < _parts.Count; i++)
        {
            var (name, from) = _parts[i];
            var to = _parts[i + 1].From;
            mix.Cut(from, to).Save(Path.Combine(folder, $"{name}.wav"));
            foreach (var (kind, track) in kinds)
                if (track.Cut(from, to) is { IsSilent: false } part)
                    Print($"{name}: {kind}", part.ToString());
        }
    }
}
