/*
 * Builds a list of ten thousand rows that cycles through twelve sentences in different scripts,
 * each with a sprite tag in it. Build hands MakeRow and Fill to the list, which takes empty rows
 * from the one and has them filled by index through the other. The number of rows is given only
 * when Opened starts.
 */
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>A list without an end, in every script that the game has letters for.</summary>
internal static class LettersPage
{
    private const int Rows = 10_000;

    private static readonly string[] Lines =
    [
        "Fill your backpack with <sprite=crystal> crystals and sell them in town.",
        "Fülle deinen Rucksack mit Kristallen <sprite=crystal> und verkaufe sie.",
        "املأ حقيبتك بالبلورات <sprite=crystal> ثم بعها في المدينة.",
        "リュックを水晶<sprite=crystal>でいっぱいにして、町で売りましょう。",
        "用水晶<sprite=crystal>装满你的背包，然后在城里出售。",
        "배낭을 수정<sprite=crystal>으로 채우고 마을에서 판매하세요.",
        "Napełnij plecak kryształami <sprite=crystal> i sprzedaj je w mieście.",
        "Çantanı kristallerle <sprite=crystal> doldur ve şehirde sat.",
        "Наповни рюкзак кристалами <sprite=crystal> і продай їх у місті.",
        "מלאו את התרמיל בגבישים <sprite=crystal> ומכרו אותם בעיר.",
        "अपना बैग क्रिस्टल <sprite=crystal> से भरें और शहर में बेचें।",
        "Lấp đầy ba lô bằng tinh thể <sprite=crystal> rồi bán ở thị trấn.",
    ];

    public static GameObject Build()
    {
        var page = ScreenPieces.LongList(46, MakeRow, Fill, out var list).Fill(14);
        return page.With(new Opened { OnOpened = () => list.Refresh(Rows) });
    }

    /// <summary>
    /// The names "Number" and "Line" are the keys by which Fill finds the two labels again, so
    /// change them in both places.
    /// </summary>
    private static GameObject MakeRow() =>
        Image(Panels.Well)[
            Text("", TextStyles.Dim, TextAlign.Left).Named("Number").At(At.Left, 16),
            Text("", TextStyles.Number, TextAlign.Left).Named("Line").Fill((84, 0, 16, 2))
        ];

    private static void Fill(GameObject row, int index)
    {
        row.Find("Number")!.Need<Label>().Text = $"{index + 1}";
        // The remainder starts the sentences over: index 11 shows the last one, index 12 the
        // first.
        row.Find("Line")!.Need<Label>().Text = Lines[index % Lines.Length];
    }

    private sealed class Opened : Component
    {
        public required Action OnOpened { get; init; }

        protected override void OnStart() => OnOpened();
    }
}
