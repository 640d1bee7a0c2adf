using System.Text;

namespace Engine;

/// <summary>
/// Keyboard, mouse, gamepad and touch screen of the running game. The window reports what happens to them, and tests do
/// the same. The game sees it from the next frame on. For what the player means by it see <see cref="InputAction"/>.
/// </summary>
public sealed class InputState
{
    /// <summary>The mouse with its left button held counts as a finger.</summary>
    public const int MouseFinger = -1;

    private static readonly PerGame<InputState> OfGame = new(() => new InputState(Game.Current));

    /// <summary>
    /// How far a stick must be moved to be meant. A worn one of a gamepad that lies on the table gets half as far.
    /// </summary>
    private const float MeantStick = 0.5f;

    private readonly Game _game;
    private readonly Fingers _fingers = new();
    private readonly SimulatedFingers _simulatedFingers = new();
    private readonly StringBuilder _typed = new();
    private readonly List<InputAction> _actions = [];
    private readonly List<InputAction> _advancing = [];
    private readonly Vector2[] _padSticks = new Vector2[2];
    private readonly Vector2[] _screenSticks = new Vector2[2];
    private Vector2 _mouse;
    private Vector2 _scrolled;

    /// <summary>When a screen heard the space bar last.</summary>
    private double _spaceHeardAt;

    /// <summary>Until this time the space bar is still meant for that screen, though it may be gone.</summary>
    private double _hammeringEnd;

    internal InputState(Game game)
    {
        _game = game;
        game.FrameStarted += Advance;
    }

    public static InputState Current => OfGame.Value;

    public Buttons<Key> Keys { get; } = new();
    public Buttons<MouseButton> Mouse { get; } = new();

    /// <summary>All gamepads as one.</summary>
    public Buttons<PadButton> Pad { get; } = new();
    public Pointer Pointer { get; } = new();

    /// <summary>The fingers of this frame, with those that have just left.</summary>
    public IReadOnlyList<Touch> Touches => _fingers.Touches;

    /// <summary>Turns of the mouse wheel in this frame; y up is away from the user.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>What was typed in this frame, as the keyboard's language has it.</summary>
    public string Text { get; private set; } = "";

    /// <summary>The clicks of the mouse or a finger.</summary>
    public PressRow Clicks { get; } = new();

    /// <summary>The presses of the keys for "yes".</summary>
    public PressRow Confirms { get; } = new();

    /// <summary>The presses of the keys for "back".</summary>
    public PressRow Backs { get; } = new();

    /// <summary>
    /// While locked, pointer and fingers can press nothing new; what is held goes on and can be let go.
    /// </summary>
    public LockSet PointerLocks { get; } = new();

    /// <summary>True while the player types into a field. Keys then mean letters and no actions.</summary>
    public bool IsTyping { get; set; }

    /// <summary>
    /// While the buttons of a screen are chosen by keys. Arrows, Enter, Space, the gamepad's cross, left stick and
    /// lower button then do that, and no actions. It lasts a little longer than the screen, for players who hammer on
    /// the space bar to get past it.
    /// </summary>
    public bool IsChoosing { get; set; }

    /// <summary>True if a stick is held or a button of a gamepad is pressed in this frame.</summary>
    public bool IsPadUsed { get; private set; }

    /// <summary>
    /// A gamepad was used last, not keys, mouse or fingers. Signs on the screen name its buttons then.
    /// </summary>
    public bool IsPadInHand { get; private set; }

    public IClipboard Clipboard { get; set; } = new OwnClipboard();

    /// <summary>Tells what is written on a key of the user's keyboard.</summary>
    public Func<Key, string> ReadKey { get; set; } = static key => $"{key}";

    /// <summary>Escape, the back key of a phone or the gamepad's right button.</summary>
    public bool WasBackPressed =>
        !IsTyping && (Keys.WasPressed(Key.Escape) || Keys.WasPressed(Key.Back) || Pad.WasPressed(PadButton.East));

    /// <summary>Enter, the space bar or the gamepad's lower button.</summary>
    public bool WasConfirmPressed =>
        !IsTyping
        && (
            Keys.WasPressed(Key.Enter)
            || Keys.WasPressed(Key.KeypadEnter)
            || Keys.WasPressed(Key.Space)
            || Pad.WasPressed(PadButton.South)
        );

    /// <summary>
    /// To be called in each frame of something that the player can only wait for. If he hammers on the space bar, he
    /// wants to get past that too.
    /// </summary>
    public void ExpectHammering() => HearHammering(isInTheWay: true);

    /// <summary>Whether a screen has the key for itself.</summary>
    internal bool Takes(Key key) =>
        IsTyping
        || IsChoosing && key is Key.Up or Key.Down or Key.Left or Key.Right or Key.Enter or Key.KeypadEnter or Key.Space
        || key == Key.Space && Now < _hammeringEnd;

    internal bool Takes(PadButton button) =>
        IsChoosing && button is PadButton.Up or PadButton.Down or PadButton.Left or PadButton.Right or PadButton.South;

