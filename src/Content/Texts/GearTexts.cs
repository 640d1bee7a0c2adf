/*
 * Holds the English names of wearable items in one text page, keyed by item id. GearEnglish asks
 * Assets.Asset for the page and fills its Texts in the callback. The keys tie the names to the
 * items, so an id that is renamed must be renamed here as well, while the name on the right can
 * change freely.
 */
using Torvik.Localization;

namespace Torvik.Content.Texts;

/// <summary>The names of everything to wear, by the ids of the items.</summary>
[Content]
public static class GearTexts
{
    /// <summary>
    /// Ids are in lower case with underscores and drop apostrophes, as in landladys_slippers.
    /// Entries are set through the indexer, so in a dictionary a repeated id would quietly replace
    /// the earlier name.
    /// </summary>
    public static TextPage GearEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["hand_me_down"] = "Hand-Me-Down",
                ["borrowed_forever"] = "Borrowed Forever",
                ["loud_one"] = "The Loud One",
                ["foreclosure"] = "Foreclosure",
                ["tin_shovel"] = "Tin Shovel",
                ["frying_pan"] = "Frying Pan",
                ["pea_cannon"] = "Pea Cannon",
                ["doorbreaker"] = "Doorbreaker",
                ["boomstapler"] = "Boomstapler",
                ["last_word"] = "The Last Word",
                ["pudding_bowl"] = "Pudding Bowl",
                ["canary_hat"] = "Canary Hat",
                ["lighthouse"] = "Lighthouse",
                ["sunday_crown"] = "Sunday Crown",
                ["potato_sack"] = "Potato Sack",
                ["quilted_waistcoat"] = "Quilted Waistcoat",
                ["boiler_plate"] = "Boiler Plate",
                ["coat_of_many_receipts"] = "Coat of Many Receipts",
                ["odd_socks"] = "Odd Socks",
                ["puddle_boots"] = "Puddle Boots",
                ["spring_heels"] = "Spring Heels",
                ["landladys_slippers"] = "Landlady's Slippers",
                ["bread_bag"] = "Bread Bag",
                ["laundry_basket"] = "Laundry Basket",
                ["wheeled_trunk"] = "Wheeled Trunk",
                ["bottomless_pocket"] = "Bottomless Pocket",
                ["work_helmet"] = "Work Helmet",
                ["work_waistcoat"] = "Work Waistcoat",
                ["work_boots"] = "Work Boots",
                ["work_backpack"] = "Work Backpack",
            }
        );
}
