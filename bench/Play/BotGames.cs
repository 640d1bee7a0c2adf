using System.Globalization;
using Engine.Desktop;
using Torvik.App;
using Torvik.Content.Matches;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Watches a bot play: what it does when, and how much of its time is spent on nothing. "BotGames Neighbours 120 7 .5 10" is
/// about two minutes of that scene with the seed 7 and half skill, and takes a picture each 10 seconds, for which it needs a
/// screen. They lie in artifacts/bots.
/// </summary>
internal sealed class BotGames : Section
{
    private const float FrameSeconds = 1 / 30f;

    public override void Run(Game game)
    {
        var words = Environment.GetCommandLineArgs();
        var scene = words.ElementAtOrDefault(2) ?? "Closing Time Alone";
        var seconds = Number(words.ElementAtOrDefault(3), 120);
        game.Random = new Random((int)Number(words.ElementAtOrDefault(4), 1));
        var skill = Number(words.ElementAtOrDefault(5), .5f);
        var picture = Number(words.ElementAtOrDefault(6), 0);
        var folder = Directory.CreateTempSubdirectory("bench-bots-");
        Application.Folders = ApplicationFolders.Under(folder.FullName);
        using var host = picture > 0 ? new DesktopHost(game, new DesktopOptions { FixedFrame = FrameSeconds }) : null;
        using var world = host is null ? null : new WorldRenderer();
        using var canvas = host is null ? null : new CanvasLayer(Display.Current.Pixels);
        if (host is not null)
        {
            host.Add(world!);
            host.Add(canvas!);
        }
        GameStart.Register();
        if (host is not null)
            GameStart.Open(game, scene, Quality.Low);
        else
            game.Scenes.Load(scene);
        game.Step(FrameSeconds);
        var start = PlayerFacade.Instance!.Transform.Position;
        PlayerFacade.Instance.GameObject.Destroy();
        game.Step(FrameSeconds);
        Furnish(game, start);
        foreach (var zone in game.Scenes.FindAll<Torvik.Enemies.Zones.CombatZone>())
            zone.GameObject.Active = false;
        var digger = BotDiggers.BotDigger();
        digger.Transform.LocalPosition = start;
        var bot = game.Scenes.Active.Add(digger).Need<Bot>();
        bot.Skill = BotSkill.Of(skill);

        var diary = new BotDiary(bot);
        var pictures = Directory.CreateDirectory(Path.Combine("artifacts", "bots")).FullName;
        var next = 0f;
        for (var time = 0f; time < seconds; time += FrameSeconds)
        {
            if (host is null)
                game.Step(FrameSeconds);
            else
                host.RunFrame();
            diary.Write(time, FrameSeconds);
            if ((int)(time / 25) != (int)((time - FrameSeconds) / 25))
                for (var i = 0; i < 3 + (int)time / 60; i++)
                {
                    var kind = ((int)time / 25 % 3) switch { 0 => Torvik.Content.Enemies.Nibs.OnFloor(1), 1 => Torvik.Content.Enemies.Stampers.OnFloor(1), _ => Torvik.Content.Enemies.Staplers.OnFloor(1) };
                    var one = kind.Spawn(new(-24 + i, 0, 4.6f), Quaternion.Identity, "wave");
                    one.SpawnPosition = start;
                }
            if (host is null || time < next)
                continue;
            next += picture;
            Display.Current.SavePicture(Path.Combine(pictures, $"{time:000.0}.png"));
        }
        diary.Sum();
        game.Ended += () => folder.Delete(recursive: true);
    }

    private static void Furnish(Game game, Vector3 start)
    {
        foreach (var rock in Torvik.Content.Multiplayer.MatchGround.MatchRocks())
        {
            rock.Transform.LocalPosition += new Vector3(-16, 0, -18);
            game.Scenes.Active.Add(rock);
        }
        game.Scenes.Active.Add(new GameObject("Idle", at: start) { new CoopIdlePosition() });
        var shop = new GameObject("Shop", at: new(-8.4f, 0, -13.4f), layer: 8)
        {
            new SphereCollider { Radius = 3, IsTrigger = true },
            new Torvik.Combat.TriggerDetector { Mask = Layers.Mask(PlayerFacade.BodyLayer) }.As(out var detector),
        };
        shop.Add(new CoopMapShopHelper { ShopDetector = detector, ShopTransform = shop.Transform });
        game.Scenes.Active.Add(shop);
    }

    private static float Number(string? word, float otherwise) =>
        word is null ? otherwise : float.Parse(word, CultureInfo.InvariantCulture);
}