    /// <summary>What a screen leaves of it.</summary>
    internal Vector2 ReadFreeStick(Stick stick) =>
        IsChoosing && stick == Stick.Left ? _screenSticks[(int)stick] : ReadStick(stick);

    internal int Frame { get; private set; }
    internal double Now => _game.Clock.RealNow;

    /// <summary>
    /// The value of a stick, up to 1 long, x to the right and y up. Of the gamepad's and the one on the screen, the one
    /// that is moved more counts.
    /// </summary>
    public Vector2 ReadStick(Stick stick)
    {
        var pad = _padSticks[(int)stick];
        var screen = _screenSticks[(int)stick];
        return pad.LengthSquared() > screen.LengthSquared() ? pad : screen;
    }

    /// <summary>The value of the gamepad's stick alone. The one on the screen only moves the player.</summary>
    public Vector2 ReadPadStick(Stick stick) => _padSticks[(int)stick];

    public void Press(Key key) => Keys.Press(key);

    public void Release(Key key) => Keys.Release(key);

    /// <summary>The system types a held key again and again.</summary>
    public void Repeat(Key key) => Keys.Repeat(key);

    public void Type(string text) => _typed.Append(text);

    public void Press(PadButton button) => Pad.Press(button);

    public void Release(PadButton button) => Pad.Release(button);

    public void MoveStick(Stick stick, Vector2 value) => _padSticks[(int)stick] = value;

    public void MoveMouse(Vector2 position)
    {
        _mouse = position;
        MoveTouch(MouseFinger, position);
    }

    public void Press(MouseButton button)
    {
        if (PointerLocks.IsLocked)
            return;
        Mouse.Press(button);
        if (button == MouseButton.Left)
            BeginTouch(MouseFinger, _mouse);
    }

    public void Release(MouseButton button)
    {
        Mouse.Release(button);
        if (button == MouseButton.Left)
            EndTouch(MouseFinger);
    }

    public void Turn(Vector2 wheel)
    {
        if (!PointerLocks.IsLocked)
            _scrolled += wheel;
    }

    public void BeginTouch(int finger, Vector2 position)
    {
        if (!PointerLocks.IsLocked)
            _fingers.Begin(finger, position);
    }

    public void MoveTouch(int finger, Vector2 position) => _fingers.Move(finger, position);

    public void EndTouch(int finger) => _fingers.End(finger, TouchPhase.Ended);

    public void CancelTouch(int finger) => _fingers.End(finger, TouchPhase.Cancelled);

    /// <summary>Lets another one get what the devices report next.</summary>
    internal void HandOver(InputState next)
    {
        Keys.HandOver(next.Keys);
        Mouse.HandOver(next.Mouse);
        Pad.HandOver(next.Pad);
        _fingers.Cancel();
        Array.Clear(_padSticks);
    }

    /// <summary>
    /// This takes effect at once, not from the next frame on: the game itself draws and moves that stick.
    /// </summary>
    internal void MoveScreenStick(Stick stick, Vector2 value) => _screenSticks[(int)stick] = value;

    internal void Add(InputAction action) => _actions.Add(action);

    internal void Remove(InputAction action) => _actions.Remove(action);

    private void Advance()
    {
        Frame++;
        Keys.Advance();
        Mouse.Advance();
        Pad.Advance();
        if (WasConfirmPressed)
            Confirms.Add(_game.Clock.SeenNow);
        if (WasBackPressed)
            Backs.Add(_game.Clock.SeenNow);
        HearHammering(IsChoosing);
        _simulatedFingers.Advance(Keys, _fingers);
        _fingers.Advance();
        Pointer.Advance(Touches, _mouse);
        if (Pointer.WasPressed)
            Clicks.Add(_game.Clock.SeenNow);
        IsPadUsed = Pad.TryGetPressed(out _) || Array.Exists(_padSticks, static stick => stick.Length() > MeantStick);
        if (IsPadUsed)
            IsPadInHand = true;
        else if (Keys.TryGetPressed(out _) || Pointer.WasPressed)
            IsPadInHand = false;
        Scroll = _scrolled;
        _scrolled = default;
        Text = _typed.Length == 0 ? "" : _typed.ToString();
        _typed.Clear();
        AdvanceActions();
    }

    private void HearHammering(bool isInTheWay)
    {
        // Seconds from one press to the next, at most.
        const float Pause = .5f;

        // Presses that go on for longer than this mean something else.
        const float Longest = 1.5f;

        if (!Keys.WasPressed(Key.Space) || !isInTheWay && !Takes(Key.Space))
            return;
        if (isInTheWay)
            _spaceHeardAt = Now;
        _hammeringEnd = Math.Min(Now + Pause, _spaceHeardAt + Longest);
    }

    private void AdvanceActions()
    {
        // Handlers may enable and disable actions.
        _advancing.Clear();
        _advancing.AddRange(_actions);
        foreach (var action in _advancing)
        {
            try
            {
                action.Advance();
            }
            catch (Exception error)
            {
                _game.Report(error, action);
            }
        }
    }
}
