using Torvik.Bosses;
using Torvik.Content.Enemies.Tests;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Content.Bosses.Tests;

/// <summary>
/// Breaks off the fight with a boss in its entrance, in each of its attacks and while it falls, in every way that
/// players have. Each time it looks for things that have stayed: a hold on the player, a mark on the floor, a camera of
/// the boss's.
/// </summary>
internal sealed class BreakOffs(string folder, string cave, string court) : IDisposable
{
    private const int StrongWeapon = 30;

    /// <summary>Seconds after which everything must be as it was.</summary>
    private const float SecondsToSettle = 9;

    private static readonly Whim[] Ways = [Whim.Faint, Whim.StepOut, Whim.Pause, Whim.GoHome, Whim.CloseProgram];

    private readonly WhimsicalPlayer _player = new(folder, cave, court, seed: 1);
    private readonly List<string> _faults = [];

    private static PlayerFacade Player => PlayerFacade.Instance!;

    private static Enemy? Boss => Game.Current.Scenes.Find<Boss>()?.Need<Enemy>();

    public void Dispose() => _player.Dispose();

    /// <param name="moments">How far into an attack, in seconds.</param>
    /// <param name="ways">How many of the ways are tried at each moment; they take turns.</param>
    /// <returns>What was wrong.</returns>
    public IReadOnlyList<string> Run(float[] moments, int ways)
    {
        _player.Open();
        // In poor clothes the player would not survive the first blow.
        Duel.In(cave).Dress(Player);
        foreach (var way in Ways.Take(ways))
            BreakOffEntrance(way);
        if (!Meet())
            return _faults;

        var turn = 0;
        var count = new AttackList(Boss!).Count;
        for (var attack = 0; attack < count; attack++)
            foreach (var moment in moments)
                for (var i = 0; i < ways; i++)
                    BreakOff(attack, moment, Ways[turn++ % Ways.Length]);
        Fighter.Arm(StrongWeapon);
        foreach (var way in Ways.Take(ways))
            BreakOffVictory(way);
        return _faults;
    }

    /// <summary>The entrance is shown once in each run of the program.</summary>
    private void BreakOffEntrance(Whim way)
    {
        _player.Follow(Whim.CloseProgram);
        Await(
            static () => Player.Control.IsLocked || Boss is { } boss && boss.Get<Boss>()!.IsCutsceneDone,
            "its entrance"
        );
        _player.Run(1.5f);
        Leave(way, "in the entrance");
    }

    private void BreakOff(int attack, float moment, Whim way)
    {
        if (!Meet())
            return;

        var list = new AttackList(Boss!);
        if (list.IsPrelude(attack))
        {
            _player.Reset();
            Await(static () => Boss is not null, "the boss");
            list = new AttackList(Boss!);
        }
        else
        {
            list.Want(attack);
        }
        var what = $"in attack {list.NameOf(attack)} after {moment:0.0} s";
        if (Await(() => list.IsRunning(attack), what))
        {
            for (var time = 0f; time < moment && list.IsRunning(attack); time += .1f)
                Live(.1f);
            list.WantAll();
            Leave(way, what);
        }
        list.WantAll();
    }

    private void BreakOffVictory(Whim way)
    {
        if (_player.WinAnd(way) is { } fault)
            _faults.Add($"{way} while it falls: {fault}");
        _player.Reset();
    }

    private void Leave(Whim way, string what)
    {
        _player.Follow(way);
        _player.Run(.5f);
        var fault = FindFault(isOver: way is not (Whim.Pause or Whim.CloseProgram));
        for (var time = 0f; time < SecondsToSettle && fault is not null; time += .1f)
        {
            Live(.1f);
            fault = FindFault(isOver: way is not (Whim.Pause or Whim.CloseProgram));
        }
        if (fault is not null)
            _faults.Add($"{way} {what}: {fault}. {_player}");
        _player.Enter();
    }

    /// <summary>Waits until the fight is on and the boss's introduction holds nobody any more.</summary>
    private bool Meet() =>
        Await(static () => Boss is { Health.IsDead: false } boss && boss.Get<Boss>()!.IsCutsceneDone, "a new fight");

    private bool Await(Func<bool> done, string what)
    {
        const float Longest = 40;

        for (var time = 0f; time < Longest; time += .1f)
        {
            if (done())
                return true;

            Live(.1f);
        }
        _faults.Add($"{what} never came: {_player}");
        return false;
    }

    /// <summary>The player stands still and bears it. The boss's help doesn't last.</summary>
    private void Live(float seconds)
    {
        if (!Player.Health.IsDead)
            Player.Health.HealFully();
        foreach (var enemy in Game.Current.Scenes.FindAll<Enemy>())
            if (enemy.Get<Boss>() is null)
                enemy.Health.Kill();
            else if (!enemy.Health.IsDead && enemy.Health.Percent < .5f)
                enemy.Health.HealFully();
        _player.Run(seconds);
    }

    /// <param name="isOver">True if nothing of the fight may be left; otherwise it goes on.</param>
    private static string? FindFault(bool isOver)
    {
        if (Player.Health.IsDead)
            return "the player never gets up";
        if (Player.Control.IsLocked)
            return $"the player is held by \"{Player.Control}\"";
        if (Time.Scale != 1)
            return $"time runs at {Time.Scale}";
        if (Player.CharacterModel is not { IsActive: true } figure || figure.Transform.Scale.Y < .5f)
            return "the player can't be seen";
        if (!isOver)
            return null;

        if (Player.Hittable.IsInvincible)
            return "the player can't be hurt";
        if (CameraRig.Main is { Live: { } camera } && camera.GameObject.GetInParents<Enemy>() is not null)
            return "the boss has the camera";
        if (UiAnimStateMachine.CurrentState?.Name.Contains("Cutscene") == true)
            return "the screen shows a cutscene";
        if (Game.Current.Scenes.Find<AttackField>() is { IsShown: true })
            return "a mark stays on the floor";
        return Game.Current.Scenes.Find<EnemyShot>() is { } shot ? $"{shot.Name} still flies" : null;
    }
}
