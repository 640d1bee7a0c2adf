using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Items;
using Torvik.Localization;

namespace Torvik.Economy;

/// <summary>Changes balances at once and shows it by flying icons. Places are pixels of the screen.</summary>
public static class CurrencyNodeExtensions
{
    /// <param name="node">The currency that gets the amount.</param>
    /// <param name="amount">The amount in stored units.</param>
    /// <param name="from">The place from which icons fly; null for the top bar itself.</param>
    public static void AddWithAnimation(this CurrencyNode node, int amount, Vector2? from = null)
    {
        CurrencyAnimator.Play(node, from, node.ToDisplay(amount));
        node.Add(amount);
    }

    /// <inheritdoc cref="AddWithAnimation(CurrencyNode, int, Vector2?)"/>
    public static void AddWithAnimation(this CurrencyValue reward, Vector2? from = null) =>
        reward.Node.AddWithAnimation(reward.Value, from);

    /// <summary>
    /// Adds an amount and shows it. Money flies to its label. The gain of things without a label on the screen is shown
    /// over the player's head.
    /// </summary>
    /// <param name="node">The currency that gets the amount.</param>
    /// <param name="amount">The amount in stored units.</param>
    /// <param name="from">A point of the world from which icons fly.</param>
    public static void AddWithAnimation(this CurrencyNode node, int amount, Vector3 from)
    {
        node.AddWithAnimation(amount, CurrencyAnimator.ScreenPoint(from));
        if (!node.IsThing || TopBarView.TryGetCurrencyLabel(node, out _))
            return;

        var name = LocalizationController.GetString(new Prize(node.Icon).Name);
        PlayerFacade.Instance?.TellGain(name, node.ToDisplay(amount), Color.White, node.Icon);
    }

    /// <param name="node">The currency that loses the amount.</param>
    /// <param name="amount">The amount in stored units.</param>
    /// <param name="to">The place to which icons fly; null for the top bar itself.</param>
    /// <param name="completed">Called when the last icon has arrived; never if nothing flies.</param>
    /// <param name="offset">A number that the label adds to the balance.</param>
    public static void RemoveWithReverseAnimation(
        this CurrencyNode node,
        int amount,
        Vector2? to = null,
        Action? completed = null,
        int offset = 0
    )
    {
        CurrencyAnimator.PlayReverse(node, to, node.ToDisplay(amount), completed, offset);
        node.Subtract(amount);
    }

    /// <inheritdoc cref="RemoveWithReverseAnimation(CurrencyNode, int, Vector2?, Action?, int)"/>
    public static void RemoveWithReverseAnimation(
        this CurrencyValue price,
        Vector2? to = null,
        Action? completed = null,
        int offset = 0
    ) => price.Node.RemoveWithReverseAnimation(price.Value, to, completed, offset);

    /// <param name="node">The currency that loses the amount.</param>
    /// <param name="amount">The amount in stored units.</param>
    /// <param name="to">A point of the world to which icons fly.</param>
    /// <param name="completed">Called when the last icon has arrived; never if nothing flies.</param>
    public static void RemoveWithReverseAnimation(
        this CurrencyNode node,
        int amount,
        Vector3 to,
        Action? completed = null
    ) => node.RemoveWithReverseAnimation(amount, CurrencyAnimator.ScreenPoint(to), completed);
}
