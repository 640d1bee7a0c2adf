using Torvik.Caves;
using Torvik.Combat;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Controls;
using Torvik.Music;
using Torvik.Shop;
using Torvik.Ui;

namespace Bench.Play;

/// <summary>
/// What any onlooker would wonder about if it stays for a while: a digger whom one doesn't see, two tunes at once. Each kind is
/// told once in a game.
/// </summary>
/// <param name="tell">Hears of each.</param>
internal sealed class Oddities(Game game, Action<string> tell)
{
    private const float SecondsBetweenLooks = .5f;

    /// <summary>Among rocks one stands where no path leads, too.</summary>
    private const float FarFromPaths = 6;

    /// <summary>Volume of a tune that counts as heard.</summary>
    private const float LeastVolume = .05f;

    /// <summary>Many: it comes from another thread, which doesn't know that a game hurries.</summary>
    private const float SecondsToLoadMusic = 240;

    private readonly Dictionary<(string What, object Whose), double> _since = [];
    private readonly HashSet<string> _told = [];
    private double _nextLook;

    /// <summary>In each frame.</summary>
    public void Look()
    {
        if (Time.RealNow < _nextLook)
            return;

        _nextLook = Time.RealNow + SecondsBetweenLooks;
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

    private static string Situation =>
        PlayerFacade.Instance is { } player
            ? $"player at {player.Transform.Position:0.0} in {(player.IsInTown ? "town" : CaveLoader.CurrentSettings?.Id)}, held by \"{player.Control}\", screen {UiAnimStateMachine.CurrentState?.Name}"
            : "no player";

    private IEnumerable<Oddity> FindAll()
    {
        foreach (var currency in Currencies.All.List)
            if (currency.Value < 0)
                yield return new("There are debts:", currency, 0, $"{currency.Value} {currency.Id}");
        // What is still to be shown is not told by the purse either.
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

        foreach (var oddity in Listen().Concat(LookAt(player)))
            yield return oddity;
    }

    private IEnumerable<Oddity> Listen()
    {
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

        var enemies = game.Scenes.FindAll<Enemy>();
        if (
            GlobalHealthBarView.Instance is { IsAnyShown: true }
            && player is { IsInCombat: false, IsInCombatZone: false }
            && !enemies.Exists(static one => one.CurrentState == Enemy.State.Attack)
        )
            yield return new("The health of somebody who doesn't fight is shown", player, 10);
        foreach (var enemy in enemies)
            if (enemy.Health.IsDead && enemy.CurrentState != Enemy.State.None)
                yield return new(
                    $"A fallen {enemy.Template?.Name} stays",
                    enemy,
                    30,
                    $"at {enemy.Transform.Position:0.0}"
                );
    }

    /// <param name="What">All of one kind are the same.</param>
    /// <param name="Patience">Real seconds in which it is still fine.</param>
    private sealed record Oddity(string What, object Whose, float Patience, string Details = "");
}
