using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Shows the player what he has got, one thing after the other, as soon as there is a quiet moment. That is not in a
/// fight, in a story or on the way to a match, and not before the world is loaded. Everything is already his, whatever
/// happens to the show.
/// </summary>
public sealed class OfferItemObtainer : MonoSingleton<OfferItemObtainer>
{
    private static readonly PerGame<Queue<Handover>> Waiting = new(static () => []);

    public required RewardReveal Reveal { get; init; }

    /// <summary>The modes of the screen in which it may begin.</summary>
    public required IReadOnlyList<UiAnimState> CalmStates { get; init; }

    /// <summary>True while something is shown, or is about to be.</summary>
    public static bool IsBusy => Waiting.Value.Count > 0 || Instance is { Reveal.IsShown: true };

    private bool IsCalm =>
        CalmStates.Any(static state => state.IsActive)
        && !WaitingScreen.IsShown
        // The message would lie over the first card.
        && !WindowsManager.Generic.InfoMessage.IsShown
        && !(OpenScreens.Current.Uppermost?.Order > Need<Canvas>().Order)
        && !Attention.IsOn(Sight.Talk | Sight.Match)
        // Behind a screen the player sees no other news, and a purchase there can't wait for it.
        && (Attention.IsOn(Sight.Screen) || !IsMoreToSee)
        && PlayerFacade.Instance is not ({ IsInCombat: true } or { Health.IsDead: true });

    // A player whom enemies follow out of a camp is not in combat while he reaches a rock, until he is struck.
    private static bool IsMoreToSee => Attention.IsOn(Sight.Cards | Sight.Fight) || CombatZoneRegister.IsPlayerFollowed;

    public static void Add(Handover handover) => Waiting.Value.Enqueue(handover);

    protected override void OnFrame()
    {
        if (Waiting.Value.Count > 0 && !Reveal.IsShown && IsCalm)
            Show(Waiting.Value.Dequeue());
    }

    private void Show(Handover next) => Reveal.Show(next.Giver!, next.Prizes, () => next.FlyToPurse(Rect.Middle));
}
