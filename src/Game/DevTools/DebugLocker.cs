using Orlith.TesterGUI;

namespace Torvik.DevTools;

/// <summary>
/// Keeps the debug tools shut until somebody types the password, which only the remote configuration knows. Without a
/// password they stay shut for good. A tester who has opened them once, or a developer, finds all tools open.
/// </summary>
public sealed class DebugLocker : Component
{
    private static readonly PerGame<Openings> OfGame = new(() => new Openings());

    private readonly StringRemoteValue _password = new(TesterAccess.PasswordKey);

    /// <summary>The field for the password.</summary>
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
        if (TesterAccess.IsOpen)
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
        TesterAccess.Open();
        OfGame.Value.Raise();
    }

    private sealed class Openings
    {
        public event Action? Unlocked;

        public void Raise() => Unlocked?.Invoke();
    }
}
