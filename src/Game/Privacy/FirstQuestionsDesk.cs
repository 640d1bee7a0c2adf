using Device;

namespace Torvik.Privacy;

/// <summary>
/// Shows the page with the questions and takes it away again. At the first start it covers the loading page. Answering
/// costs no time then, because the game loads behind it.
/// </summary>
/// <param name="opening">Done as soon as the page may be seen.</param>
public sealed class FirstQuestionsDesk(Task opening) : IPrivacyPage
{
    public const string TemplateKey = "First Questions";

    private const float FadeSeconds = 0.25f;

    /// <summary>
    /// Seconds until the page takes clicks. A player who still clicks to skip the logo must not answer a question by
    /// that.
    /// </summary>
    private const float SecondsToSee = 1;

    private FirstQuestionsHost? _page;

    /// <summary>
    /// Waits until the page is gone. Call this before something that the player should not miss. The game stands still
    /// meanwhile.
    /// </summary>
    public static async Task WaitUntilFree()
    {
        if (Handset.Current.Privacy.Page is not FirstQuestionsDesk { _page: { } page })
            return;

        using var stillness = Time.RequestScale(0);
        await Frames.Until(() => !page.Exists());
    }

    public async Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout)
    {
        await opening;
        _page = Registry.Template(TemplateKey).Spawn<FirstQuestionsHost>();
        Game.Current.Scenes.Keep(_page.GameObject);
        var group = _page.Need<CanvasGroup>();
        group.Alpha = 0;
        Open(group).Forget();
        try
        {
            _page.Get<IQuestionsPlace>()?.Lay(layout);
            return await _page.AskAsync(known, leastAge);
        }
        finally
        {
            var page = _page;
            _page = null;
            if (page.Exists())
                Fade(group, 0, page.GameObject.Destroy);
        }
    }

    private static async Task Open(CanvasGroup page)
    {
        page.IsInteractable = false;
        Fade(page, 1);
        await Frames.RealSeconds(SecondsToSee);
        // A slow machine may not have shown the page yet, and an answer can't be taken back.
        await Frames.Until(static () => !InputState.Current.Clicks.IsGoingOn);
        page.IsInteractable = true;
    }

    private static void Fade(CanvasGroup page, float alpha, Action? done = null) =>
        page.FadeTo(alpha, FadeSeconds).SetUpdate(isIndependentUpdate: true).OnComplete(() => done?.Invoke());
}
