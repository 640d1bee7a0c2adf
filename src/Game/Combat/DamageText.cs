using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>What a number over a hit target may look like instead of the usual white or red.</summary>
public sealed class DamageTextLook
{
    public bool UsesColor { get; set; }
    public bool UsesIcon { get; set; }

    /// <summary>What the player itself loses is always large and red.</summary>
    public bool IsOwn { get; set; }
    public Color Color { get; set; } = Color.White;
    public Sprite? Icon { get; set; }
}

/// <summary>What pops up over a target.</summary>
/// <param name="Scale">1 is a plain word.</param>
public readonly record struct DamageText(string Text, Color Color, float Scale, Sprite? Icon = null)
{
    private const float LeastScale = .8f;
    private const float MostScale = 1.5f;
    private const float OwnScale = 1.7f;

    private static readonly Color Red = Color.Hex(0xFF3A30);
    private static readonly Color Gold = Color.Hex(0xFFC83C);
    private static readonly Color Green = Color.Hex(0x00FF00);

    /// <param name="part">Of the target's full health, that the hit cost: it shows in the size.</param>
    public static DamageText Of(HitResult result, DamageTextLook look, float part = 0)
    {
        if (result.WasBlocked)
            return new(LocalizationController.GetString("blocked", "Blocked!"), Color.White, 1);
        if (result.WasInvincible)
            return new(LocalizationController.GetString("invincible", "Invincible!"), Color.White, 1);
        return Of(result.DamageDealt, result.WasCritical, look, part);
    }

    /// <param name="damage">Negative is a heal.</param>
    /// <inheritdoc cref="Of(HitResult, DamageTextLook, float)"/>
    public static DamageText Of(int damage, bool isCritical, DamageTextLook look, float part = 0)
    {
        if (damage < 0)
            return new($"+{-damage}", Green, 2);
        if (damage == 0)
            return new("0", Color.White, 1.5f);

        var icon = look.UsesIcon ? look.Icon : null;
        if (isCritical)
            return new(look.UsesIcon ? $"-{damage}" : $"-{damage}!", ColorOf(look, Gold), 2, icon);
        if (look.IsOwn)
            return new($"-{damage}", ColorOf(look, Red), OwnScale, icon);

        var scale = float.Lerp(LeastScale, MostScale, Math.Clamp(part * 2, 0, 1));
        return new($"-{damage}", ColorOf(look, Color.White), scale, icon);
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
