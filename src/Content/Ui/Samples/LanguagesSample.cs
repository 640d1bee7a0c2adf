/*
 * Shows one card in twelve languages side by side, to compare scripts, line breaks and reading
 * direction. Build turns the table All into cards through Card, which mirrors the layout for
 * Arabic and Hebrew. The texts stand here in full and do not pass through the text keys.
 */
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>The same card in every script.</summary>
internal static class LanguagesSample
{
    /// <summary>
    /// A body may hold sprite tags, which belong in the text where the picture should appear. The
    /// Thai body carries zero-width spaces, since Thai is written without spaces between words and
    /// they mark where a line may break.
    /// </summary>
    private static readonly Translation[] All =
    [
        new(
            "en",
            "Level 12 cave",
            "Fill your backpack with <sprite=crystal> crystals and sell them in town.",
            "UPGRADE"
        ),
        new("ar", "الكهف المستوى 12", "املأ حقيبتك بالبلورات <sprite=crystal> ثم بعها في المدينة.", "ترقية"),
        new("he", "מערה שלב 12", "מלאו את התרמיל בגבישים <sprite=crystal> ומכרו אותם בעיר.", "שדרוג"),
        new("ja", "洞窟レベル12", "リュックを水晶<sprite=crystal>でいっぱいにして、町で売りましょう。", "強化する"),
        new("zh", "12级洞穴", "用水晶<sprite=crystal>装满你的背包，然后在城里出售。", "升级"),
        new("ko", "동굴 레벨 12", "배낭을 수정<sprite=crystal>으로 채우고 마을에서 판매하세요.", "강화"),
        new(
            "th",
            "ถ้ำเลเวล 12",
            "เติม\u200Bคริสตัล\u200Bให้\u200Bเต็ม\u200Bกระเป๋า\u200Bแล้ว\u200Bนำ\u200Bไป\u200Bขาย\u200Bที่\u200Bเมือง",
            "อัปเกรด"
        ),
        new("hi", "गुफा स्तर 12", "अपना बैग क्रिस्टल <sprite=crystal> से भरें और शहर में बेचें।", "अपग्रेड"),
        new("uk", "Печера рівень 12", "Наповни рюкзак кристалами <sprite=crystal> і продай їх у місті.", "ПОКРАЩИТИ"),
        new(
            "de",
            "Höhle Stufe 12",
            "Fülle deinen Rucksack mit Kristallen <sprite=crystal> und verkaufe sie.",
            "VERBESSERN"
        ),
        new("vi", "Hang cấp 12", "Lấp đầy ba lô bằng tinh thể <sprite=crystal> rồi bán ở thị trấn.", "NÂNG CẤP"),
        new("tr", "Mağara seviye 12", "Çantanı kristallerle <sprite=crystal> doldur ve şehirde sat.", "YÜKSELT"),
    ];

    public static GameObject Build() =>
        Canvas("Languages")[SampleParts.Backdrop, Grid(300, 214, 10, 14, 4).Fill()[All.Select(Card)]];

    private static GameObject Card(Translation text)
    {
        // Another language written from the right must be added here, or its card keeps the
        // left-hand layout.
        var fromRight = text.Language is "ar" or "he";
        var start = fromRight ? TextAlign.Right : TextAlign.Left;
        // Language code and button stand opposite the side where reading starts, the price on it.
        // The paragraph's 268 is the cell's 300 less 16 at both sides, so it follows the grid in
        // Build.
        return Image(Panels.Tile)[
            Text(text.Language, TextStyles.Dim).At(fromRight ? At.TopLeft : At.TopRight, 14, 10),
            Text(text.Title, TextStyles.Heading, start).TopBar(34, (16, 12, 16, 0)),
            Paragraph(text.Body, TextStyles.Body, 268, start).TopBar(80, (16, 50, 16, 0)),
            Text("1,250 <sprite=coin>", TextStyles.Gold).At(fromRight ? At.BottomRight : At.BottomLeft, 16, 30),
            Button(text.Button, Palette.Green).At(fromRight ? At.BottomLeft : At.BottomRight, 14, 16)
        ];
    }

    private sealed record Translation(string Language, string Title, string Body, string Button);
}
