using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Enemies.Tests;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Offers;
using Torvik.Town;

namespace Torvik.Content.Guidance.Tests;

/// <summary>Plays by the stick like somebody who knows nothing and follows the light: digs, fights, goes home, sells, buys.</summary>
internal sealed class Newcomer(TestGame game)
{
    private const float StepSeconds = 1 / 30f;
    private const float ThinkingSeconds = 1;
    private const float Near = .6f;

    private readonly NavPath _path = new();
    private readonly double _start = Time.Now;
    private (CombatZone? Camp, Fighter Fighter) _fight;

    /// <returns>Whether it came to that in so many seconds, counted from the first step.</returns>
    public bool Reaches(Func<bool> until, float seconds)
    {
        var end = _start + seconds;
        while (!until() && Time.Now < end)
        {
            InputState.Current.MoveStick(Stick.Left, Act());
            game.Step(StepSeconds);
        }
        return until();
    }

    private Vector2 Act()
    {
        if (PlayerFacade.Instance is not { Control.IsLocked: false } player || CaveLoader.IsLoading)
            return default;
        if (PlayerUiTriggerInteractor.Instance is { CurrentState: PlayerUiTriggerInteractor.State.Selected } talk)
            return Trade(talk);
        if (player.IsInCombatZone && CombatZone.At(player.Transform.Position) is { } camp)
        {
            if (_fight.Camp != camp)
                _fight = (camp, new Fighter(game.Game, camp, Manner.Careful));
            return _fight.Fighter.Act();
        }
        if (Goal.Next(player.Transform.Position, reach: 200) is not { } goal)
            return default;

        var isDigging = goal.FindPlace is not null && (player.IsAbleToHitRock || player.IsAttacking);
        return isDigging ? default : Walk(player.Transform.Position, goal);
    }

    private Vector2 Trade(PlayerUiTriggerInteractor talk)
    {
        game.RunFor(ThinkingSeconds);
        var isBusy = talk.CurrentTrigger?.GetInParents<ShopController>() is { } shop
            ? shop.NormalSell(default) || Blacksmith.IsBuild && Upgrades.Backpack.BuyLevel()
            : Upgrades.Pickaxe.BuyLevel() || Upgrades.Weapon.BuyLevel();
        if (!isBusy)
            talk.Hide();
        return default;
    }

    private Vector2 Walk(Vector3 from, Goal goal)
    {
        var target = goal.Place;
        if (Vectors.FlatDistance(target, from) < Near)
            return default;

        game.Game.Navigation.FindPath(from, target, _path);
        foreach (var corner in _path.Corners)
            if (Vectors.FlatDistance(corner, from) > 1)
            {
                target = corner;
                break;
            }
        var way = (target - from).Flat().Normalized();
        return new Vector2(way.X, way.Z);
    }
}
