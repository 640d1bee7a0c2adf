namespace Torvik.Ui;

/// <summary>
/// Covers the game while something takes its time. Several callers may wait at once: the first shows the cover, the
/// last hides it.
/// </summary>
public static class WaitingScreen
{
    private static readonly PerGame<Waiting> State = new(static () => new Waiting());

    /// <summary>Raised when the cover begins to go; each handler is called once.</summary>
    public static event Action? OnHide
    {
        add => State.Value.Hiding += value;
        remove => State.Value.Hiding -= value;
    }

    public static WindowConfig WindowConfig => WindowsManager.Generic.ProcessingScreen;

    public static bool IsShown => WindowConfig.IsShown;

    /// <param name="shownCallback">Called when the cover is shown; at once if it already is, or is on its way.</param>
    public static void Show(Action? shownCallback = null)
    {
        var state = State.Value;
        state.Listen();
        if (state.Count++ > 0)
        {
            shownCallback?.Invoke();
            return;
        }

        state.Shown += shownCallback;
        WindowConfig.Show();
        // The loading page already asks for patience, so it lies over this cover.
        var cover = WindowConfig.Window.Transform;
        if (WindowsManager.Generic.LoadingWindow is { IsLoaded: true } loading)
            cover.Index = Math.Min(cover.Index, loading.Window.Transform.Index);
    }

    /// <param name="delay">A delay for the window's options; the hide itself does not wait.</param>
    /// <param name="hiddenCallback">Called when the cover is hidden; at once if others still wait.</param>
    public static void Hide(float delay = 0, Action? hiddenCallback = null)
    {
        var state = State.Value;
        if (state.Count == 0 || --state.Count > 0 || !IsShown)
        {
            hiddenCallback?.Invoke();
            return;
        }

        // A caller that waits for a cover that was never shown would otherwise be called at some later time.
        Call(ref state.Shown);
        Call(ref state.Hiding);
        if (state.Count > 0)
        {
            // One of the callbacks has asked for the cover again, so it stays.
            Call(ref state.Shown);
            hiddenCallback?.Invoke();
            return;
        }

        state.Hidden += hiddenCallback;
        WindowConfig.Hide(new WindowConfig.Options(delay, 0, 0));
    }

    private static void Call(ref Action? calls)
    {
        var once = calls;
        calls = null;
        once?.Invoke();
    }

    private sealed class Waiting
    {
        public int Count;
        public Action? Shown;
        public Action? Hidden;
        public Action? Hiding;
        private bool _isListening;

        public void Listen()
        {
            if (_isListening)
                return;
            _isListening = true;
            WindowConfig.Shown += () => Call(ref Shown);
            WindowConfig.Hidden += () => Call(ref Hidden);
        }
    }
}
