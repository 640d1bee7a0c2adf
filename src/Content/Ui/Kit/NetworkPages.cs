using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>Shown in place of a page that waits for the network, or has none.</summary>
public static class NetworkPages
{
    /// <param name="page">The page, which is shown once its content has come.</param>
    /// <param name="guard">Tell it how to fetch the content.</param>
    public static GameObject Guard(GameObject page, out InternetConnectionUI guard)
    {
        var again = LocalizedButton("look_again", Palette.Green).Size(250, 62).At(At.Bottom);
        var loading = Group(
            Icon("refresh", 76).At(At.Center, 0, 30).Center().Turns(-150),
            Localized("please_wait", TextStyles.Heading).Size(500, 40).At(At.Center, 0, -44)
        );
        var error = Group(
            Box().Size(560, 330).At(At.Center)[
                Icon("cloud", 120).At(At.Top),
                Localized("connection_failed_header", TextStyles.Title).TopBar(50, (0, 128, 0, 0)),
                Localized("connection_failed", TextStyles.Number).TopBar(60, (0, 180, 0, 0)),
                again
            ]
        );
        var content = Box().Fill().With(new CanvasGroup())[page];
        var found = guard = new InternetConnectionUI
        {
            Loading = loading.Need<CanvasGroup>(),
            Content = content.Need<CanvasGroup>(),
            Error = error.Need<CanvasGroup>(),
        };
        again.OnClick(found.Refresh);
        return Box().Fill().With(found)[content, loading, error];
    }

    private static GameObject Group(params ReadOnlySpan<GameObject> parts)
    {
        var group = Box().Fill().With(new CanvasGroup { Alpha = 0 });
        foreach (var part in parts)
            group.Add(part);
        return group;
    }
}
