/*
 * Builds the layer for the numbers that jump out at a hit. Root fills a pool with ready texts made
 * by One and gives it to FloatingTextsRoot. Their movement comes from two curves that the texts
 * share.
 */
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>The numbers that jump out when somebody is hit.</summary>
[Content]
public static class FloatingTexts
{
    private const int MadeAtFirst = 12;

    /// <summary>They leap to their size, stay, and fade.</summary>
    private static readonly Curve Life = new()
    {
        { 0, 0.35f },
        { 0.11f, 1.28f },
        { 0.22f, 0.96f },
        { 0.3f, 1 },
        { 0.62f, 1 },
        { 1, -0.5f },
    };

    /// <summary>
    /// Climbs from 0 to 58, steeply at first and level at the end, so the number shoots up and
    /// comes to rest.
    /// </summary>
    private static readonly Curve Rise = new() { { 0, 0, 140, 140 }, { 1, 58, 0, 0 } };

    [Unseen]
    public static GameObject Root()
    {
        var pool = Box().Named("Pool");
        // Made in advance, so that the first hits don't have to wait for new objects.
        for (var i = 0; i < MadeAtFirst; i++)
            pool.Add(One());
        return Box()
            .Named("Floating Texts")
            .PassesOverPlay()[pool]
            .With(new FloatingTextsRoot { PoolTransform = pool });
    }

    private static GameObject One()
    {
        // Hangs on the text: 30 wide and set 34 to the left, it keeps a gap of 4 however long the
        // number is.
        var icon = Icon("star", 30).At(At.Left, -34);
        return new GameObject("Floating Text")
        {
            new CanvasGroup { TakesPointer = false },
            new DynamicUiElement(),
            new FloatingText
            {
                AnimationCurve = Life,
                Rise = Rise,
                IconImage = icon.Need<Image>(),
            },
        }.Size(10, 10)[Text("", TextStyles.Damage).At(At.Center)[icon]];
    }
}
