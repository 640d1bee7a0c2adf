using Torvik.Hero;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Keeps bought boosts at work on the player, also after he has fainted or the game was restarted, and ends them in
/// time. Their time stands still while the player can't use them, because a screen holds him or he is shown something.
/// </summary>
public sealed class BoostsManager : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    private readonly RestingBoosts _resting = new();
    private float _wait;

    private static bool IsPlayerFree =>
        Time.Scale > 0 && !ButtonFocus.HoldsPlayer && PlayerFacade.Instance is not { Films.IsLocked: true };

    protected override void OnFrame()
    {
        // This happens in every frame: the shop shows the time that is left, and sells boosts again that have ended.
        if (IsPlayerFree)
            _resting.LetGoOn();
        else
            _resting.Hold();
        _wait -= Time.RealDelta;
        if (_wait > 0 || PlayerFacade.Instance is not { Health.IsDead: false } player)
            return;

        _wait = SecondsBetweenLooks;
        foreach (var boost in ShopShelves.Instance.Boosts)
            Apply(boost, player);
    }

    private static void Apply(BoostOffer boost, PlayerFacade player)
    {
        var isAtWork = player.EffectsHandler.HasEffect(boost.Effect);
        if (boost.IsActive && !isAtWork)
            player.EffectsHandler.AddEffect(boost.Effect);
        else if (!boost.IsActive && isAtWork)
        {
            player.EffectsHandler.TryRemoveEffect(boost.Effect);
            // A player who has bought it anew by then needs no message.
            PassingNote.Instance?.Tell(() => boost.IsActive ? null : Farewell(boost));
        }
    }

    private static string Farewell(BoostOffer boost) =>
        $"<sprite name={boost.Id}> "
        + string.Format(
            NumberText.Format,
            LocalizationController.GetString("boost_over"),
            LocalizationController.GetString(boost.Id)
        );
}
