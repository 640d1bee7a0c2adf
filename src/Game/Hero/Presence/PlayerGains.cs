using Torvik.Economy;
using Torvik.Ui;

namespace Torvik.Hero.Presence;

public static class PlayerGains
{
    private static readonly Vector3 OverHead = new(0, 3.4f, 0);

    extension(PlayerFacade player)
    {
        /// <summary>Shows over the player's head what he has just got.</summary>
        /// <param name="what">Its name, in the player's language.</param>
        /// <param name="amount">The amount that he has got.</param>
        /// <param name="color">The colour of the letters.</param>
        /// <param name="icon">A picture beside the letters; may be empty.</param>
        public void TellGain(string what, int amount, Color color, string icon = "") =>
            FloatingTextsRoot
                .Instance?.Pool.GetItem()
                .Show(
                    $"{what} +{amount}",
                    player.Transform,
                    color,
                    scale: 1.5f,
                    useIcon: icon.Length > 0,
                    icon: icon.Length > 0 ? CurrencyAnimator.FindIcon(icon) : null,
                    above: OverHead
                );
    }
}
