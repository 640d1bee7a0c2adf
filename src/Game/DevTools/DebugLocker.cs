namespace Torvik.DevTools;

/// <summary>
/// Keeps the debug tools shut until somebody types the password, which only the remote configuration knows. Without one
/// they stay shut for good.
/// </summary>
public sealed class DebugLocker : Component
{
    private static readonly PerGame<Openings> OfGame = new(() => new Openings());

    private readonly StringRemoteValue _password = new("debug_password");

    /// <summary>The game was started by a developer: the tools are open from the first moment.</summary>
    public static bool OpensByItself
    {
        get => OfGame.Value.OpensByItself;
        set => OfGame.Value.OpensByItself = value;
    }

    /// <summary>Asks for the password.</summary>
    public required GameObject Prompt { get; init; }

    public required InputField InputField { get; init; }

    public required GameObject LockedObjects { get; init; }

    [Runtime]
    public bool IsUnlocked { get; private set; }

    public static event Action? Unlocked
    {
        add => OfGame.Value.Unlocked += value;
        remove => OfGame.Value.Unlocked -= value;
    }

    public void Lock()
    {
        IsUnlocked = LockedObjects.Active = Prompt.Active = false;
        InputField.SetSilently("");
    }

    protected override void OnStart()
    {
        InputField.Changed.Add(CheckPassword);
        if (OpensByItself)
            Unlock();
        else
            Lock();
    }

    protected override void OnFrame()
    {
        if (Prompt.Active && (IsUnlocked || _password.Value.Length == 0))
            Prompt.Active = false;
    }

    private void CheckPassword(string text)
    {
        if (text.Length > 0 && text == _password.Value)
            Unlock();
    }

    private void Unlock()
    {
        Prompt.Active = false;
        IsUnlocked = LockedObjects.Active = true;
        OfGame.Value.Raise();
    }

    private sealed class Openings
    {
        public bool OpensByItself;

        public event Action? Unlocked;

        public void Raise() => Unlocked?.Invoke();
    }
}
