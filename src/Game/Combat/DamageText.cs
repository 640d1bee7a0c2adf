using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>The look of a number over a hit target, if it isn't the usual white or red.</summary>
public sealed class DamageTextLook
{
    public bool UsesColor { get; set; }
    public bool UsesIcon { get; set; }

    /// <summary>
    /// True for the player's own losses. They are always large, and their colour tells them from heavy blows against
    /// others.
    /// </summary>
    public bool IsOwn { get; set; }
    public Color Color { get; set; } = Color.White;
    public Sprite? Icon { get; set; }
}

/// <summary>A text that pops up over a target.</summary>
/// <param name="Scale">The size; 1 is that of a plain word.</param>
public readonly record struct DamageText(string Text, Color Color, float Scale, Sprite? Icon = null)
{
    private const float LeastScale = .5f;
    private const float MostScale = 1.3f;

    private static readonly Color Red = Color.Hex(0xFF0000);
    private static readonly Color Orange = Color.Hex(0xFF9A2E);
    private static readonly Color Green = Color.Hex(0x00FF00);

    public static DamageText Of(HitResult result, DamageTextLook look)
    {
        if (result.WasBlocked)
            return new(LocalizationController.GetString("blocked", "Blocked!"), Color.White, 1);
        if (result.WasInvincible)
            return new(LocalizationController.GetString("invincible", "Invincible!"), Color.White, 1);
        return Of(result.DamageDealt, result.WasCritical, look);
    }

    /// <param name="damage">The damage; a negative number heals.</param>
    public static DamageText Of(int damage, bool isCritical, DamageTextLook look)
    {
        if (damage < 0)
            return new($"+{-damage}", Green, 2);
        if (damage == 0)
            return new("0", Color.White, 1.5f);

        var icon = look.UsesIcon ? look.Icon : null;
        if (isCritical)
            return new(look.UsesIcon ? $"-{damage}" : $"-{damage}!", ColorOf(look, Red), 2, icon);
        if (look.IsOwn)
            return new($"-{damage}", ColorOf(look, Orange), MostScale, icon);
        return new($"-{damage}", ColorOf(look, Color.White), Dice.Range(LeastScale, MostScale), icon);
    }

    /// <summary>Shows the text. It does nothing in scenes without such texts.</summary>
    /// <param name="at">The target that was hit.</param>
    /// <param name="above">
    /// The offset from its feet to where the text begins, so that it doesn't hide the figure.
    /// </param>
    public void Show(Transform at, Vector3 above = default) =>
        FloatingTextsRoot
            .Instance?.Pool.GetItem()
            .Show(Text, at, Color, Scale, useIcon: Icon != null, icon: Icon, above: above);

    private static Color ColorOf(DamageTextLook look, Color usual) => look.UsesColor ? look.Color : usual;
}
