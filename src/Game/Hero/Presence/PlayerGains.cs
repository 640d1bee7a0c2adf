using Torvik.Economy;
using Torvik.Ui;

namespace Torvik.Hero.Presence;

public static class PlayerGains
{
    private static readonly Vector3 OverHead = new(0, 3.4f, 0);

    extension(PlayerFacade player)
    {
        /// <summary>Tells over the player's head what he has just got.</summary>
        /// <param name="what">In his language.</param>
        /// <param name="amount">How much more of it he has.</param>
        /// <param name="color">The colour of the letters.</param>
        /// <param name="icon">Beside them; may be empty.</param>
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
