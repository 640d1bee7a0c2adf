namespace Torvik.Economy;

/// <summary>Changes balances at once and shows it by flying icons. Places are pixels of the screen.</summary>
public static class CurrencyNodeExtensions
{
    public static void AddWithAnimation(this CurrencyNode node, int amount, Vector2 from)
    {
        CurrencyAnimator.Play(node, from, node.ToDisplay(amount));
        node.Add(amount);
    }

    /// <param name="from">A point of the world.</param>
    public static void AddWithAnimation(this CurrencyNode node, int amount, Vector3 from) =>
        node.AddWithAnimation(amount, CurrencyAnimator.ScreenPoint(from));

    public static void RemoveWithReverseAnimation(
        this CurrencyNode node,
        int amount,
        Vector2 to,
        Action? completed = null,
        int offset = 0
    )
    {
        CurrencyAnimator.PlayReverse(node, to, node.ToDisplay(amount), completed, offset);
        node.Subtract(amount);
    }

    /// <param name="to">A point of the world.</param>
    public static void RemoveWithReverseAnimation(
        this CurrencyNode node,
        int amount,
        Vector3 to,
        Action? completed = null
    ) => node.RemoveWithReverseAnimation(amount, CurrencyAnimator.ScreenPoint(to), completed);
}
