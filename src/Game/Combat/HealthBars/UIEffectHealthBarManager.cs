namespace Torvik.Combat;

/// <summary>The row of small icons on a health bar that shows the effects on its owner.</summary>
public sealed class UIEffectHealthBarManager : Component
{
    /// <summary>The icons; there can't be more effects in the row.</summary>
    public required IReadOnlyList<Image> EffectIcons { get; init; }

    /// <summary>An overlay for the bar itself. It belongs to the first family of effects that has one.</summary>
    public required Image HealthBarOverlay { get; init; }

    /// <summary>Shows the first effects that have an icon; effects of one family share theirs.</summary>
    public void RefreshBasedOnEffectsList(IReadOnlyList<EffectInfo> effects)
    {
        ClearEffects();
        var slot = 0;
        for (var i = 0; i < effects.Count; i++)
        {
            if (IsFamilyShown(effects, i))
                continue;
            var family = effects[i].Family;
            if (!HealthBarOverlay.GameObject.Active && family?.HpOverlay is { } overlay)
                ShowOverlay(overlay, family.HealthBarColor);
            if ((effects[i].SmallIcon ?? family?.ElementalIcon) is not { } sprite || slot == EffectIcons.Count)
                continue;
            EffectIcons[slot].Sprite = sprite;
            EffectIcons[slot++].GameObject.Active = true;
        }
    }

    public void ClearEffects()
    {
        foreach (var icon in EffectIcons)
            icon.GameObject.Active = false;
        HealthBarOverlay.GameObject.Active = false;
    }

    // The bar comes from a pool: the next owner begins without effects.
    protected override void OnEnable() => ClearEffects();

    private void ShowOverlay(Sprite overlay, Color color)
    {
        (HealthBarOverlay.Sprite, HealthBarOverlay.Color) = (overlay, color);
        HealthBarOverlay.GameObject.Active = true;
    }

    private static bool IsFamilyShown(IReadOnlyList<EffectInfo> effects, int index)
    {
        var family = effects[index].ElementalType;
        for (var i = 0; i < index; i++)
        {
            if (family != "" && effects[i].ElementalType == family)
                return true;
        }
        return false;
    }
}
