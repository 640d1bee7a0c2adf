/*
 * Holds the English words for signs under the keys by which signs are set up; LowerTuppence places
 * "sign_tavern" and "sign_lost_property", so those keys must stay the same in both classes.
 */
using Torvik.Localization;

namespace Torvik.Content.Texts;

[Content]
public static class SignTexts
{
    public static TextPage SignsEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["sign_root_cellar"] = "Root Cellar. Please wipe your feet on the way out.",
                ["sign_post_gallery"] = "Letters answered within ninety working years.",
                ["sign_repossession_yard"] = "Your things are safe with us. From you.",
                ["sign_tavern"] = "The Empty Purse. Fill it elsewhere.",
                ["sign_lost_property"] = "Lost: everything. Found: ask Edda.",
            }
        );
}
