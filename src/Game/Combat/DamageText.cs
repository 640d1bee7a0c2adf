using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>What a number over a hit target may look like instead of the usual white or red.</summary>
public sealed class DamageTextLook
{
    public bool UsesColor { get; set; }
    public bool UsesIcon { get; set; }

    /// <summary>What the player itself loses is always large, and told apart from great blows at others by its colour.</summary>
    public bool IsOwn { get; set; }
    public Color Color { get; set; } = Color.White;
    public Sprite? Icon { get; set; }
}

/// <summary>What pops up over a target.</summary>
/// <param name="Scale">1 is a plain word.</param>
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

    /// <param name="damage">Negative is a heal.</param>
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

    /// <summary>Does nothing in scenes without such texts.</summary>
    /// <param name="at">Whoever was hit.</param>
    /// <param name="above">From its feet to where the text begins, so that it doesn't hide the figure.</param>
    public void Show(Transform at, Vector3 above = default) =>
        FloatingTextsRoot
            .Instance?.Pool.GetItem()
            .Show(Text, at, Color, Scale, useIcon: Icon != null, icon: Icon, above: above);

    private static Color ColorOf(DamageTextLook look, Color usual) => look.UsesColor ? look.Color : usual;
}
